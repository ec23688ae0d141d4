import { UKSafeChangeNotifier } from "../../../../kit/safe_change_notifier";
import type { PageContext } from "../../../../platform/page_context";

/** The playing state of one job's videos. */
export class VideoOptionNotifier extends UKSafeChangeNotifier {
  constructor(readonly context: PageContext) {
    super();
  }
}
