/*
 * Fills the student page from several operator modules fetched in one request, followed by pages
 * of courses. A refresh asks for all groups and builds the rows in order: shortcuts, ticker,
 * selection, course heading, courses. Loading more asks for courses alone. Each result passes as a
 * CoursePage from onRequest() to onPageSuccess(), which keeps the picture and the failure flag
 * before the base class handles the rows.
 */
import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { fetchModules, type ModuleAnswers, ModuleParam } from "#http/module_api";
import { listData } from "#http/readers";
import { BannerEntity } from "#jobs/banner_entity";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { ViewRow } from "#kit/list/view_row";
import { RefreshType } from "#kit/page/page_view_provider";
import { reportError } from "#platform/errors";
import { BoutiqueClassItemView, BoutiqueClassTitle } from "./boutique_class";
import { CarefulSelectView } from "./careful_select_view";
import { InformationView } from "./information_view";
import { ClassOnlineEntity, InformationEntity } from "./records";
import { TopOccupationView } from "./top_occupation_view";

/**
 * These objects serve both as the request and as the key under which the answer is looked up, so
 * the same instance must be used for both.
 */
const background = new ModuleParam(1143, BannerEntity);
const occupations = new ModuleParam(1144, listData(BannerEntity), { pageSize: "10" });
const leftSelection = new ModuleParam(1145, listData(BannerEntity), { pageSize: "3" });
const rightSelection = new ModuleParam(1146, BannerEntity, { pageSize: "3" });
const information = new ModuleParam(1130, InformationEntity, { id: "3" });
const topGroups = [background, occupations, leftSelection, rightSelection, information];

const coursesGroup = 1147;
const courseJobType = 4;

/**
 * What one request yields. An undefined picture means that none was asked for, while null means
 * that it was asked for and couldn't be had.
 */
interface CoursePage extends ListPage<UKBaseItemAdapter> {
  /** There only when the whole page was loaded. */
  picture?: BannerEntity | null;
  hasLostCourses?: boolean;
}

/** Loads what the operator has chosen for the page, and under it the courses page by page. */
export class MultiYouthProvider extends UKListViewProvider {
  override tellsRefusals = true;
  /** For the top of the page, in place of the module's own. */
  picture: BannerEntity | null = null;
  /** The rest of the page stands, but its courses couldn't be had. */
  #hasLostCourses = false;

  /**
   * Replaces the view at the end of the list before the base class starts. The flag is read when
   * the view is made, so one replacement serves both outcomes; the former method is called on the
   * presenter to keep its `this`.
   */
  override init(): void {
    const presenter = this.stateViewPresenter;
    const end = presenter.noMoreCanLoadView;
    presenter.noMoreCanLoadView = () =>
      this.#hasLostCourses ? presenter.errorOnMoreView(() => void this.onRefresh()) : end.call(presenter);
    super.init();
  }

  protected override async onRequest(refreshType: RefreshType): Promise<CoursePage> {
    const params = {
      jobType: courseJobType,
      pageSize: this.pageSize,
      pageNum: this.pageNum,
      callbackToken: this.data ? this.pageToken : "",
      sortRules: 1,
      interfaceType: 1,
    };
    // Made anew for each request because its parameters change with the page number and token,
    // unlike the constants above.
    const courses = new ModuleParam(coursesGroup, ClassOnlineEntity, await HostLocationPlugin.assembleParams(params));
    // Further pages carry no picture and no top rows, so those already held stay as they are.
    if (refreshType === RefreshType.loadMore) return coursePage((await fetchModules([courses])).get(courses));

    // This stands outside the try: if the request as a whole fails, the error goes to the caller
    // and no half page is built.
    const groups = await fetchModules([...topGroups, courses]);
    const picture = groups.getOrNull(background);
    const top = topRows(groups);
    try {
      const page = coursePage(groups.get(courses));
      // The heading appears only together with courses; without them it would stand over nothing.
      const title = page.items.length > 0 ? [new ViewRow(BoutiqueClassTitle, {})] : [];
      const items = [...top, ...title, ...page.items];
      // An empty first page ends the list even if the answer says that more follows.
      return { ...page, picture, items, isEnd: page.isEnd || page.items.length === 0 };
    } catch (error) {
      // With data already there, the failed refresh is passed on as an error. On a first load the
      // top rows are shown instead, and isEnd brings up the end view, which offers the retry.
      if (this.data) throw error; // what is on the screen stays
      reportError(error);
      return { picture, items: top, isEnd: true, hasLostCourses: true };
    }
  }

  protected override onPageSuccess(page: CoursePage): void {
    // Set before the base class takes the page, so that an end view made from then on sees the new
    // value. A page without the flag clears it.
    this.#hasLostCourses = page.hasLostCourses ?? false;
    // The check is for undefined and not for null: a refresh without a picture must clear the old
    // one, a further page must not.
    if (page.picture !== undefined) this.picture = page.picture;
    super.onPageSuccess(page);
  }
}

/** What the operator has chosen; a group that is missing or can't be read costs only its own place. */
function topRows(groups: ModuleAnswers): UKBaseItemAdapter[] {
  // This row is made even without occupations; the view then draws its edge without the card.
  const rows: UKBaseItemAdapter[] = [
    new ViewRow(TopOccupationView, { occupations: groups.getOrNull(occupations) ?? [] }),
  ];
  const lines = groups.getOrNull(information)?.android;
  if (lines?.length) rows.push(new ViewRow(InformationView, { lines }));
  // Up to three left resources are asked for, but just the first two are used.
  const [first, second] = groups.getOrNull(leftSelection) ?? [];
  const third = groups.getOrNull(rightSelection);
  // All three or none: with two on the left and none on the right, the whole section is left out.
  if (first && second && third) rows.push(new ViewRow(CarefulSelectView, { resources: [first, second, third] }));
  return rows;
}

/**
 * Turns an answer into rows; a missing answer or job list gives an empty page that is also the
 * end. A missing isEnd counts as the end too, so that loading doesn't go on without a sign that
 * more exists. The token is passed on only with courses.
 */
function coursePage(answer: ClassOnlineEntity | null): CoursePage {
  const courses = answer?.jobList?.results ?? [];
  return {
    items: courses.map((course, index) => new ViewRow(BoutiqueClassItemView, { course, index })),
    isEnd: answer?.jobList?.isEnd ?? true,
    token: courses.length > 0 ? answer?.callbackToken : undefined,
  };
}
