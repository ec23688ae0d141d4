/*
 * Runs each load of the money page from request to rows. A load asks for everything at once, or
 * only for further jobs when the user wants more, and the one set of answers travels on inside the
 * list's page. The job list makes its rows from it, and the guide to the sign-in is taken from it
 * once the page has arrived. Login and logout go to the page component first, which clears away
 * what was meant for the previous user.
 */
import type { ModuleAnswers } from "#http/module_api";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { RefreshType } from "#kit/page/page_view_provider";
import { aMoment, atMost } from "#platform/time";
import { ProviderComponent } from "./hub/provider_component";
import { JobListComponent } from "./job_list/job_list_component";
import type { MakeMoneyJobViewModel } from "./job_list/make_money_job_view_model";
import { coinFacts, fetchNextJobs, fetchWholePage, signGuideModule } from "./modules";
import { DialogShowTaskQueue } from "./page/dialog_show_task_queue";
import { cameToday, PageComponent } from "./page/page_component";
import { SignGuidance } from "./page/sign_guidance";
import { SignComponent } from "./sign/sign_component";
import { surveys } from "./third_inquiry/surveys";
import { tiles } from "./tofu/tiles";

interface MoneyPage extends ListPage<MakeMoneyJobViewModel> {
  answers: ModuleAnswers;
}

/** Loads the page with a single request, whose answer all its parts share. Its rows are the jobs. */
export class MakeMoneyProvider extends UKListViewProvider<MakeMoneyJobViewModel> {
  override isOfTheDay = true;
  override tellsRefusals = true;
  readonly popUps = new DialogShowTaskQueue(this.page);
  readonly sign = new SignComponent(this);
  readonly signGuidance = new SignGuidance(this);
  readonly jobList = new JobListComponent(this);
  readonly pageComponent = new PageComponent(this);
  readonly hub = new ProviderComponent(this);

  /** The jobs with the end of their card. */
  rows: readonly UKBaseItemAdapter[] = [];

  override init(): void {
    this.pageComponent.init();
    this.hub.init();
    super.init();
    for (const fact of [surveys, this.sign.push, coinFacts]) this.addRemover(fact.follow(this.page));
  }

  protected override async load(refreshType: RefreshType): Promise<void> {
    await super.load(refreshType);
    // The countdown reads the coins for looking at jobs, so it has to wait until the load has
    // brought them.
    this.pageComponent.startTimingStayGuideDialog();
  }

  protected override async onRequest(refreshType: RefreshType): Promise<MoneyPage> {
    const isNextPage = refreshType === RefreshType.loadMore;
    // Index of the page's first job, counted from 0: page 3 with 20 jobs a page begins at (3 - 1)
    // * 20 = 40.
    const first = (this.pageNum - 1) * this.pageSize;
    // Only the answers are kept. The second entry is there to be waited for, and for further jobs
    // it is plain true, which costs no time.
    const [answers] = await Promise.all([
      isNextPage ? fetchNextJobs(this) : fetchWholePage(this),
      // Later the tiles would push down what stands below them.
      isNextPage || atMost(aMoment, Promise.all([tiles.refresh(), cameToday.refresh()])),
    ]);
    return { ...this.jobList.createPage(answers, first), answers };
  }

  protected override onPageSuccess(page: MoneyPage): void {
    super.onPageSuccess(page);
    // The guide is asked for only with the whole page, so loading further jobs leads nobody to the
    // sign-in.
    const guide = page.answers.getOrNull(signGuideModule);
    if (guide) void this.signGuidance.doSignInfoResolve(guide);
  }

  protected override replaceData(jobs: MakeMoneyJobViewModel[] | null): void {
    super.replaceData(jobs);
    // The foot stays even without jobs: null gives one row, three jobs give four.
    this.rows = [...(jobs ?? []), this.jobList.foot];
  }

  /** Without jobs the page still has its tasks. */
  protected override isEmptyData(): boolean {
    return false;
  }

  protected override observedLogin(): void {
    this.pageComponent.greetUser();
    super.observedLogin();
  }

  protected override observedLogout(): void {
    this.pageComponent.greetUser();
    super.observedLogout();
  }
}
