import { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { CommonJobItemView } from "./common_job_item_view";
import type { DefaultJobItemViewModel } from "./default_job_item_view_model";

/** A list row that is a job card. */
export class JobItemRow extends UKBaseItemAdapter {
  constructor(readonly viewModel: DefaultJobItemViewModel) {
    super();
  }

  protected override createChildWidget() {
    return <CommonJobItemView viewModel={this.viewModel} />;
  }
}
