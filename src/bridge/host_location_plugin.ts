import {
  type JsonMap,
  jsonToInt,
  jsonToMapWithStringKey,
  jsonToMapWithStringKeyNullable,
  jsonToStringNullable,
} from "#json/json_safety";
import { record, text } from "#json/record";
import { reportError } from "#platform/errors";
import type { Opener } from "#platform/page_context";
import { hostModule, waitsForUser } from "./host_bridge_plugin";
import { modulePayload } from "./module_payload";

const location = hostModule("location");

/** The towns that the user is in and has chosen. */
const townIds = ["actualTownId", "userManuallySelectTownId", "userIpTownType", "userIpTownId"];

/** The way from the user to a place, in words; the distance where there are none. */
class NavigationInfo extends record({ routePlanStr: text, distance: text }) {}

export class UserLocation extends record({ longitude: text, latitude: text }) {}

/** The device's place, the region tree and the towns that the user chose. */
export const HostLocationPlugin = {
  /** Starts locating; the event "location_success" tells when a place is known. */
  startLocationAlways: () => location.run("startLocation"),

  /** The tree of provinces, cities and districts. */
  getAllRegionInfo: () => location.ask("getAllRegionInfo", jsonToMapWithStringKeyNullable),

  /** The name of the place that the user chose. */
  getUserPreferenceLocation: () =>
    location.ask("getUserPreferenceLocation", (data) =>
      jsonToStringNullable(jsonToMapWithStringKeyNullable(data)?.POIName),
    ),

  getNavigationInfo: (latitude: number, longitude: number) =>
    location.ask("getNavigationInfo", recordOf(NavigationInfo), { longitude, latitude }),

  openLocationPermission: (opener: Opener) => location.run("openLocationPermission", undefined, waitsForUser(opener)),

  /** Whether the app may use the location. */
  getIsOpenLocationPermission: async () =>
    (await location.ask("isOpenLocationPermission", (data) => data === true)) === true,

  getUserLocation: () => location.ask("getUserLocation", recordOf(UserLocation)),

  /**
   * Adds the user's town ids to the parameters of a request, and keeps what later module requests carry. A host that
   * doesn't know them costs nobody the request; one that knows some of them may answer with any code.
   */
  async assembleParams(params: JsonMap = {}): Promise<JsonMap> {
    const answer = await location.call("townIdParams").catch(reportError);
    const { bigdataExtraInfo, abTest, ...towns } = jsonToMapWithStringKey(answer?.data);
    for (const key of townIds) if ((towns[key] ?? null) !== null) params[key] = jsonToInt(towns[key]);
    modulePayload.bigdataExtraInfo = bigdataExtraInfo ?? modulePayload.bigdataExtraInfo;
    modulePayload.abTest = abTest ?? modulePayload.abTest;
    return params;
  },
};

/** A record of the host; null for data that is no object. */
function recordOf<T>(type: { new (): T; fromJson(json: unknown): unknown }): (data: unknown) => T | null {
  return (data) => (jsonToMapWithStringKeyNullable(data) ? (type.fromJson(data) as T) : null);
}
