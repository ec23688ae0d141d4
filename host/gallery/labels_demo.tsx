/*
 * Shows the labels of jobs in their newer and older forms, and then the single row that combines a
 * special label with plain chips. All samples are built once when the module loads, and the
 * sections render the same objects under different settings, so differences between sections come
 * from the props alone.
 */
import { JobLabelRow } from "#jobs/job_labels";
import { chipLabelType, LabelsBean, LabelsV2Entity, specialLabelType } from "#jobs/label_records";
import { LabelView, LabelViewV2 } from "#jobs/label_view";
import { px } from "#kit/screen_util";
import { DemoPage, Samples } from "./demo_page";

const longName = "有一个名字特别长而且怎么也放不下一行的职位标签，例如这一个标签";
/**
 * Spread into a label's data to give it somewhere to lead; the labels without it have neither
 * field.
 */
const jump = { jumpKey: "USER_STATIC_PAGE", param: [] };
const specialInfo = {
  specialIcon: "/api/gallery/pictures/icons/1.webp",
  outlineColor: "#ffddbb",
  baseColor: "#fff7ef",
};

/**
 * Shared by the newer samples and by two of the one-line rows, so a change here shows in all of
 * them.
 */
const special = LabelsV2Entity.fromJson({ type: specialLabelType, labelName: "高薪急招", specialInfo });
/**
 * Special labels and chips each come without and with a jump, followed by a chip whose name is too
 * long for a line.
 */
const newer = [
  special,
  LabelsV2Entity.fromJson({ type: specialLabelType, labelName: "热推榜第 3 名", specialInfo, ...jump }),
  LabelsV2Entity.fromJson({ type: chipLabelType, labelName: "日结" }),
  LabelsV2Entity.fromJson({ type: chipLabelType, labelName: "名企直招", ...jump }),
  LabelsV2Entity.fromJson({ type: chipLabelType, labelName: longName }),
];
const older = [
  new LabelsBean({ labelName: "日结" }),
  new LabelsBean({ labelName: "名企直招", ...jump }),
  new LabelsBean({ labelName: longName }),
];
const colors = { background: "#e5fcf4", borderColor: "#e5fcf4", color: "#00a870" };
/**
 * Plain strings, unlike the label objects above, since the one-line row takes its chips as texts.
 */
const chips = ["日结", "包工作餐", "可做周末", "无需经验", "提供住宿"];

const inRows = { display: "flex", flexWrap: "wrap", gap: "6px 4px" };

/** The labels of jobs, plain and special, with and without a way on. */
export function LabelsDemo() {
  // Indexes are good enough as keys because these arrays keep their order and length.
  return (
    <DemoPage title="Labels of jobs">
      <Samples title="Newer form">
        <div style={inRows}>
          {newer.map((label, index) => (
            <LabelViewV2 key={index} label={label} />
          ))}
        </div>
      </Samples>
      <Samples title="Newer form, smaller, leading nowhere">
        <div style={inRows}>
          {newer.map((label, index) => (
            <LabelViewV2 key={index} label={label} isCanJump={false} textSize={px(10)} />
          ))}
        </div>
      </Samples>
      <Samples title="Older form, without colours and with its own">
        {[undefined, colors].map((own, row) => (
          <div key={row} style={inRows}>
            {older.map((label, index) => (
              <LabelView key={index} label={label} colors={own} />
            ))}
          </div>
        ))}
      </Samples>
      <Samples title="One line: with a special label, with one on a picture, without">
        <JobLabelRow labels={{ special, isOnPicture: false, chips }} spacing={6} />
        <JobLabelRow labels={{ special, isOnPicture: true, chips }} spacing={6} />
        <JobLabelRow labels={{ special: null, isOnPicture: false, chips }} spacing={6} />
      </Samples>
    </DemoPage>
  );
}
