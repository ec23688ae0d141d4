/*
 * Feeds a long list with job cards made on the spot, to see how the list view copes with length.
 * The page argument sets the page size, the provider turns page numbers into runs of job numbers,
 * and the list view asks it for pages.
 */
import { DefaultJobItemViewModel } from "#jobs/default_job_item_view_model";
import { JobItemRow } from "#jobs/job_item_row";
import { intOrNull, record } from "#json/record";
import { UKListView } from "#kit/list/list_view";
import { type ListPage, UKListViewProvider } from "#kit/list/list_view_provider";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import type { PageContext } from "#platform/page_context";
import { jobEntity } from "./sample_jobs";

const jobCount = 2000;

class JobListProvider extends UKListViewProvider<JobItemRow> {
  constructor(
    page: PageContext,
    override readonly pageSize: number,
  ) {
    // The pageSize parameter is assigned after this call returns, so the base constructor can't
    // see the given size yet.
    super(page);
  }

  /**
   * Pages count from 1. With 20 per page, page 3 starts at index 40 and job 1041, and page 100
   * starts at 1980 and reports the end, as 1980 + 20 reaches 2000.
   */
  protected override async onRequest(): Promise<ListPage<JobItemRow>> {
    const first = (this.pageNum - 1) * this.pageSize;
    const items = Array.from({ length: this.pageSize }, (_, offset) => {
      const index = first + offset;
      // The index runs through the whole list and doesn't start again with each page.
      const tracking = { positionId: "130010011000", distinctFields: { index } };
      return new JobItemRow(new DefaultJobItemViewModel(jobEntity(1001 + index), tracking));
    });
    return { items, isEnd: first + this.pageSize >= jobCount };
  }
}

class JobListArguments extends record({ pageSize: intOrNull }) {}

/** Two thousand job cards, loaded in pages of 20 or of the given size. */
export function JobListDemo() {
  const { pageSize } = usePageArguments(JobListArguments);
  return (
    <UKListView
      create={(page) => new JobListProvider(page, pageSize ?? 20)}
      frame={(content) => <PageFrame bar={<UKNavigationBar title="2,000 job cards" />}>{content}</PageFrame>}
    />
  );
}
