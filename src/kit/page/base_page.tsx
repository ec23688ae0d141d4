import type { ComponentChildren } from "preact";
import { useRef } from "preact/hooks";
import { ToastErrorException } from "#http/request_error";
import type { PageContext } from "#platform/page_context";
import type { AutoRefreshListViewController } from "../list/auto_refresh_list_view";
import { UKPageView } from "./page_view";
import { UKPageViewProvider } from "./page_view_provider";

/** What came of a page's load. */
export type BasePageState = "success" | "empty" | "fail";

interface Props {
  contentBuilder: () => ComponentChildren;
  background?: string;
  /** Loads the page's data, which the page keeps itself. Without it the content is shown at once. */
  fetchPageState?: () => Promise<BasePageState>;
  controller?: AutoRefreshListViewController;
}

/** A page body that loads something and then shows its content, without a provider of the page's own. */
export function UKBasePage({
  contentBuilder,
  background = "var(--page-background)",
  fetchPageState,
  controller,
}: Props) {
  const latestFetch = useRef(fetchPageState);
  latestFetch.current = fetchPageState ?? latestFetch.current;
  const create = (page: PageContext) => {
    const provider = new FetchedPageProvider(page, async () => latestFetch.current?.() ?? "fail");
    if (controller) controller.provider = provider;
    return provider;
  };
  return (
    <div style={{ height: "100%", background }}>
      {fetchPageState ? <UKPageView create={create}>{contentBuilder}</UKPageView> : contentBuilder()}
    </div>
  );
}

class FetchedPageProvider extends UKPageViewProvider<BasePageState> {
  constructor(
    page: PageContext,
    /** Runs the load function of the page's last drawing. */
    private readonly fetch: () => Promise<BasePageState>,
  ) {
    super(page);
  }

  protected override async onRequest(): Promise<BasePageState | null> {
    const state = await this.fetch();
    if (state === "fail") throw new ToastErrorException();
    return state === "empty" ? null : state;
  }
}
