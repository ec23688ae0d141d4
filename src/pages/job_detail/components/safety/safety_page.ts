import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { PageContext } from "#platform/page_context";

/** Opens the advice on how to stay safe; without an address there is none. */
export function openSafetyPage(page: PageContext, targetUrl: string | null): void {
  if (targetUrl) void MrvPageRouter.open(page, "USER_STATIC_PAGE", { targetUrl });
}
