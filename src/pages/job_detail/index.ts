export { WorkDetailPage } from "./work_detail_page";
