import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import type { AppointmentDetail } from "#jobs/application_records";
import { LocationNotifier } from "#jobs/location_notifier";
import { UKBaseButton } from "#kit/button";
import { CustomIcon } from "#kit/icon";
import { du } from "#kit/screen_util";
import { useHostAction } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import css from "./sign_detail_interview.module.css";

interface Props {
  appointment: AppointmentDetail;
  jobTitle: string;
}

/** The interview's place. A tap shows the way on the map, once the app may know where the user is. */
export function SignDetailInterviewLocation({ appointment, jobTitle }: Props) {
  const page = usePageContext();
  const location = useNotifier(useOwned(() => new LocationNotifier(appointment)));
  const { isLocationAllowed } = location;
  const openMap = () =>
    void MrvPageRouter.open(page, "WORK_MAP_PAGE", {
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
        <Way location={location} />
      </div>
      {isLocationAllowed && <CustomIcon glyph={arrowGlyph} size={du(14)} color="#b0b5bf" />}
    </div>
  );
}

function Way({ location: { isLocationAllowed, isDistant, distance, routeText } }: { location: LocationNotifier }) {
  const page = usePageContext();
  const { run: askForLocation } = useHostAction(() => HostLocationPlugin.openLocationPermission(page));
  if (!isLocationAllowed) {
    return (
      <div class={css.permission}>
        开启定位，看看我们相距多远？
        <UKBaseButton class={css.allow} onTap={askForLocation}>
          开启定位
        </UKBaseButton>
      </div>
    );
  }
  return (
    <div class={css.route}>
      {distance && <span class={css.distance}>{distance}</span>}
      {!isDistant && <span class={css.steps}>{routeText}</span>}
    </div>
  );
}
