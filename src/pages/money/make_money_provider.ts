import type { ModuleAnswers } from "#http/module_api";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { UKListViewProvider } from "#kit/list/list_view_provider";
import { RefreshType } from "#kit/page/page_view_provider";
import { aMoment, atMost } from "#platform/time";
import { ProviderComponent } from "./hub/provider_component";
import { JobListComponent, type JobPage } from "./job_list/job_list_component";
import type { MakeMoneyJobViewModel } from "./job_list/make_money_job_view_model";
import { coinFacts, fetchNextJobs, fetchWholePage } from "./modules";
import { MoneyComponent } from "./money_component";
import { PageComponent } from "./page/page_component";
import { SignComponent } from "./sign/sign_component";
import { ThirdInquiryComponent } from "./third_inquiry/third_inquiry_component";
import { tiles } from "./tofu/tiles";

interface MoneyPage extends JobPage {
  answers: ModuleAnswers;
}

/** Loads the page with a single request, whose answer all its parts share. Its rows are the jobs. */
export class MakeMoneyProvider extends UKListViewProvider<MakeMoneyJobViewModel> {
  override isOfTheDay = true;
  sign!: SignComponent;
  thirdInquiry!: ThirdInquiryComponent;
  jobList!: JobListComponent;
  pageComponent!: PageComponent;
  hub!: ProviderComponent;

  /** The jobs with the end of their card. */
  rows: readonly UKBaseItemAdapter[] = [];

  override init(): void {
    this.#setUpComponents();
    super.init();
    this.addRemover(coinFacts.follow(this.page));
  }

  get #components(): MoneyComponent[] {
    return Object.values(this).filter((part) => part instanceof MoneyComponent);
  }

  #setUpComponents(): void {
    this.#disposeComponents();
    this.sign = new SignComponent(this);
    this.thirdInquiry = new ThirdInquiryComponent(this);
    this.jobList = new JobListComponent(this);
    this.pageComponent = new PageComponent(this);
    this.hub = new ProviderComponent(this);
    for (const component of this.#components) component.init();
  }

  #disposeComponents(): void {
    for (const component of this.#components) component.dispose();
  }

  override dispose(): void {
    super.dispose();
    this.#disposeComponents();
  }

  protected override async load(refreshType: RefreshType): Promise<void> {
    await super.load(refreshType);
    void this.pageComponent.startTimingStayGuideDialog();
  }

  protected override async onRequest(refreshType: RefreshType): Promise<MoneyPage> {
    const isNextPage = refreshType === RefreshType.loadMore;
    const first = (this.pageNum - 1) * this.pageSize;
    const [answers] = await Promise.all([
      isNextPage ? fetchNextJobs(this) : fetchWholePage(this),
      atMost(aMoment, tiles.refresh()), // later the tiles would push down what stands below them
    ]);
    return { ...this.jobList.createPage(answers, first), answers };
  }

  protected override onPageSuccess(page: MoneyPage): void {
    if (this.refreshType !== RefreshType.loadMore) this.pageComponent.update(page.answers);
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

  protected override replaceData(jobs: MakeMoneyJobViewModel[] | null): void {
    super.replaceData(jobs);
    this.rows = [...(jobs ?? []), this.jobList.foot];
  }

  /** Without jobs the page still has its tasks. */
  protected override isEmptyData(): boolean {
    return false;
  }

  protected override observedLogin(): void {
    this.pageComponent.observedLogin();
    super.observedLogin();
  }

  /** Each part is made anew, so that nothing of the last user stays in it. */
  protected override observedLogout(): void {
    this.#setUpComponents();
    super.observedLogout();
  }
}
