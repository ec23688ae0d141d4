/*
 * Gathers parts of the resume on one page: photo grids, the tile that adds a photo, questions
 * answered by tags, and the comparison with the cloud resume. Two notifiers hold 2 and 9 photos;
 * both grids share one picker, which gives what is picked to the notifier with 2. The notifiers
 * and the picker are bound to the page's context and are made through useOwned.
 */
import { useState } from "preact/hooks";
import { usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { showSyncResumeConfirmDialog } from "#profile/cloud_resume/sync_resume_confirm_dialog";
import { AddPicture } from "#profile/pictures/add_picture";
import { PictureGrid } from "#profile/pictures/picture_grid";
import { PicturePicker } from "#profile/pictures/picture_picker";
import { PictureSelectNotifier } from "#profile/pictures/picture_select_notifier";
import { DiffResumeEntity, UserImagesBean } from "#profile/records";
import { MinePreferenceAlertTagContentView } from "#profile/tags/mine_preference_alert_tag_content_view";
import { MinePreferenceAlertTagViewModel } from "#profile/tags/mine_preference_alert_tag_view_model";
import { cloudDifferences } from "../server/api/resume_data";
import { DemoPage, OpenRow, Samples } from "./demo_page";
import css from "./demo_page.module.css";

function photos(count: number): UserImagesBean[] {
  // The index is both the id and the file name: photos(2) gives the ids 0 and 1 with 0.webp and
  // 1.webp.
  return Array.from({ length: count }, (_, index) =>
    UserImagesBean.fromJson({ userImageId: index, imageMax: `/api/gallery/pictures/people/${index}.webp` }),
  );
}

function groupOf(values: Partial<MinePreferenceAlertTagViewModel>, titles: string[]): MinePreferenceAlertTagViewModel {
  const tags = titles.map((title) => ({ title, answerId: "", selected: false, custom: false }));
  // The tags come after the spread, so those made from the titles win over any in `values`.
  return new MinePreferenceAlertTagViewModel({ ...values, tags });
}

/**
 * A function and not a constant, so each opening of the page gets groups of its own and no
 * selection is left over from an earlier one.
 */
const makeGroups = () => [
  groupOf({ title: "想做什么，最多两种", kind: "job", maxCount: 2 }, [
    "餐饮",
    "展会",
    "家教",
    "新媒体运营与短视频剪辑",
  ]),
  groupOf({ title: "什么时候有空", type: "2" }, ["工作日", "周末"]),
  groupOf({ title: "有没有健康证", type: "1" }, ["有", "没有"]),
];

/** What pages share of the resume: its photos, the questions about the wanted job, the cloud resume. */
export function ResumeDemo() {
  const page = usePageContext();
  // Passed without being called: useState then calls it for the first render only, and the groups
  // keep their state through later ones.
  const [groups] = useState(makeGroups);
  const some = useOwned(() => new PictureSelectNotifier(null, photos(2), page));
  const all = useOwned(() => new PictureSelectNotifier(null, photos(9), page));
  // The callback adds to `some`, which therefore has to exist first. The picker is initialised
  // before it is handed out, so the grids get it ready for use.
  const picker = useOwned(() => {
    const created = new PicturePicker(page, (picked) => some.addPicture(picked));
    created.init();
    return created;
  });
  const compare = () => {
    // The entities are built at each tap, so every dialog gets a new list.
    const seSameDiffList = cloudDifferences.map((difference) => DiffResumeEntity.fromJson(difference));
    return showSyncResumeConfirmDialog({ seSameDiffList, onChanged: () => {} }, page);
  };
  return (
    <DemoPage title="Parts of the resume">
      <Samples title="Photos: some, and as many as there may be">
        <PictureGrid notifier={some} picker={picker} caption="最多9张" />
        <PictureGrid notifier={all} picker={picker} canBeAvatar />
      </Samples>
      <Samples title="The tile that adds one, without words">
        <AddPicture positionId="" onTap={() => {}} class={css.tile} />
      </Samples>
      <Samples title="Questions that tags answer">
        {groups.map((group) => (
          <MinePreferenceAlertTagContentView key={group.title} group={group} />
        ))}
      </Samples>
      <Samples title="Cloud resume">
        <OpenRow title="What differs from the resume" onTap={compare} />
      </Samples>
    </DemoPage>
  );
}
