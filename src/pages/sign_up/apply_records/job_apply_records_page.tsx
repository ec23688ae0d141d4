/*
 * Lays out the page of the user's applications: title, push hint and tab bar on top, and one list
 * per tab below. The tab controller links the tab bar with the view, and the banner is loaded once
 * here and handed to each tab.
 */
import { useState } from "preact/hooks";
import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { fetchModule, ModuleParam } from "#http/module_api";
import { listData } from "#http/readers";
import { BannerEntity } from "#jobs/banner_entity";
import { Known, useKnown } from "#kit/known";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { PushTipsWidget } from "#kit/push_tips_widget";
import { TabBar } from "#kit/tabs/tab_bar";
import { TabController } from "#kit/tabs/tab_controller";
import { TabView } from "#kit/tabs/tab_view";
import { JobApplyRecordsListPage } from "./job_apply_records_list_page";
import css from "./job_apply_records_page.module.css";
import { JobApplyRecordsArguments } from "./records";

/**
 * The order is part of the request: a title's place becomes the tab's listIndex. 已录取, at 2, is
 * asked for as queryType "2" and tracked under the prefix "1057", so moving a title changes what
 * its tab loads.
 */
const tabTitles = ["全部", "已报名", "已录取", "已结束"];

/** What the operator puts beside the filters; the page does without when there is nothing. */
const banners = new Known(
  async () => fetchModule(new ModuleParam(1226, listData(BannerEntity), await HostLocationPlugin.assembleParams())),
  { isOfUser: false, isLasting: true },
);

/** The user's applications by how far they have come. */
export function JobApplyRecordsPage() {
  const { selectedIndex } = usePageArguments(JobApplyRecordsArguments);
  // An index without a title, such as 4 or -1, opens the first tab. The controller is made at the
  // first render and kept, so redrawing the page doesn't throw the user back.
  const [tabs] = useState(() => new TabController(tabTitles[selectedIndex] ? selectedIndex : 0));
  // Null until the banners are there, and also when the list is empty.
  const banner = useKnown(banners).value?.[0] ?? null;
  const bar = (
    <>
      <UKNavigationBar title="我的报名" />
      <div class={css.tips}>
        <PushTipsWidget acmKey="PUSH_GUIDE_VIEW_ACM_OTHER" tipsKey="PUSH_GUIDE_VIEW_MINE_APPLY_RECORD" />
      </div>
      <TabBar controller={tabs} tabs={tabTitles} class={css.tabs} />
    </>
  );
  return (
    <PageFrame bar={bar}>
      <TabView controller={tabs} count={tabTitles.length}>
        {(tab) => <JobApplyRecordsListPage listIndex={tab} banner={banner} />}
      </TabView>
    </PageFrame>
  );
}
