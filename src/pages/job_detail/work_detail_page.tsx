import type { JsonMap } from "../../json/json_safety";
import { UKPageView } from "../../kit/page/page_view";
import { JobDetailView } from "./job_detail_view";
import { WorkDetailPageProvider } from "./work_detail_page_provider";

/** One job, with everything about it. */
export function WorkDetailPage({ option }: { option: { params: JsonMap } }) {
  return (
    <UKPageView create={() => new WorkDetailPageProvider(option.params)}>
      {({ data }) => data && <JobDetailView pageEntity={data} isInView />}
    </UKPageView>
  );
}
