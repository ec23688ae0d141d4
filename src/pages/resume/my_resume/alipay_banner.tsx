import { AssetImage } from "#kit/asset_image";
import { useOpening } from "#kit/single_action";
import { useProvided } from "#platform/provide";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./alipay_banner.module.css";
import { MyResumeProvider } from "./my_resume_provider";

interface Props {
  title: string;
  icon?: string;
  /** Tells the host from where the authorisation starts. */
  scene: number;
}

/** Offers to fill the resume from the user's Alipay cloud resume. */
export function AlipayBanner({ title, icon = "", scene }: Props) {
  const { cloudResume } = useProvided(MyResumeProvider);
  const event = { positionId: "822316180000", remark: JSON.stringify({ cloudResumeScene: scene }) };
  const start = useOpening(() => cloudResume.startAuthorize(scene));
  return (
    <section class={css.banner}>
      <div>
        <h2>支付宝一键完善简历</h2>
        <p>打开支付宝，10秒完成授权</p>
      </div>
      <TrackedButton event={event} onTap={start} class={css.button}>
        <AssetImage name={icon} />
        {title}
      </TrackedButton>
    </section>
  );
}
