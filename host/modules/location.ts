import { ask } from "../cards";
import { sampleUser } from "../sample_user";
import { distanceTo, wayTo } from "../way";
import type { Method } from "./answer";
import { regions } from "./regions";

let isPermitted = true;

export const location: Record<string, Method> = {
  townIdParams: () => ({
    actualTownId: sampleUser.town.id,
    userManuallySelectTownId: sampleUser.town.id,
    userIpTownType: 1,
    userIpTownId: sampleUser.town.id,
    bigdataExtraInfo: "sample",
    abTest: { jobSquare: "B" },
  }),
  getUserLocation: () => sampleUser.location,
  getUserPreferenceLocation: () => ({ POIName: "西湖文化广场" }),
  getNavigationInfo: ({ latitude, longitude }: { latitude: number; longitude: number }) => ({
    routePlanStr: wayTo(latitude, longitude),
    distance: distanceTo(latitude, longitude),
  }),
  getAllRegionInfo: () => regions,
  isOpenLocationPermission: () => isPermitted,
  startLocation: (_params, host) => {
    if (isPermitted) setTimeout(() => host.post("location_success"), 300);
  },
  openLocationPermission: async (_params, host) => {
    isPermitted = (await ask("Location permission", "", ["Allow", "Deny"])) === "Allow";
    if (isPermitted) void host.post("location_success");
  },
};
