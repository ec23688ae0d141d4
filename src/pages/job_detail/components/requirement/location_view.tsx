import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { LocationNotifier } from "#jobs/location_notifier";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { SmallPicture } from "#kit/small_picture";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useOwned, useProvided } from "#platform/provide";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import { JobTracker } from "../job_tracker";
import css from "./location_view.module.css";
import type { DynamicIconContentEntity, RequireAddressEntity } from "./requirement_entity";

const rowPositionId = "822516271455";
const permissionPositionId = "822516271454";

/** Where the work takes place and how to get there; a tap shows it on the map. */
export function JobDetailLocationView({ condition: { icon, name, address } }: { condition: DynamicIconContentEntity }) {
  return icon && name && address ? <Location icon={icon} address={address} /> : null;
}

function Location({ icon, address }: { icon: string; address: RequireAddressEntity }) {
  const page = usePageContext();
  const { globalDataBean } = useProvided(WorkDetailPageNotifier);
  const { lat: latitude, lon: longitude, distance, type: distanceType } = address;
  const location = useNotifier(useOwned(() => new LocationNotifier({ latitude, longitude, distance, distanceType })));

  const openMap = () => {
    if (!location.isLocationAllowed) return;
    void MrvPageRouter.open(page, "WORK_MAP_PAGE", {
      longitude: address.lon,
      latitude: address.lat,
      jobTitle: globalDataBean.title ?? "",
      destinationAddress: address.addressDetail,
      distance: address.distance,
    });
  };
  return (
    <JobTracker positionId={rowPositionId} onTap={openMap} class={css.location}>
      <SmallPicture url={icon} width={px(16)} height={px(16)} fit="fill" />
      <div class={css.texts}>
        <div class={css.address}>{address.addressDetail}</div>
        {location.isLocationAllowed ? <Way location={location} /> : <PermissionPrompt />}
      </div>
      <CustomIcon glyph={arrowGlyph} size={px(14)} class={css.arrow} />
    </JobTracker>
  );
}

function Way({ location: { isDistant, distance, routeText } }: { location: LocationNotifier }) {
  return (
    <div class={css.way}>
      {(distance || isDistant) && <span class={css.distance}>{distance}</span>}
      {!isDistant && <span class={css.route}>{routeText}</span>}
    </div>
  );
}

function PermissionPrompt() {
  const page = usePageContext();
  const openPermission = useOpening(() => HostLocationPlugin.openLocationPermission(page));
  const ask = (event: MouseEvent) => {
    event.stopPropagation(); // it isn't a tap on the row
    void openPermission();
  };
  return (
    <div class={css.way}>
      <span class={css.prompt}>开启定位，看看我们相距多远？</span>
      <JobTracker positionId={permissionPositionId}>
        <button type="button" class={css.permission} onClick={ask}>
          开启定位
        </button>
      </JobTracker>
    </div>
  );
}
