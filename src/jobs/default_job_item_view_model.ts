import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { JsonMap } from "#json/json_safety";
import { assetUrl } from "#kit/asset_image";
import { du } from "#kit/screen_util";
import type { PageContext } from "#platform/page_context";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import type { TrackerEventOptions } from "#tracking/tracker_event";
import { type CardLabels, labelsOf } from "./job_labels";
import type { JobEntity } from "./job_records";
import type { LabelRecommend } from "./label_records";

const rankingPositionId = "830900000000";
/** The `jobLineType` of jobs that get no line above their title. */
const plainLineType = 2;

/** The look of an introduction, by the job's `listStyle`. */
const introductions: Record<number, { color: string; icon: string }> = {
  2: { color: "#fff2e5", icon: "images/partJob/job_introduction_icon.png" },
  3: { color: "#e5fcff", icon: "images/partJob/job_class_icon.png" },
};

const personalPublisher = { icon: "images/partJob/publish_personal_icon.png", color: "#ff8000" };
const companyPublisher = { icon: "images/partJob/publish_company_icon.png", color: "#1277ff" };

/** What the job card shows of a job. The page that makes it may change any of it before the card is drawn. */
export class DefaultJobItemViewModel {
  /** Room around the card and inside it, as CSS writes it. */
  margin = du(8, 8, 0);
  padding = "0";
  /** Fills the card in place of white. */
  gradient: string | null = null;
  /** Reports when the user sees the card and taps it. */
  trackerEvent: TrackerEventOptions | null = null;
  onTap: (page: PageContext) => void;

  /** The line above the title, and a tint behind it. */
  showDescription = false;
  showDescriptionBg = false;
  descriptionBgColor: string | null = null;
  descriptionText = "";
  descriptionIcon = "";
  onDescriptionTap: ((page: PageContext) => void) | null = null;

  title: string;
  salary: string;
  addressText: string;
  labels: CardLabels;
  showLabels: boolean;

  isVirtualJob: boolean;
  showPublisher: boolean;
  publisherName: string;
  publisherLogo: string;
  publisherIconColor: string;
  publisherIdentifyIcon: string;

  /** Without the button its place stays free. */
  showButton = true;
  buttonSize = { width: 82, height: 28 };

  /** With a position id the card is tracked; further options complete its event. */
  constructor(
    readonly jobEntity: JobEntity,
    tracking: TrackerEventOptions = {},
  ) {
    const job = jobEntity;
    if (tracking.positionId) {
      this.trackerEvent = { source: true, moduleData: job, listTag: 1, ...tracking };
    }
    this.onTap = (page) => void MrvPageRouter.open(page, "USER_PART_JOB_DETAIL_PAGE", { partJobId: job.partJobId });
    this.title = job.title ?? "";
    this.salary = job.salaryRange ?? "";
    this.addressText = job.dynamicAddr ?? "";
    this.labels = labelsOf(job);
    this.showLabels = this.labels.special !== null || this.labels.chips.length > 0;

    const publisher = job.isPersonal ? personalPublisher : companyPublisher;
    this.isVirtualJob = job.isVirtual;
    this.publisherName = (!job.isPersonal && job.brandName) || job.companyName || "";
    this.showPublisher = this.publisherName !== "";
    this.publisherLogo = job.companyLogo ?? "";
    this.publisherIconColor = publisher.color;
    this.publisherIdentifyIcon = assetUrl(publisher.icon);
    if (job.jobLineType !== plainLineType) this.#describe(job);
  }

  #describe({ listStyle, newJobIntroduction, labelRecommendNewList }: JobEntity): void {
    const introduction = introductions[listStyle ?? 0];
    const ranking = labelRecommendNewList?.rankingLabels?.[0];
    if (introduction && newJobIntroduction) {
      this.descriptionText = newJobIntroduction;
      this.descriptionBgColor = introduction.color;
      this.descriptionIcon = assetUrl(introduction.icon);
    } else if (ranking) {
      this.descriptionText = ranking.rankText;
      this.descriptionBgColor = ranking.parsedBackgroundColor;
      this.descriptionIcon = ranking.icon ?? "";
      this.onDescriptionTap = (page) => this.#openRanking(ranking, page);
    }
    this.showDescription = this.descriptionText !== "";
    this.showDescriptionBg = this.showDescription;
  }

  #openRanking({ tagType, jumpKey, param }: LabelRecommend, page: PageContext): void {
    const remark: JsonMap = { rankOne: String(tagType), rankClick: "1" };
    HostTrackerPlugin.addClick({
      positionId: rankingPositionId,
      moduleData: this.trackerEvent?.moduleData,
      remark: JSON.stringify(remark),
    });
    void MrvPageRouter.openByUniversalJump(page, { jumpKey, param, jumpParam: null });
  }
}
