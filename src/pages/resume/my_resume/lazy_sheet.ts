import { userMessageOf } from "#http/request_error";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKToast } from "#kit/toast";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";

/** Shows a sheet over the page; the promise settles when the sheet has closed. */
type ShowSheet<Options extends unknown[]> = (page: PageContext, ...options: Options) => Promise<unknown>;

/** A sheet whose code is loaded when it is first opened, or earlier when there is time. */
export class LazySheet<Options extends unknown[]> {
  #show: ShowSheet<Options> | null = null;

  constructor(private readonly fetchShow: () => Promise<ShowSheet<Options>>) {}

  async load(): Promise<ShowSheet<Options>> {
    this.#show ??= await this.fetchShow();
    return this.#show;
  }

  async open(page: PageContext, ...options: Options): Promise<void> {
    const show = this.#show ?? (await this.#loadVisibly(page));
    await show?.(page, ...options);
  }

  async #loadVisibly(page: PageContext): Promise<ShowSheet<Options> | undefined> {
    try {
      const load = () => this.load();
      return await UKLoadingHUD.during(page, load, (show) => show);
    } catch (error) {
      reportError(error);
      UKToast.show(userMessageOf(error, "加载失败，请稍后重试"), page);
      return undefined;
    }
  }
}
