import { type JsonMap, jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { idOrNull, intOrNull, object, record, textOrNull } from "#json/record";

export class TagParams extends record({
  lines: textOrNull,
  station_name: textOrNull,
  distance: textOrNull,
  exhibition_line_name: textOrNull,
  business_area_id: idOrNull,
  business_area: textOrNull,
  ranking: intOrNull,
  schoolName: textOrNull,
  schoolCode: intOrNull,
  label_name: textOrNull,
  job_rnk: intOrNull,
}) {}

/** Where a job stands: at a station, or in the ranking of a school, a business area or a label. */
export class PartJobCircleTagModel extends record({
  param: textOrNull,
  tagParams: object(TagParams),
  icon: textOrNull,
  tagType: intOrNull,
}) {}

export class PartJobCircleTagContainerModel extends record({
  schoolLogo: textOrNull,
  circleLogo: textOrNull,
  metroLogo: textOrNull,
  rankBg1: textOrNull,
  rankBg2: textOrNull,
  rankBg3: textOrNull,
  rankBgOther: textOrNull,
  labelRecommend: object(PartJobCircleTagModel),
}) {}

/** What the component shows of a tag, and where it leads. */
export interface RankTag {
  logo: string | null;
  badge: { icon: string | null; rank: string } | null;
  text: string;
  /** Tints the upper edge. */
  color: string;
  jumpKey: string | null;
  jumpParams: JsonMap;
  /** Without a position id nothing is tracked. */
  positionId: string;
  remark: string;
}

const subwayTag = 1;
const schoolTag = 2;
const lastRankWithBadge = 7;
const lastRankInWords = 29;

type Container = PartJobCircleTagContainerModel;

/** Each kind of tag by its `tagType`; one that isn't listed shows no more than its badge. */
const kinds: Record<number, (params: TagParams, rankText: string, container: Container) => Partial<RankTag>> = {
  [subwayTag]: ({ lines, station_name, distance, exhibition_line_name }, _, { metroLogo }) => ({
    logo: metroLogo,
    text: joined(lines, station_name, `出口${distance ?? 0}米`),
    jumpKey: "SUBWAY_JOBS_PAGE",
    jumpParams: { stationName: station_name, subwayName: exhibition_line_name },
    positionId: "822516361473",
    remark: station_name ?? "",
  }),
  [schoolTag]: ({ schoolName, schoolCode }, rankText, { schoolLogo }) => ({
    logo: schoolLogo,
    text: joined(schoolName, rankText),
    color: "#feeeee",
    jumpKey: "CIRCLE_RECOMMEND_JOBS",
    jumpParams: { pageType: 2, jobType: 2, circleCode: schoolCode },
    positionId: "822516361475",
    remark: String(schoolCode ?? ""),
  }),
  3: ({ business_area, business_area_id }, rankText, { circleLogo }) => ({
    logo: circleLogo,
    text: joined(business_area, rankText),
    color: "#efe5ff",
    jumpKey: "CIRCLE_RECOMMEND_JOBS",
    jumpParams: { pageType: 3, jobType: 3, circleCode: business_area_id },
    positionId: "822516361474",
    remark: String(business_area_id ?? ""),
  }),
  4: ({ label_name }, rankText, { labelRecommend }) => ({
    text: joined(label_name, rankText),
    jumpKey: "WORK_RANK",
    jumpParams: readParam(labelRecommend?.param),
  }),
};

/** Null for a job without a tag. Fails for a tag whose parameters can't be read. */
export function readRankTag(widgetInfo: JsonMap): RankTag | null {
  const container = PartJobCircleTagContainerModel.fromJson(widgetInfo);
  const { tagType, tagParams } = container.labelRecommend ?? {};
  if (!tagParams) return null;
  const rank = tagType === schoolTag ? tagParams.ranking : tagParams.job_rnk;
  const rankText = rank !== null && rank >= 1 && rank <= lastRankInWords ? `第${rank}名` : "";
  return {
    logo: null,
    badge: tagType === 0 ? null : badgeOf(rank, container),
    text: "",
    color: "white",
    jumpKey: null,
    jumpParams: {},
    positionId: "",
    remark: "",
    ...kinds[tagType ?? 0]?.(tagParams, rankText, container),
  };
}

/** At a station the tag's own icon stands behind the rank, and without a rank too. */
function badgeOf(rank: number | null, container: Container): RankTag["badge"] {
  const { rankBg1, rankBg2, rankBg3, rankBgOther, labelRecommend } = container;
  const hasRank = rank !== null && rank >= 1 && rank <= lastRankWithBadge;
  if (labelRecommend?.tagType === subwayTag) return { icon: labelRecommend.icon, rank: hasRank ? String(rank) : "" };
  return hasRank ? { icon: [rankBg1, rankBg2, rankBg3][rank - 1] ?? rankBgOther, rank: String(rank) } : null;
}

const joined = (...parts: (string | null)[]) => parts.filter(Boolean).join("·");

function readParam(param: string | null | undefined): JsonMap {
  if (!param) return {};
  const params = jsonToMapWithStringKeyNullable(parseJson(param));
  if (!params) throw new Error("The parameters of a ranking are no object");
  return params;
}
