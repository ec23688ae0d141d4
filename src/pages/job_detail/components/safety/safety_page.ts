import { MrvPageRouter } from "#bridge/mrv_page_router";

/** Opens the advice on how to stay safe; without an address there is none. */
export function openSafetyPage(targetUrl: string | null): void {
  if (targetUrl) void MrvPageRouter.open("USER_STATIC_PAGE", { targetUrl });
}
