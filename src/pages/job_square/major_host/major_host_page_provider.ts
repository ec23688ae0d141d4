import { fetchModule, ModuleParam } from "#http/module_api";
import { RequestError } from "#http/request_error";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import type { PageContext } from "#platform/page_context";
import { MajorAnchorProvider } from "./major_anchor_provider";
import { MajorHostPlatformEntity } from "./records";

const platformsGroup = new ModuleParam(1109, MajorHostPlatformEntity);

/** Loads the streaming platforms, whose jobs are a list of their own. */
export class MajorHostPageProvider extends UKPageViewProvider<MajorHostPlatformEntity> {
  /** The jobs, once there are platforms. It knows which of them is chosen. */
  jobs: MajorAnchorProvider | null = null;

  constructor(
    page: PageContext,
    /** The tags of the platform to begin with. */
    private readonly tagIds: string,
  ) {
    super(page);
  }

  protected override async onRequest(): Promise<MajorHostPlatformEntity> {
    const platforms = await fetchModule(platformsGroup);
    if (!platforms?.detailList.length) throw new RequestError(null, null);
    return platforms;
  }

  protected override showData(platforms: MajorHostPlatformEntity): void {
    // The list ends with its view, which a first load takes away.
    if (this.state !== "onNormal") this.jobs = this.#createJobs(platforms);
    super.showData(platforms);
  }

  #createJobs({ detailList }: MajorHostPlatformEntity): MajorAnchorProvider {
    const index = detailList.map(({ tagIds }) => tagIds).lastIndexOf(this.tagIds);
    const tagIds = this.tagIds || (detailList[0]?.tagIds ?? "");
    return new MajorAnchorProvider(this.page, { index: Math.max(0, index), tagIds });
  }
}
