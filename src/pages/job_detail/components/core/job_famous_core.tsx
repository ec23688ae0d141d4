import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { KeyValue } from "#json/key_value";
import { intOrNull, numOrNull, object, record, textOrNull } from "#json/record";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import css from "./job_famous_core.module.css";

const workTypes: Record<number, string> = { 1: "全职", 2: "兼职全职均可" };

export class FamousCoreEntity extends record({
  title: textOrNull,
  logoUrl: textOrNull,
  companyLabelType: numOrNull,
  logoDescUrlType1: textOrNull,
  logoDescUrlType2: textOrNull,
  logoDescDef: textOrNull,
  salary: textOrNull,
  /** How many other jobs the brand has. */
  sameCount: textOrNull,
  brandId: textOrNull,
  clearingForm: object(KeyValue),
  jobType: intOrNull,
}) {
  /** The badge on the logo. */
  get logoDescUrl(): string | null {
    if (this.companyLabelType === 1) return this.logoDescUrlType1;
    return this.companyLabelType === 2 ? this.logoDescUrlType2 : this.logoDescDef;
  }

  /** When the job pays, and how much of a week it takes. */
  get workTypeLine(): string {
    const workType = workTypes[this.jobType ?? 0] ?? "兼职";
    return this.clearingForm?.value ? `${this.clearingForm.value} | ${workType}` : workType;
  }
}

/** The dark head of a famous enterprise's job, which reaches up under the bar. */
function FamousCoreComponent({ entity }: ComponentAnalyzeEntity<FamousCoreEntity>) {
  const page = usePageContext();
  const { title, salary, workTypeLine, logoUrl, logoDescUrl, sameCount, brandId } = entity;
  return (
    <div class={css.head}>
      <div class={css.job}>
        <div class={css.texts}>
          <h1>{title}</h1>
          <div class={css.salary}>{salary}</div>
          <b>{workTypeLine}</b>
        </div>
        <div class={css.brand}>
          <UKCachedNetworkImage url={logoUrl} eager class={css.logo} />
          {logoDescUrl && <img src={logoDescUrl} alt="" class={css.badge} />}
        </div>
      </div>
      {sameCount && sameCount !== "0" && brandId && (
        <button
          type="button"
          class={css.others}
          onClick={() => void MrvPageRouter.open(page, "USER_FAMOUS_JOB_LIST_PAGE", { brandId })}
        >
          <span>
            同品牌还有 <em>{sameCount}</em> 个职位
          </span>
          <CustomIcon glyph={arrowGlyph} size={px(12)} />
        </button>
      )}
    </div>
  );
}

export const jobFamousCore: ComponentKind<FamousCoreEntity> = {
  read: (widgetInfo) => FamousCoreEntity.fromJson(widgetInfo),
  view: FamousCoreComponent,
  frame: null,
};
