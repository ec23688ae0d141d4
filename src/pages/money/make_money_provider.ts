import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { UKListViewProvider } from "#kit/list/list_view_provider";
import { RefreshType } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import { BubbleAreaComponent } from "./bubble_area/bubble_area_component";
import { ProviderComponent } from "./hub/provider_component";
import { JobListComponent, type JobPage } from "./job_list/job_list_component";
import type { MakeMoneyJobViewModel } from "./job_list/make_money_job_view_model";
import { fetchCoins, fetchNextJobs, fetchWholePage, type MoneyAnswers } from "./modules";
import type { MoneyComponent } from "./money_component";
import { NavigatorComponent } from "./navigator/navigator_component";
import { PageComponent } from "./page/page_component";
import { SignComponent } from "./sign/sign_component";
import { SmallTaskAreaComponent } from "./small_tasks/small_task_area_component";
import { ThirdInquiryComponent } from "./third_inquiry/third_inquiry_component";
import { TofuComponent } from "./tofu/tofu_component";

interface MoneyPage extends JobPage {
  answers: MoneyAnswers;
}

/** Loads the page with a single request, whose answer all its parts share. Its rows are the jobs. */
export class MakeMoneyProvider extends UKListViewProvider<MakeMoneyJobViewModel> {
  readonly bubbleArea = new BubbleAreaComponent(this);
  readonly sign = new SignComponent(this);
  readonly tofu = new TofuComponent(this);
  readonly thirdInquiry = new ThirdInquiryComponent(this);
  readonly smallTaskArea = new SmallTaskAreaComponent(this);
  readonly jobList = new JobListComponent(this);
  readonly navigator = new NavigatorComponent(this);
  readonly pageComponent = new PageComponent(this);
  readonly hub = new ProviderComponent(this);

  /** The jobs with the end of their card. */
  rows: readonly UKBaseItemAdapter[] = [];

  readonly #components: readonly MoneyComponent[] = [
    this.bubbleArea,
    this.sign,
    this.tofu,
    this.thirdInquiry,
    this.smallTaskArea,
    this.jobList,
    this.navigator,
    this.pageComponent,
    this.hub,
  ];

  override init(): void {
    for (const component of this.#components) {
      component.init();
      this.addRemover(() => component.dispose());
    }
    super.init();
    this.addRemover(
      this.page.observe({
        onPageShow: () => {
          for (const component of this.#components) component.onPageShow();
        },
      }),
    );
  }

  protected override async load(refreshType: RefreshType): Promise<void> {
    await super.load(refreshType);
    void this.pageComponent.startTimingStayGuideDialog();
  }

  protected override async onRequest(refreshType: RefreshType): Promise<MoneyPage> {
    const isNextPage = refreshType === RefreshType.loadMore;
    const [answers] = await Promise.all([
      isNextPage ? fetchNextJobs(this) : fetchWholePage(this),
      this.navigator.readLoginState(),
    ]);
    return { ...this.jobList.createPage(answers, isNextPage), answers };
  }

  protected override onPageSuccess(page: MoneyPage): void {
    for (const component of this.#components) component.update(page.answers);
    super.onPageSuccess(page);
    if (page.hasFailed) this.footerState = "failed";
  }

  /** Without a single job there is no next page: the first one is tried again. */
  override async onLoading(): Promise<void> {
    if (this.data?.length) return super.onLoading();
    this.footerState = "loading";
    this.safetyNotifyListeners();
    await this.onlyRequest();
  }

  protected override async onError(error: unknown): Promise<void> {
    await super.onError(error);
    if (this.data?.length) return;
    this.footerState = "failed"; // else the empty list would ask again and again
    this.safetyNotifyListeners();
  }

  /** Loads anew whatever shows coins, after something has paid some. Null when that can't be had. */
  async refreshCoins(options?: { withSignIn: boolean }): Promise<MoneyAnswers | null> {
    const isNewest = this.beginLoad("coins");
    try {
      const answers = await fetchCoins(options);
      if (isNewest()) for (const component of this.#components) component.update(answers);
      return answers;
    } catch (error) {
      reportError(error);
      return null;
    }
  }

  protected override replaceData(jobs: MakeMoneyJobViewModel[] | null): void {
    super.replaceData(jobs);
    this.rows = [...(jobs ?? []), this.jobList.foot];
  }

  /** Without jobs the page still has its tasks. */
  protected override isEmptyData(): boolean {
    return false;
  }

  protected override observedLogin(): void {
    this.pageComponent.dialogShowTaskQueue.clear();
    this.thirdInquiry.onPageShow();
    void this.onlyRequest();
  }

  protected override observedLogout(): void {
    this.observedLogin();
  }
}
