import { type JsonMap, jsonToMapWithStringKeyNullable, jsonToStringNullable } from "#json/json_safety";
import { any, intOrNull, record, text } from "#json/record";
import { reportError } from "#platform/errors";
import { hostModule, waitsForUser } from "./host_bridge_plugin";
import { modulePayload } from "./module_payload";

const location = hostModule("location");

/** The towns that the user is in and has chosen, with what the host knows for the server's recommendations. */
class TownIds extends record({
  actualTownId: intOrNull,
  userManuallySelectTownId: intOrNull,
  userIpTownType: intOrNull,
  userIpTownId: intOrNull,
  bigdataExtraInfo: any,
  abTest: any,
}) {}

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

  openLocationPermission: () => location.run("openLocationPermission", undefined, waitsForUser),

  /** Whether the app may use the location. */
  getIsOpenLocationPermission: async () =>
    (await location.ask("isOpenLocationPermission", (data) => data === true)) === true,

  getUserLocation: () => location.ask("getUserLocation", recordOf(UserLocation)),

  /**
   * Adds the user's town ids to the parameters of a request, and keeps what later module requests carry. A host that
   * doesn't know them costs nobody the request.
   */
  async assembleParams(params: JsonMap = {}): Promise<JsonMap> {
    const towns = await location.ask("townIdParams", recordOf(TownIds)).catch((error) => {
      reportError(error);
      return null;
    });
    if (!towns) return params;
    const { bigdataExtraInfo, abTest, ...ids } = towns.toJson();
    for (const [key, id] of Object.entries(ids)) if (id !== null) params[key] = id;
    modulePayload.bigdataExtraInfo = bigdataExtraInfo ?? modulePayload.bigdataExtraInfo;
    modulePayload.abTest = abTest ?? modulePayload.abTest;
    return params;
  },
};

/** A record of the host; null for data that is no object. */
function recordOf<T>(type: { new (): T; fromJson(json: unknown): unknown }): (data: unknown) => T | null {
  return (data) => (jsonToMapWithStringKeyNullable(data) ? (type.fromJson(data) as T) : null);
}
