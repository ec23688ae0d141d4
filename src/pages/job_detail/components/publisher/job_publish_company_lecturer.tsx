/*
 * Shows the lecturers of a job as cards, side by side when there are several. `read` reduces the
 * JSON to the lecturers worth showing, and both the view and the frame work on that reduced list.
 * The number left after filtering therefore decides the layout, not the number sent.
 */
import { list, record, textOrNull } from "#json/record";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { px } from "#kit/screen_util";
import { SmallPicture } from "#kit/small_picture";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import css from "./job_publish_company_lecturer.module.css";

export class LecturerItem extends record({
  desc: textOrNull,
  name: textOrNull,
  portraitUrl: textOrNull,
  /** A small picture under the name. */
  descUrl: textOrNull,
}) {}

export class LecturerInfoEntity extends record({ lecturers: list(LecturerItem) }) {}

/** Those who teach before the work begins; several stand side by side, all as high as the highest. */
function LecturersView({ entity: lecturers }: ComponentAnalyzeEntity<LecturerItem[]>) {
  // The same threshold sets `isWide` in the frame below; change both together, or the strip and
  // its frame disagree.
  const hasSeveral = lecturers.length > 1;
  return (
    <div class={hasSeveral ? css.strip : undefined}>
      {lecturers.map((lecturer, index) => (
        <LecturerInfoView key={index} lecturer={lecturer} />
      ))}
    </div>
  );
}

function LecturerInfoView({ lecturer: { portraitUrl, name, descUrl, desc } }: { lecturer: LecturerItem }) {
  return (
    <div class={css.card}>
      <div class={css.lecturer}>
        <UKCachedNetworkImage url={portraitUrl} class={css.portrait} />
        <div>
          <h3>{name}</h3>
          <SmallPicture url={descUrl} width={px(68)} height={px(18)} />
        </div>
      </div>
      {desc && <p class={css.description}>{desc}</p>}
    </div>
  );
}

export const jobPublishCompanyLecturer: ComponentKind<LecturerItem[]> = {
  read(widgetInfo) {
    // A name or a description is enough; a lecturer with only a portrait is dropped. If two are
    // sent and one has neither, a single card without the strip remains.
    const lecturers = (LecturerInfoEntity.fromJson(widgetInfo).lecturers ?? []).filter(
      ({ name, desc }) => name || desc,
    );
    // Null rather than an empty list when nobody is left.
    return lecturers.length > 0 ? lecturers : null;
  },
  view: LecturersView,
  frame: ({ entity: lecturers }) => ({ isWide: lecturers.length > 1 }),
};
