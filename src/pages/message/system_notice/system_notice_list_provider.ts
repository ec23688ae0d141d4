import { serverErrorText } from "#http/request_error";
import { saveAndTell } from "#kit/form/save_and_tell";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { SystemNoticeService } from "./service";
import { SystemNoticeItemViewModel } from "./system_notice_item";

/** Loads the latest notices, all in one page, and marks them read. */
export class SystemNoticeListProvider extends UKListViewProvider<SystemNoticeItemViewModel> {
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
    const save = () => SystemNoticeService.updateReadState({ id: messageId, isAllRead: String(isAllRead) });
    if ((await saveAndTell(save, this.page, { done: "", refused: serverErrorText })) !== "saved") return;
    await this.onlyRequest();
  }
}
