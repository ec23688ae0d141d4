import { type JsonMap, jsonToInt, jsonToMapWithStringKeyNullable } from "#json/json_safety";
import { hostModule, type NativeBridgeResponse, waitsForUser } from "./host_bridge_plugin";
import { modulePayload } from "./module_payload";

const location = hostModule("location");
const townIdKeys = ["actualTownId", "userManuallySelectTownId", "userIpTownType", "userIpTownId"];

/** The device's place, the region tree and the towns that the user chose. */
export const HostLocationPlugin = {
  /** Starts locating; the event "location_success" tells when a place is known. */
  startLocationAlways: () => location("startLocation"),

  /** Data: the tree of provinces, cities and districts. */
  getAllRegionInfo: () => location("getAllRegionInfo"),

  /** Data: the user's town ids, for `assembleParams`. */
  getTownIdParams: () => location("townIdParams"),

  /** Data: {POIName}, the name of the place that the user chose. */
  getUserPreferenceLocation: () => location("getUserPreferenceLocation"),

  /** Data: {routePlanStr, distance}, the way from the user to a place. */
  getNavigationInfo: (latitude: number, longitude: number) => location("getNavigationInfo", { longitude, latitude }),

  openLocationPermission: () => location("openLocationPermission", undefined, waitsForUser),

  /** Data: true when the app may use the location. */
  getIsOpenLocationPermission: () => location("isOpenLocationPermission"),

  /** Data: {longitude, latitude} as texts. */
  getUserLocation: () => location("getUserLocation"),

  /** The town ids alone, as request parameters. */
  async getCommonParams(): Promise<JsonMap> {
    return this.assembleParams({}, await this.getTownIdParams());
  },

  /** Adds the user's town ids to the parameters of a request, and keeps what later module requests carry. */
  assembleParams(params: JsonMap, answer: NativeBridgeResponse | null): JsonMap {
    const data = jsonToMapWithStringKeyNullable(answer?.data);
    if (!data) return params;
    for (const key of townIdKeys) {
      if (data[key] !== null && data[key] !== undefined) params[key] = jsonToInt(data[key]);
    }
    modulePayload.bigdataExtraInfo = data.bigdataExtraInfo ?? modulePayload.bigdataExtraInfo;
    modulePayload.abTest = data.abTest ?? modulePayload.abTest;
    return params;
  },
};
