import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?url";
import type { AppointmentDetail } from "#jobs/application_records";
import { UKBaseButton } from "#kit/button";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import { useOwned } from "#platform/provide";
import { InterviewRoute } from "./interview_route";
import css from "./sign_detail_interview.module.css";

interface Props {
  appointment: AppointmentDetail;
  jobTitle: string;
}

/** The interview's place. A tap shows the way on the map, once the app may know where the user is. */
export function SignDetailInterviewLocation({ appointment, jobTitle }: Props) {
  const route = useOwned(() => new InterviewRoute(appointment));
  const { isLocationAllowed } = useNotifier(route);
  const openMap = () =>
    void MrvPageRouter.open("WORK_MAP_PAGE", {
      longitude: appointment.longitude ?? 0,
      latitude: appointment.latitude ?? 0,
      jobTitle,
      destinationAddress: appointment.address,
      distance: appointment.distance ?? "",
    });
  return (
    <div class={css.place} onClick={isLocationAllowed ? openMap : undefined} data-tap={isLocationAllowed || undefined}>
      <span class={css.label}>面试地点</span>
      <div class={css.way}>
        {appointment.address}
        <Way route={route} />
      </div>
      {isLocationAllowed && <CustomIcon glyph={arrowGlyph} size={du(14)} color="#b0b5bf" />}
    </div>
  );
}

function Way({ route: { isLocationAllowed, isFarAway, distance, route } }: { route: InterviewRoute }) {
  if (!isLocationAllowed) {
    return (
      <div class={css.permission}>
        开启定位，看看我们相距多远？
        <UKBaseButton class={css.allow} onTap={() => HostLocationPlugin.openLocationPermission()}>
          开启定位
        </UKBaseButton>
      </div>
    );
  }
  return (
    <div class={css.route}>
      {distance && <span class={css.distance}>{distance}</span>}
      {!isFarAway && <span class={css.steps}>{route}</span>}
    </div>
  );
}
