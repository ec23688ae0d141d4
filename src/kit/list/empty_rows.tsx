import { AssetImage } from "../asset_image";
import { UKEmptyPageContainer, type UKEmptyPageInfo } from "../empty_page";
import css from "./empty_rows.module.css";
import { UKBaseItemAdapter } from "./item_adapter";

/** Says in a list that there is nothing in it. */
export class EmptyViewModel extends UKBaseItemAdapter {
  constructor(readonly text: string) {
    super();
  }

  protected override createChildWidget() {
    return (
      <div class={css.empty}>
        <AssetImage name="images/UIKit/empty_no_data.png" />
        <p>{this.text}</p>
      </div>
    );
  }
}

/** Says among a page's rows that there are no recommendations. */
export class RecommendJobEmptyViewModel extends UKBaseItemAdapter {
  constructor(readonly text: string) {
    super();
  }

  override createWidget() {
    return <p class={css.recommendation}>{this.text}</p>;
  }
}

/** Puts one of the notices that else fill a page among its rows. */
export class EmptyItemViewModel extends UKBaseItemAdapter {
  constructor(
    readonly info: UKEmptyPageInfo,
    /** As CSS writes it. */
    readonly height: string,
  ) {
    super();
  }

  protected override createChildWidget() {
    return (
      <div style={{ height: this.height }}>
        <UKEmptyPageContainer info={this.info} bottom="0" />
      </div>
    );
  }
}
