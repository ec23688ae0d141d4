import { UKCachedNetworkImage } from "#kit/cached_image";
import { UKColorUtils } from "#kit/color_utils";
import { MaxLineWrap } from "#kit/max_line_wrap";
import { du } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import css from "./job_labels.module.css";
import type { JobEntity } from "./job_records";
import { chipLabelType, type LabelsV2Entity, specialLabelType } from "./label_records";

/** The labels of a job as its cards show them: a special one first, then plain chips. */
export interface CardLabels {
  special: LabelsV2Entity | null;
  /** The older special label without colours of its own stands on a picture. */
  isOnPicture: boolean;
  chips: string[];
}

/** Jobs carry their labels in a newer or an older form; the newer one wins, even when it is empty. */
export function labelsOf({ labelInfoList, specialLabel, labelList }: JobEntity): CardLabels {
  if (!labelInfoList) {
    return {
      special: specialLabel,
      isOnPicture: specialLabel !== null && !specialLabel.specialInfo,
      chips: (labelList?.descLabels ?? []).flatMap(({ labelName }) => labelName || []),
    };
  }
  const named = labelInfoList.filter(({ labelName }) => labelName);
  return {
    special: named.find(({ type }) => type === specialLabelType) ?? null,
    isOnPicture: false,
    chips: named.flatMap(({ type, labelName }) => (type === chipLabelType && labelName ? [labelName] : [])),
  };
}

interface Props {
  labels: CardLabels;
  /** The gap between labels, in units of the design. */
  spacing: number;
  class?: string;
}

/** One line of labels; those without room are left out. */
export function JobLabelRow({ labels: { special, isOnPicture, chips }, spacing, class: extra }: Props) {
  return (
    <MaxLineWrap spacing={du(spacing)} crossAxisAlignment="end" class={extra}>
      {special && (isOnPicture ? <PictureLabel label={special} /> : <SpecialLabel label={special} />)}
      {chips.map((name) => (
        <span key={name} class={css.chip}>
          {name}
        </span>
      ))}
    </MaxLineWrap>
  );
}

function SpecialLabel({ label: { labelName, specialInfo } }: { label: LabelsV2Entity }) {
  const colors = {
    background: UKColorUtils.colorFromString(specialInfo?.baseColor) ?? undefined,
    borderColor: UKColorUtils.colorFromString(specialInfo?.outlineColor) ?? undefined,
  };
  return (
    <span class={css.special} style={colors}>
      <SmallPicture url={specialInfo?.specialIcon} class={css.special_icon} fit="contain" />
      {labelName}
    </span>
  );
}

function PictureLabel({ label: { labelName, specialIcon } }: { label: LabelsV2Entity }) {
  return (
    <span class={css.picture_label}>
      <UKCachedNetworkImage
        url={specialIcon}
        width="100%"
        height="100%"
        fit="fill"
        useDefaultPlaceholder={false}
        placeholderImage="images/partJob/job_common_job_more_tag.png"
      />
      <span class={css.picture_label_name}>{labelName}</span>
    </span>
  );
}
