import type { ComponentSample } from "./component_sample";

/** Pictures, core cards and publishers, by component code. */
export const headComponents: Record<string, ComponentSample> = {
  job_detail_header: ({ partJobId }) => ({
    widgetInfo: { isShowBanner: true, mediaList: [{ imageUrl: `/pictures/shops/${partJobId}.svg` }] },
  }),
  job_detail_elevator: () => ({}),
  job_famous_core: ({ title, salary }) => ({ widgetInfo: { title, salary } }),
  job_detail_core1: ({ title, salary }) => ({ widgetInfo: { title, salary } }),
  job_detail_core2: ({ title, salary }) => ({ widgetInfo: { title, salary } }),
  job_detail_core3: ({ title, salary }) => ({ widgetInfo: { title, salary } }),
  job_publish_company_def: ({ companyName }) => ({
    locationTabName: "商家",
    titleInfo: { title: "发布者" },
    widgetInfo: { publisherName: companyName },
  }),
  job_publish_company_counselor: ({ companyName }) => ({ widgetInfo: { publisherName: companyName } }),
  job_publish_company_union: ({ companyName }) => ({ widgetInfo: { publisherName: companyName } }),
  job_publish_company_lecturer: () => ({ widgetInfo: { lecturers: [] } }),
};
