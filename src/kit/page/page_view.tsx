import type { ComponentChildren } from "preact";
import { useNotifier } from "#platform/change_notifier";
import type { PageContext } from "#platform/page_context";
import { Provide, useOwned } from "#platform/provide";
import { UKEmptyPageContainer, type UKEmptyPageInfo } from "../empty_page";
import type { UKPageViewProvider } from "./page_view_provider";

// biome-ignore lint/suspicious/noExplicitAny: the view doesn't look at the page's data
export type AnyPageProvider = UKPageViewProvider<any, any>;

interface Props<P extends AnyPageProvider> {
  /** Makes the provider of a page that opens; it is disposed when the page closes. */
  create: (page: PageContext) => P;
  /**
   * Places the content, in whatever state, into the page's own frame: bars, background. It isn't called again when the
   * provider notifies: a bar that follows the provider is a component of its own, with `useNotifier`.
   */
  frame?: (content: ComponentChildren, provider: P) => ComponentChildren;
  /** Draws the loaded data. */
  children: (provider: P) => ComponentChildren;
}

/** A page that shows what fits its provider's load state. Views below find the provider with `useProvided`. */
export function UKPageView<P extends AnyPageProvider>({ create, frame, children }: Props<P>) {
  const provider = useOwned(create);
  const content = <StateView provider={provider}>{children}</StateView>;
  return <Provide of={provider}>{frame ? frame(content, provider) : content}</Provide>;
}

interface StateViewProps<P extends AnyPageProvider> {
  provider: P;
  children: (provider: P) => ComponentChildren;
}

function StateView<P extends AnyPageProvider>({ provider, children }: StateViewProps<P>) {
  useNotifier(provider as AnyPageProvider);
  const { emptyPageModel } = provider;
  const notices: Record<string, UKEmptyPageInfo> = {
    onEmpty: emptyPageModel.noDataInfo,
    toLogin: emptyPageModel.toLoginInfo,
    onServiceError: emptyPageModel.serviceErrorInfo,
    onNetWorkError: emptyPageModel.noNetworkInfo,
  };
  if (provider.state === "onLoading") return provider.stateViewPresenter.loadingView();
  const notice = notices[provider.state];
  return notice ? <UKEmptyPageContainer info={notice} /> : children(provider);
}
