import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { NotificationCenter } from "#bridge/notification_center";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";

/** Where the user is to go, and how far the server says that it is. */
interface Place {
  latitude: number | null;
  longitude: number | null;
  distance: string | null;
  distanceType: number | null;
}

/** A place so far away that no route leads there: the server's distance is all there is to tell. */
const distantPlace = 3;

/** The way from the user to a place, as far as the user lets the app know where that begins. */
export class LocationNotifier extends UKSafeChangeNotifier {
  isLocationAllowed = true;
  distance: string;
  routeText = "正在搜索路线中...";

  constructor(private readonly place: Place) {
    super();
    this.distance = place.distance ?? "";
  }

  get isDistant(): boolean {
    return this.place.distanceType === distantPlace;
  }

  async afterFirstLook(): Promise<void> {
    if (this.isDistant) return;
    // The user may allow it later, or the host may first have to find out where the user is.
    this.addRemover(NotificationCenter.addEventListener("location_success", () => this.#searchRoute()));
    const isLatest = this.beginLoad();
    // A host that can't tell counts as one that may not.
    const isAllowed = await HostLocationPlugin.getIsOpenLocationPermission().catch(reportError);
    if (!isLatest()) return; // a location has come meanwhile
    if (isAllowed) return this.#searchRoute();
    this.isLocationAllowed = false;
    this.safetyNotifyListeners();
  }

  async #searchRoute(): Promise<void> {
    const isLatest = this.beginLoad();
    this.isLocationAllowed = true;
    this.safetyNotifyListeners();
    const { latitude, longitude } = this.place;
    const isKnown = latitude !== null && longitude !== null;
    const route = isKnown ? await HostLocationPlugin.getNavigationInfo(latitude, longitude).catch(reportError) : null;
    if (!isLatest()) return;
    this.routeText = route?.routePlanStr ?? "";
    if (route && !this.routeText) this.distance = route.distance;
    this.safetyNotifyListeners();
  }
}
