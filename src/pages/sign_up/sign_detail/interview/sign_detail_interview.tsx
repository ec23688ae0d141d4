import { UKCachedNetworkImage } from "#kit/cached_image";
import { DateTransformationTool } from "#kit/date_transformation_tool";
import { useSingleAction } from "#kit/single_action";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { SignDetailViewModel } from "../sign_detail_view_model";
import { cancelInterview } from "./interview_actions";
import css from "./sign_detail_interview.module.css";
import { SignDetailInterviewLocation } from "./sign_detail_interview_location";

/** When and where the employer awaits the user. */
export function SignDetailInterview() {
  const viewModel = useProvided(SignDetailViewModel);
  const { run: cancel } = useSingleAction(() => cancelInterview(viewModel));
  const { partJobId, appointment, bizShowConfig, partJob } = viewModel.signUp;
  const { startTimestamp, endTimestamp } = appointment ?? {};
  const material = bizShowConfig?.bizData?.signInProcessMaterial;
  return (
    <section class={css.card}>
      <header class={css.heading}>
        <h2>待线下面试</h2>
        <TrackerContainer
          event={{ positionId: "MRV101517020000", distinctFields: { partJobId: String(partJobId ?? "") } }}
          onTap={cancel}
          class={css.cancel}
        >
          取消面试
        </TrackerContainer>
      </header>
      {Boolean(startTimestamp) && (
        <div class={css.time}>
          <span class={css.label}>面试时间</span>
          {[startTimestamp, endTimestamp]
            .flatMap((time) => (time ? DateTransformationTool.formatTimestamp(time) : []))
            .join(" - ")}
        </div>
      )}
      {appointment?.address && (
        <SignDetailInterviewLocation
          key={[appointment.address, appointment.latitude, appointment.longitude].join()} // it may be moved
          appointment={appointment}
          jobTitle={partJob?.title ?? ""}
        />
      )}
      {material && <UKCachedNetworkImage url={material} class={css.material} />}
    </section>
  );
}
