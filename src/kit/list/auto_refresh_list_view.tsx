import type { RefObject } from "preact";
import { useRef, useState } from "preact/hooks";
import { ToastErrorException } from "#http/request_error";
import type { PageContext } from "#platform/page_context";
import { type AnyPageProvider, UKPageView } from "../page/page_view";
import { UKRefreshListStateViewPresenter } from "../page/state_view_presenter";
import { UKList } from "./list_view";
import { ListViewItemBuilder, type RefreshListViewItemIPresenter } from "./list_view_item_builder";
import { type ListPage, UKListViewProvider } from "./list_view_provider";

export interface RefreshListItemDataEntity<Item> {
  success: boolean;
  list: Item[] | null;
}

/** Fetches the pages of a list and holds all that has been loaded of it. */
export abstract class RefreshListViewDataPresenter<Item> {
  /** The page to fetch, from 1. */
  pageNum = 1;
  readonly pageSize = 20;
  /** Whether the list loads anew each time the user is back. */
  readonly isOfTheVisit: boolean = false;
  dataList: readonly Item[] = [];

  /** A page that fails to come may be told by the answer or by an error. */
  abstract fetchDataEntity(): Promise<RefreshListItemDataEntity<Item>>;
}

/** Drives a list or page from outside, while there is one. */
export class AutoRefreshListViewController {
  provider: AnyPageProvider | null = null;
  readonly pull: RefObject<(() => void) | null> = { current: null };

  /** What scrolls the rows, while they are shown. */
  get scroller(): HTMLElement | null {
    return this.provider instanceof UKListViewProvider ? this.provider.scroller : null;
  }

  /** Loads the first page behind the loading view. */
  reload(): void {
    this.#afterDrawing((provider) => void provider.beginLoading());
  }

  /** Refreshes rows as if the user had pulled them down, and reloads anything else. */
  refresh(): void {
    this.#afterDrawing((provider) => (this.pull.current ? this.pull.current() : void provider.beginLoading()));
  }

  /** A page changes its filter and reloads at the same tap: only its next drawing hands over what loads by the new one. */
  #afterDrawing(action: (provider: AnyPageProvider) => void): void {
    const { provider } = this;
    if (provider) setTimeout(() => provider.isDisposed || action(provider));
  }
}

interface Props<Item> {
  controller?: AutoRefreshListViewController;
  dataPresenter: RefreshListViewDataPresenter<Item>;
  itemPresenter: RefreshListViewItemIPresenter;
  stateViewPresenter?: UKRefreshListStateViewPresenter;
}

/** A list whose page brings its data and its rows in two presenters, in place of a provider of its own. */
export function UKAutoRefreshListView<Item>({
  controller,
  dataPresenter,
  itemPresenter,
  stateViewPresenter,
}: Props<Item>) {
  const [builder] = useState(() => new ListViewItemBuilder());
  const latest = useRef(dataPresenter);
  if (dataPresenter !== latest.current) dataPresenter.dataList = latest.current.dataList;
  latest.current = dataPresenter;
  return (
    <UKPageView create={(page) => new PresentedListProvider(page, latest, controller, stateViewPresenter)}>
      {(provider) => <UKList provider={provider} rows={builder.build(itemPresenter)} refresh={controller?.pull} />}
    </UKPageView>
  );
}

class PresentedListProvider<Item> extends UKListViewProvider<Item> {
  constructor(
    page: PageContext,
    /** That of the page's last drawing: it knows the filter that the user has chosen since. */
    private readonly presenter: RefObject<RefreshListViewDataPresenter<Item>>,
    controller: AutoRefreshListViewController | undefined,
    stateViewPresenter = new UKRefreshListStateViewPresenter(),
  ) {
    super(page);
    this.stateViewPresenter = stateViewPresenter;
    this.isOfTheVisit = presenter.current.isOfTheVisit;
    if (controller) controller.provider = this;
  }

  protected override async onRequest(): Promise<ListPage<Item>> {
    const { current: presenter } = this.presenter;
    presenter.pageNum = this.pageNum;
    const { success, list } = await presenter.fetchDataEntity();
    if (!success) throw new ToastErrorException();
    return { items: list ?? [] };
  }

  protected override replaceData(data: Item[] | null): void {
    this.presenter.current.dataList = data ?? [];
    super.replaceData(data);
  }
}
