import { NotificationCenter } from "#bridge/notification_center";
import type { RankListJobBean } from "#jobs/job_records";
import { type Id, jsonToId } from "#json/json_safety";
import { Known } from "#kit/known";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { BoardHeader, BoardKind, OtherBoard } from "./board_kinds";

/** How many of the hottest jobs show whether the user has applied. */
const podiumSize = 3;

/** One list of a board: its jobs seven at a time, and the boards of other circles under them. */
export class RankListViewProvider extends UKListViewProvider<RankListJobBean> {
  override readonly pageSize = 7;
  /** Nobody misses the other boards so much that this one should wait for them, or fail with them. */
  readonly otherBoards: Known<OtherBoard[]> = new Known(async () => {
    const boards = await this.kind.fetchOthers(this.circleCode).catch(reportError);
    return boards?.length ? boards : (this.otherBoards.value ?? []);
  });

  constructor(
    page: PageContext,
    readonly kind: BoardKind,
    private readonly circleCode: string,
    /** Of `listTypes`. */
    readonly listType: number,
    private readonly onHeader: (header: BoardHeader) => void,
  ) {
    super(page);
  }

  override init(): void {
    super.init();
    this.addRemover(() => this.otherBoards.dispose());
    this.addRemover(
      NotificationCenter.addEventListener("apply_partJob_success_notification", (_, { partJobId }) =>
        this.#onApplySuccess(jsonToId(partJobId)),
      ),
    );
  }

  protected override async onRequest(): Promise<ListPage<RankListJobBean>> {
    const paging = { pageNum: String(this.pageNum), pageSize: String(this.pageSize) };
    if (this.pageNum === 1) void this.otherBoards.refresh();
    const page = await this.kind.fetchPage(this.circleCode, paging, this.listType);
    if (page) this.onHeader(page.header);
    const results = page?.jobs?.results ?? [];
    // A job without an id can't be read, nor opened.
    const items = results.filter(({ partJobId }) => partJobId !== 0);
    return { items, isEnd: page?.jobs?.isEnd, sent: results.length };
  }

  /** A board without jobs says so in its list: other boards stand under the notice. */
  protected override isEmptyData(): boolean {
    return false;
  }

  #onApplySuccess(partJobId: Id): void {
    const job = this.data?.slice(0, podiumSize).find((candidate) => candidate.partJobId === partJobId);
    if (!job) return;
    job.applied = 1;
    this.reloadData();
  }
}
