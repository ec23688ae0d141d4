import {
  type JsonMap,
  jsonToList,
  jsonToMapWithStringKeyNullable,
  jsonToNum,
  jsonToString,
  parseJson,
} from "#json/json_safety";
import {
  bool,
  type Field,
  idOrNull,
  int,
  intOrNull,
  list,
  mapOrNull,
  object,
  record,
  text,
  textOrNull,
} from "#json/record";
import { statusBarHeight } from "#kit/screen_util";
import { GlobalDataBean } from "./global_data";

const listOrEmpty =
  <T>(read: Field<T[] | null>): Field<T[]> =>
  (value) =>
    read(value) ?? [];

/** The `pageType` of pages whose upper end lies under the bar. */
export const underBarPage = 3;

export class PageInfoBean extends record({ title: text, pageType: jsonToNum }) {}

/** How the host lays out what it draws around the page. */
export class LayoutInfoBean extends record({ layout: intOrNull, groupIds: textOrNull, pageId: idOrNull }) {}

export class TitleInfoBean extends record({ title: text, subTitle: textOrNull }) {}

/** A component's own data; an empty object is none, and neither is anything else than an object. */
const widget: Field<JsonMap | null> = (value) => {
  const map = jsonToMapWithStringKeyNullable(value);
  return map && Object.keys(map).length > 0 ? map : null;
};

export class DataBean extends record({
  /** The name of the tab that leads to this component; none without. */
  locationTabName: textOrNull,
  titleInfo: object(TitleInfoBean),
  widgetInfo: widget,
}) {
  /** Readers outside the module take the component's data as JSON text. */
  override toJson(): JsonMap {
    return { ...super.toJson(), widgetInfo: this.widgetInfo && JSON.stringify(this.widgetInfo) };
  }
}

export class ComponentListBean extends record({ componentCode: text, componentData: object(DataBean) }) {}

export class ContainerListBean extends record({
  containerCategory: jsonToNum,
  componentList: listOrEmpty(list(ComponentListBean)),
}) {}

/** Everything of one job: which page shows it, the components in their order, and what belongs to the whole job. */
export class WorkDetailPageEntity extends record({
  pageInfo: (value: unknown) => PageInfoBean.fromJson(value),
  containerList: listOrEmpty(list(ContainerListBean)),
  globalData: (value: unknown) => GlobalDataBean.fromJson(value),
  layoutInfo: object(LayoutInfoBean),
}) {
  /** From here on the seconds count that its components hold. */
  readonly readAt = Date.now();

  /** The page shows the first container; there are no others so far. */
  get componentList(): ComponentListBean[] {
    return this.containerList[0]?.componentList ?? [];
  }
}

const fromText =
  <T>(read: Field<T>): Field<T> =>
  (value) =>
    read(parseJson(value));

/** What the host brings along when it opens the page. */
export class WorkDetailArguments extends record({
  partJobId: text,
  /** The job, as the API has it; null when that can't be read. */
  workDetailData: fromText((data) => (mapOrNull(data) ? WorkDetailPageEntity.fromJson(data) : null)),
  statusBarHeight,
  /** 1: the page was opened for the flash sale of its job. */
  seckill: int,
  /** Jobs to swipe through, this one among them. */
  partJobList: fromText((data) => jsonToList(data).map(jsonToString)),
  /** Asks the server for further ones. */
  requestParams: fromText(mapOrNull),
  isFirstLaunch: bool,
}) {}
