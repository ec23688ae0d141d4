import type { FunctionComponent } from "preact";
import { UKBaseItemAdapter } from "#kit/list/item_adapter";

/** A list row that shows a view and has no state of its own. */
export class ViewRow<Props extends object> extends UKBaseItemAdapter {
  constructor(
    private readonly View: FunctionComponent<Props>,
    private readonly props: Props,
  ) {
    super();
  }

  protected override createChildWidget() {
    return <this.View {...this.props} />;
  }
}
