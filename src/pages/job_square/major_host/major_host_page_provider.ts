import { fetchModule, ModuleParam } from "#http/module_api";
import { RequestError } from "#http/request_error";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import type { PageContext } from "#platform/page_context";
import type { MajorAnchorProvider } from "./major_anchor_provider";
import { MajorHostPlatformEntity } from "./records";

const platformsGroup = new ModuleParam(1109, MajorHostPlatformEntity);

/** Loads the streaming platforms, and knows which of them is chosen. */
export class MajorHostPageProvider extends UKPageViewProvider<MajorHostPlatformEntity> {
  /** The jobs, once there are platforms. */
  jobs: MajorAnchorProvider | null = null;
  selectedIndex = 0;
  /** Whether the coloured header lies under the bar; else the bar is white, with the tabs below it. */
  isHeaderInView = false;

  constructor(
    page: PageContext,
    /** The tags of the platform to begin with. */
    readonly tagIds: string,
  ) {
    super(page);
  }

  protected override async onRequest(): Promise<MajorHostPlatformEntity> {
    const platforms = await fetchModule(platformsGroup);
    if (!platforms?.detailList.length) throw new RequestError(null, null);
    const matches = platforms.detailList.map(({ tagIds }, index) => (tagIds === this.tagIds ? index : 0));
    this.selectedIndex = Math.max(...matches);
    return platforms;
  }

  select(index: number): void {
    this.selectedIndex = index;
    this.safetyNotifyListeners();
  }

  setHeaderInView(isInView: boolean): void {
    if (isInView === this.isHeaderInView) return;
    this.isHeaderInView = isInView;
    this.safetyNotifyListeners();
  }
}
