import { NotificationCenter } from "#bridge/notification_center";
import type { RankListJobBean } from "#jobs/job_records";
import { jsonToInt } from "#json/json_safety";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import type { BoardHeader, BoardKind, OtherBoard } from "./board_kinds";

/** So many of the hottest jobs show whether the user has applied. */
const podiumSize = 3;

/** One list of a board: its jobs seven at a time, and the boards of other circles under them. */
export class RankListViewProvider extends UKListViewProvider<RankListJobBean> {
  override readonly pageSize = 7;
  otherBoards: OtherBoard[] = [];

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
    this.addRemover(
      NotificationCenter.addEventListener("apply_partJob_success_notification", (_, { partJobId }) =>
        this.#onApplySuccess(jsonToInt(partJobId)),
      ),
    );
  }

  protected override async onRequest(): Promise<ListPage<RankListJobBean>> {
    const paging = { pageNum: String(this.pageNum), pageSize: String(this.pageSize) };
    const [{ header, jobs }, otherBoards] = await Promise.all([
      this.kind.fetchPage(this.circleCode, paging, this.listType),
      this.pageNum === 1 ? this.#fetchOthers() : [],
    ]);
    if (otherBoards.length > 0) this.otherBoards = otherBoards;
    if (header) this.onHeader(header);
    const results = jobs?.results ?? [];
    // A job without an id can't be read, nor opened.
    const items = results.filter(({ partJobId }) => partJobId > 0);
    return { items, isEnd: jobs?.isEnd ?? results.length < this.pageSize };
  }

  /** A board without jobs says so in its list: other boards stand under the notice. */
  protected override isEmptyData(): boolean {
    return false;
  }

  /** Nobody misses the other boards so much that this one should fail with them. */
  async #fetchOthers(): Promise<OtherBoard[]> {
    try {
      return await this.kind.fetchOthers(this.circleCode);
    } catch (error) {
      reportError(error);
      return [];
    }
  }

  #onApplySuccess(partJobId: number): void {
    const job = this.data?.slice(0, podiumSize).find((candidate) => candidate.partJobId === partJobId);
    if (!job) return;
    job.applied = 1;
    this.reloadData();
  }
}
