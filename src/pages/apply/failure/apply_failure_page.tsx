import cheerGlyph from "#images/iconfont/58885_cheer.svg?raw";
import failedGlyph from "#images/iconfont/58924_close_circle_filled.svg?raw";
import { CustomIcon } from "#kit/icon";
import { readPageArguments } from "#kit/page/page_arguments";
import { du } from "#kit/screen_util";
import { ApplyResultRecommendTitle1, ApplyResultRecommendTitle2 } from "../recommend_titles";
import { ResultHeading } from "../result_heading";
import { ResultHead } from "../result_list_provider";
import css from "./apply_failure_page.module.css";
import { FailurePage } from "./failure_page";
import { FailureArguments } from "./records";

/** An ordinary application was refused. */
export function ApplyFailurePage() {
  return <FailurePage createHead={(page) => new ApplyFailureHead(readPageArguments(FailureArguments, page))} />;
}

const online = 1;
const nearby = 2;

/** The host has told everything. */
class ApplyFailureHead extends ResultHead {
  constructor(private readonly failure: FailureArguments) {
    super();
  }

  override async load(): Promise<void> {}

  protected override createChildWidget() {
    const { jobLineType, failureMsg } = this.failure;
    const reason = `失败原因：${failureMsg}`;
    if (jobLineType !== online && jobLineType !== nearby) return <ClassicHeading reason={reason} />;
    return (
      <>
        <ResultHeading title="报名未成功" line={reason} isLarge />
        {jobLineType === nearby && <ApplyResultRecommendTitle2 />}
      </>
    );
  }
}

function ClassicHeading({ reason }: { reason: string }) {
  return (
    <>
      <section class={css.card}>
        <h1>
          <CustomIcon glyph={failedGlyph} size={du(20)} color="var(--text-faint)" />
          报名未成功
        </h1>
        <p class={css.reason}>{reason}</p>
        <h1>
          <CustomIcon glyph={cheerGlyph} size={du(20)} />
          别灰心，总有职位适合你~
        </h1>
        <p>以下为适合您的职位</p>
      </section>
      <ApplyResultRecommendTitle1 text="推荐兼职" />
    </>
  );
}
