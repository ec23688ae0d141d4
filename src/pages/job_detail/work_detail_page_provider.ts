import { type JsonMap, jsonToMapWithStringKeyNullable, parseJson } from "../../json/json_safety";
import { UKPageViewProvider } from "../../kit/page/page_view_provider";
import { WorkDetailPageEntity } from "./records";

export class WorkDetailPageProvider extends UKPageViewProvider<WorkDetailPageEntity> {
  constructor(private readonly params: JsonMap) {
    super();
  }

  protected override async onRequest(): Promise<WorkDetailPageEntity | null> {
    const pageData = jsonToMapWithStringKeyNullable(parseJson(this.params.workDetailData));
    return pageData && WorkDetailPageEntity.fromJson(pageData);
  }
}
