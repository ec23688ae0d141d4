import type { FunctionComponent } from "preact";
import { UKBaseItemAdapter } from "./item_adapter";

/** A list row that shows a view and has no state of its own. The view is told its place in the list, too. */
export class ViewRow<Props extends object> extends UKBaseItemAdapter {
  constructor(
    private readonly View: FunctionComponent<Props & { index: number }>,
    private readonly props: Props,
  ) {
    super();
  }

  protected override createChildWidget() {
    return <this.View index={this.index} {...this.props} />;
  }
}
