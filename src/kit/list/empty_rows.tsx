import { AssetImage } from "../asset_image";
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
