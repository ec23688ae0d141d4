import type { ComponentSample } from "./component_sample";

/** Pictures, core cards and publishers, by component code. */
export const headComponents: Record<string, ComponentSample> = {
  job_detail_header: ({ partJobId }) => ({ widgetInfo: { isShowBanner: true, mediaList: mediaOf(partJobId) } }),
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

/** Every third job begins with videos. */
function mediaOf(partJobId: number) {
  const shop = (number: number) => `/pictures/shops/${partJobId + number}.svg`;
  const video = (number: number) => ({ imageUrl: shop(number), videoUrl: "/media/work_day.mp4" });
  const pictures = [{ imageUrl: shop(2) }, { imageUrl: shop(3) }];
  return partJobId % 3 === 0 ? [video(0), video(1), ...pictures] : pictures.slice(partJobId % 2);
}
