import { useMemo } from "preact/hooks";
import { AssetImage } from "../../../kit/asset_image";
import { useSingleAction } from "../../../kit/single_action";
import { useProvided } from "../../../platform/provide";
import { TrackerContainer } from "../../../tracking/tracker_container";
import { TrackerEvent } from "../../../tracking/tracker_event";
import css from "./alipay_banner.module.css";
import { MyResumeProvider } from "./my_resume_provider";

/** So long the Alipay app may need to cover the page; a tap in this time is a double tap. */
const openingTime = 1000;

interface Props {
  title: string;
  icon?: string;
  /** Tells the host from where the authorisation starts. */
  scene: number;
}

/** Offers to fill the resume from the user's Alipay cloud resume. */
export function AlipayBanner({ title, icon = "", scene }: Props) {
  const { cloudResume } = useProvided(MyResumeProvider);
  const event = useMemo(
    () => new TrackerEvent({ positionId: "822316180000", remark: JSON.stringify({ cloudResumeScene: scene }) }),
    [scene],
  );
  const { run } = useSingleAction(async () => {
    await cloudResume.startAuthorize(scene);
    await new Promise((resolve) => setTimeout(resolve, openingTime));
  });
  return (
    <section class={css.banner}>
      <div>
        <h2>支付宝一键完善简历</h2>
        <p>打开支付宝，10秒完成授权</p>
      </div>
      <TrackerContainer event={event} onTap={run}>
        <button type="button" class={css.button}>
          <AssetImage name={icon} />
          {title}
        </button>
      </TrackerContainer>
    </section>
  );
}
