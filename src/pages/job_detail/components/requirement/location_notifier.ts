import { HostLocationPlugin, type NavigationInfo } from "#bridge/host_location_plugin";
import { NotificationCenter } from "#bridge/notification_center";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";
import type { RequireAddressEntity } from "./requirement_entity";

/** A place so far away that no route leads there: the server's distance is all there is to tell. */
const distantPlace = 3;

/** The way from the user to the place of work, as far as the user lets the app know where that begins. */
export class LocationNotifier extends UKSafeChangeNotifier {
  isLocationAllowed = true;
  distance: string;
  routeText = "正在搜索路线中...";

  constructor(readonly address: RequireAddressEntity) {
    super();
    this.distance = address.distance ?? "";
  }

  get isDistant(): boolean {
    return this.address.type === distantPlace;
  }

  async init(): Promise<void> {
    if (this.isDistant) return;
    if (await isLocationAllowed()) return this.#searchRoute();
    this.isLocationAllowed = false;
    this.addRemover(
      NotificationCenter.addEventListener("location_success", () => {
        this.isLocationAllowed = true;
        this.safetyNotifyListeners();
        void this.#searchRoute();
      }),
    );
    this.safetyNotifyListeners();
  }

  async #searchRoute(): Promise<void> {
    const isLatest = this.beginLoad();
    const route = await loadRoute(this.address);
    if (!isLatest()) return;
    this.routeText = route?.routePlanStr ?? "";
    if (route && !this.routeText) this.distance = route.distance;
    this.safetyNotifyListeners();
  }
}

/** A host that can't tell counts as one that may not. */
async function isLocationAllowed(): Promise<boolean> {
  try {
    return await HostLocationPlugin.getIsOpenLocationPermission();
  } catch (error) {
    reportError(error);
    return false;
  }
}

async function loadRoute({ lat, lon }: RequireAddressEntity): Promise<NavigationInfo | null> {
  try {
    return await HostLocationPlugin.getNavigationInfo(lat ?? 0, lon ?? 0);
  } catch (error) {
    reportError(error);
    return null;
  }
}
