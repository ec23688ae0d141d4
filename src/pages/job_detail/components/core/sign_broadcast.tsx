import { useEffect } from "preact/hooks";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { Carousel } from "#kit/carousel";
import { useNotifier } from "#platform/change_notifier";
import { useProvided } from "#platform/provide";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import css from "./sign_broadcast.module.css";

const turnInterval = 3000;

/** Lines about who looks at the job and who has just signed up, one after the other. */
export function SignBroadcast() {
  const job = useProvided(WorkDetailPageNotifier);
  const lines = useNotifier(job, ({ broadcast }) => broadcast);
  const isInView = useNotifier(job, (state) => state.isInView);
  useEffect(() => {
    if (isInView) void job.getDetailBroadcast();
  }, [isInView]);

  if (!lines?.length) return null;
  return (
    <Carousel axis="y" autoplayDelay={turnInterval} turningTime={300} class={css.lines}>
      {lines.map(({ logo, name }, index) => (
        <div key={index} class={css.line}>
          {logo ? (
            <UKCachedNetworkImage url={logo} class={css.face} />
          ) : (
            <AssetImage name="images/resume_default_head.png" class={css.face} />
          )}
          <span class={css.text}>{name}</span>
        </div>
      ))}
    </Carousel>
  );
}
