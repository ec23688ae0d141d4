import type { CSSProperties } from "preact";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58962_arrow_right_small.svg?raw";
import { UKColorUtils } from "#kit/color_utils";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import { type PageContext, usePageContext } from "#platform/page_context";
import { type LabelsBean, type LabelsV2Entity, specialLabelType } from "./label_records";
import css from "./label_view.module.css";

interface Props {
  label: LabelsBean;
  /** Border, ground and text; grey on white when not given. */
  colors?: Pick<CSSProperties, "borderColor" | "background" | "color">;
}

/** A label of the older form as a chip; nothing for one without a name. It may lead somewhere. */
export function LabelView({ label: { labelName, jumpKey, param }, colors }: Props) {
  const page = usePageContext();
  if (!labelName) return null;
  return (
    <span
      class={`${css.chip} ${css.old}`}
      style={colors}
      onClick={jumpKey ? () => open(page, jumpKey, param) : undefined}
      data-tap={jumpKey ? "" : undefined}
    >
      <span class={css.name}>{labelName}</span>
      {jumpKey && <CustomIcon glyph={arrowGlyph} size={px(12)} />}
    </span>
  );
}

interface V2Props {
  label: LabelsV2Entity;
  /** Whether a tap may lead somewhere. */
  isCanJump?: boolean;
  textSize?: string;
}

/** A label of the newer form as a chip; nothing for one without a name. A special one has colours of its own. */
export function LabelViewV2({ label, isCanJump = true, textSize }: V2Props) {
  const page = usePageContext();
  const { type, labelName, specialInfo, jumpKey, param } = label;
  if (!labelName) return null;
  const isSpecial = type === specialLabelType;
  const leadsTo = isCanJump && jumpKey ? jumpKey : null;
  const colors = isSpecial && {
    borderColor: UKColorUtils.colorFromString(specialInfo?.outlineColor) ?? undefined,
    background: UKColorUtils.colorFromString(specialInfo?.baseColor) ?? undefined,
  };
  return (
    <span
      class={`${css.chip} ${isSpecial && specialInfo?.specialIcon ? css.special : ""} ${leadsTo ? css.leads : ""}`}
      style={{ fontSize: textSize, ...colors }}
      onClick={leadsTo ? () => open(page, leadsTo, param) : undefined}
      data-tap={leadsTo ? "" : undefined}
    >
      <SmallPicture url={specialInfo?.specialIcon} width={px(12)} height={px(12)} />
      <span class={css.name}>{labelName}</span>
      {leadsTo && <CustomIcon glyph={arrowGlyph} size={px(10)} />}
    </span>
  );
}

function open(page: PageContext, jumpKey: string, param: unknown): void {
  void MrvPageRouter.openByJumpKeyWithStringParams(page, jumpKey, JSON.stringify(param));
}
