/*
 * Shows job cards in many variants, board rows, form tags, banners and a wrap limited in lines.
 * Cards start from a sample job, have some fields replaced and pass through a view model to the
 * view. Two further cards change the view model itself, for what is set there and not in the job's
 * data. Board rows and banners get their data from small builders instead.
 */
import { CommonJobBannerItemView } from "#jobs/common_job_banner_item";
import { CommonJobItemView } from "#jobs/common_job_item_view";
import { JobSquareBannerEntity } from "#jobs/component_records";
import { DefaultJobItemViewModel } from "#jobs/default_job_item_view_model";
import { JobTagFormList } from "#jobs/label_records";
import { PartJobCommonItem } from "#jobs/part_job_common_item";
import { PartJobFormTag } from "#jobs/part_job_tag";
import { MaxLineWrap } from "#kit/max_line_wrap";
import { du } from "#kit/screen_util";
import { DemoPage, Samples } from "./demo_page";
import { boardJob, jobEntity } from "./sample_jobs";

const longTitle = "国际动漫节现场引导员（含培训，提供工作服和午餐，可开实习证明）";
/**
 * Goes with the variant whose labelInfoList is null, so that its labels come in through
 * specialLabel and labelList.
 */
const oldSpecialLabel = { type: 5, labelName: "高薪急招", specialIcon: null, specialInfo: null };

/** Jobs that differ in what the card shows of them. */
const variants: Record<string, object> = {
  "Ranking, personal publisher": jobEntity(1078).toJson(),
  Introduction: { listStyle: 2, newJobIntroduction: "店里都是学生，老板人很好，下班还有免费饮品" },
  "Class, long texts": {
    listStyle: 3,
    newJobIntroduction: "先培训后上岗，七天学会剪辑，作品可以写进简历，还能拿到合作机构的结业证书",
    title: longTitle,
    salaryRange: "4000-6000元/月",
    companyName: "浙江木棉会展服务有限公司杭州第一分公司",
    brandName: "",
    dynamicAddr: "12.8km 萧山区·国际博览中心地铁站 C 口出站后步行五分钟",
  },
  "Virtual job": { specialJobType: 1 },
  "Older special label": {
    labelInfoList: null,
    specialLabel: oldSpecialLabel,
    labelList: { descLabels: [{ labelName: "日结" }] },
  },
  "Without labels and logo": { labelInfoList: [], companyLogo: null, dynamicAddr: "" },
  "Without a known publisher": { companyType: null, companyName: null, brandName: null },
};

/**
 * Makes a new view model on each call, so a change made for one card can't show up in another. The
 * change works in place and its return value is ignored, which is why a bare assignment will do as
 * the callback.
 */
function changedCard(change: (card: DefaultJobItemViewModel) => void): DefaultJobItemViewModel {
  const card = new DefaultJobItemViewModel(jobEntity(1002));
  change(card);
  return card;
}

const style = {
  color: "#ff8000",
  background: "#fff7ef",
  borderColor: "#ffddbb",
  icon: "/api/gallery/pictures/icons/1.webp",
};
/**
 * The style is handed over as a JSON string and not as an object. The position in the array serves
 * as labelId, from 0 to 2.
 */
const boardLabels = ["名企直招", "有一个名字特别长而且怎么也放不下的职位标签", "日结"].map((labelName, labelId) => ({
  labelId,
  labelName,
  labelStyle: JSON.stringify(style),
}));

/**
 * One number picks the picture and also becomes the id and, as a string, the param. It can be
 * passed straight to map because it ignores the extra arguments map supplies.
 */
function banner(number: number): JobSquareBannerEntity {
  return new JobSquareBannerEntity({
    groupResourceId: number,
    image: `/api/gallery/pictures/posters/${number}.webp`,
    jumpKey: "USER_STATIC_PAGE",
    param: String(number),
  });
}

/**
 * The widths also serve as keys, so they must differ from each other. They add up to 670 px before
 * spacing, and wide items stand among narrow ones so that the lines fill unevenly.
 */
const widths = [80, 190, 50, 70, 240, 40];

/** Job cards, tags, banners and the wrap that their labels stand in. */
export function JobsDemo() {
  // A variant's position decides its base job: the third one builds on 1003, and inserting one
  // shifts those after it. The null for specialJobType comes before the spread, so "Virtual job"
  // can still set it to 1; the other way round, the null would wipe that out.
  return (
    <DemoPage title="Job cards, tags, banners">
      <div style={{ margin: "0 -12px" }}>
        {Object.entries(variants).map(([name, changes], index) => (
          <CommonJobItemView
            key={name}
            viewModel={new DefaultJobItemViewModel(jobEntity(1001 + index, { specialJobType: null, ...changes }))}
          />
        ))}
        <CommonJobItemView viewModel={changedCard((card) => (card.showButton = false))} />
        <CommonJobItemView
          viewModel={changedCard((card) => {
            // Both values are set before the view receives the model, so its first render already
            // has them.
            card.padding = du(21, 0, 0);
            card.gradient = "linear-gradient(#ffeedd80, white 30%)";
          })}
        />
      </div>
      <Samples title="Rows of a board">
        <PartJobCommonItem job={boardJob(1003)} showCompany={false} trailing="1280人浏览过" />
        <PartJobCommonItem job={boardJob(1006, { labels: boardLabels, title: longTitle })} showCompany />
        <PartJobCommonItem job={boardJob(1009, { salary: "面议" })} showCompany={false} />
      </Samples>
      <Samples title="Tags of a job's form">
        <div style={{ display: "flex", gap: "4px" }}>
          {[1, 2].map((colourType) => (
            <PartJobFormTag key={colourType} tag={new JobTagFormList({ value: "可做周末", colourType })} />
          ))}
        </div>
      </Samples>
      <div style={{ display: "grid", gridTemplateColumns: "1fr 1fr", height: "240px", margin: "12px -12px 0" }}>
        <CommonJobBannerItemView banners={[0, 1, 2].map(banner)} position={0} />
        <CommonJobBannerItemView banners={[banner(3)]} position={1} />
      </div>
      {[1, 2].map((maxLine) => (
        <Samples key={maxLine} title={`Wrap, ${maxLine} lines`}>
          <MaxLineWrap spacing={du(4)} runSpacing={du(4)} maxLine={maxLine}>
            {widths.map((width) => (
              <span key={width} style={{ width: `${width}px`, background: "#e5fcf4", textAlign: "center" }}>
                {width}
              </span>
            ))}
          </MaxLineWrap>
        </Samples>
      ))}
    </DemoPage>
  );
}
