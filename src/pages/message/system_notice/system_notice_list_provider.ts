import { userMessageOf } from "#http/request_error";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { reportError } from "#platform/errors";
import { SystemNoticeService } from "./service";
import { SystemNoticeItemViewModel } from "./system_notice_item";

/** Loads the latest notices, all in one page, and marks them read. */
export class SystemNoticeListProvider extends UKListViewProvider<SystemNoticeItemViewModel> {
  override tellsRefusals = true;

  override init(): void {
    this.stateViewPresenter.noMoreDataText = () => "仅展示近20条通知记录";
    super.init();
  }

  protected override async onRequest(): Promise<ListPage<SystemNoticeItemViewModel>> {
    const notices = (await SystemNoticeService.getMessageListData()) ?? [];
    const markRead = (messageId: string) => void this.updateReadState(messageId, false);
    return { items: notices.map((notice) => new SystemNoticeItemViewModel(notice, markRead)), isEnd: true };
  }

  /** Marks a notice read, or all of them. The server's new states come with the reloaded list. */
  async updateReadState(messageId: string, isAllRead: boolean): Promise<void> {
    try {
      await SystemNoticeService.updateReadState({ id: messageId, isAllRead: String(isAllRead) });
      await this.onlyRequest();
    } catch (error) {
      reportError(error);
      this.toastMsg(userMessageOf(error)); // here, and not over what the notice has opened
    }
  }
}
