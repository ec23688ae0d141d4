import { UKBaseItemAdapter } from "#kit/list/item_adapter";
import css from "./job_list.module.css";

/** Closes the white card that the jobs stand in. */
export class JobListFoot extends UKBaseItemAdapter {
  protected override createChildWidget() {
    return <div class={css.foot} />;
  }
}
