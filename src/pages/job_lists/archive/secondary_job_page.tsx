import { useRef, useState } from "preact/hooks";
import { AutoRefreshListViewController } from "#kit/list/auto_refresh_list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { type BasePageState, UKBasePage } from "#kit/page/base_page";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { TabBar } from "#kit/tabs/tab_bar";
import { TabController } from "#kit/tabs/tab_controller";
import { TabView } from "#kit/tabs/tab_view";
import { Provide, useOwned } from "#platform/provide";
import { PageFilterParams } from "./page_filter_params";
import { type ClassifyData, SecondaryJobsArguments } from "./records";
import { SecondaryJobListView } from "./secondary_job_list_view";
import css from "./secondary_job_page.module.css";
import { fetchSecondClassData } from "./secondary_jobs_model";

/** The jobs of a category, with a tab for each sub-category. */
export function SecondaryJobPage() {
  const { classificationId, secondClassId, classificationName } = usePageArguments(SecondaryJobsArguments);
  const [controller] = useState(() => new AutoRefreshListViewController());
  const classes = useRef<ClassifyData[]>([]);
  const filterParams = useOwned(() => new PageFilterParams());

  const fetchPageState = async (): Promise<BasePageState> => {
    classes.current = await fetchSecondClassData(classificationId);
    return classes.current.length > 0 ? "success" : "empty";
  };
  return (
    <Provide of={filterParams}>
      <PageFrame background="white" bar={<UKNavigationBar title={classificationName} />}>
        <UKBasePage
          background="white"
          controller={controller}
          fetchPageState={fetchPageState}
          contentBuilder={() => <ClassTabs classes={classes.current} firstId={secondClassId} />}
        />
      </PageFrame>
    </Provide>
  );
}

function ClassTabs({ classes, firstId }: { classes: ClassifyData[]; firstId: string }) {
  const [tabs] = useState(() => {
    const first = classes.findIndex(({ classificationId }) => String(classificationId) === firstId);
    return new TabController(Math.max(first, 0));
  });
  return (
    <div class={css.tabs}>
      <TabBar controller={tabs} tabs={classes.map(({ name }) => name)} />
      <TabView controller={tabs} count={classes.length} class={css.lists}>
        {(index) => {
          const classify = classes[index];
          return classify && <SecondaryJobListView classify={classify} tabs={tabs} tabIndex={index} />;
        }}
      </TabView>
    </div>
  );
}
