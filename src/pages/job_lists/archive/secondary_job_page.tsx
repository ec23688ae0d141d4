/*
 * Loads the sub-categories of the category given in the page arguments, then shows the jobs of
 * each under its own tab. SecondaryJobsPageModel does the asking, and ClassTabs takes both the tab
 * titles and the lists from its data. One TabController ties the bar to the view, so both must go
 * by the same classes in the same order.
 */
import { useState } from "preact/hooks";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { TabBar } from "#kit/tabs/tab_bar";
import { TabController } from "#kit/tabs/tab_controller";
import { TabView } from "#kit/tabs/tab_view";
import { type ClassifyData, SecondaryJobsArguments } from "./records";
import { SecondaryJobListView } from "./secondary_job_list_view";
import css from "./secondary_job_page.module.css";
import { SecondaryJobsPageModel } from "./secondary_jobs_model";

/** The jobs of a category, with a tab for each sub-category. */
export function SecondaryJobPage() {
  const { classificationId, secondClassId, classificationName } = usePageArguments(SecondaryJobsArguments);
  return (
    <UKPageView
      create={(page) => new SecondaryJobsPageModel(page, classificationId)}
      frame={(content) => (
        <PageFrame background="white" bar={<UKNavigationBar title={classificationName} />}>
          {content}
        </PageFrame>
      )}
    >
      {({ data }) => <ClassTabs classes={data ?? []} firstId={secondClassId} />}
    </UKPageView>
  );
}

function ClassTabs({ classes, firstId }: { classes: ClassifyData[]; firstId: string }) {
  // Made once, on the first drawing: data that comes later doesn't move the user to another tab.
  const [tabs] = useState(() => {
    // Ids are compared as text, since the argument is a string. With ids 7 and 9, "9" opens tab 1;
    // an id that isn't among them gives -1, which becomes tab 0.
    const first = classes.findIndex(({ classificationId }) => String(classificationId) === firstId);
    return new TabController(Math.max(first, 0));
  });
  return (
    <div class={css.tabs}>
      <TabBar controller={tabs} tabs={classes.map(({ name }) => name)} />
      <TabView controller={tabs} count={classes.length} class={css.lists}>
        {(index) => {
          const classify = classes[index];
          return classify && <SecondaryJobListView classify={classify} tabIndex={index} />;
        }}
      </TabView>
    </div>
  );
}
