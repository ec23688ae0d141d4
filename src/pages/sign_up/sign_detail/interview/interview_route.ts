import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { NotificationCenter } from "#bridge/notification_center";
import type { AppointmentDetail } from "#jobs/application_records";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import { reportError } from "#platform/errors";

/** The `distanceType` of places so far away that no way is searched. */
const farAway = 3;

/** How far the interview's place is, and how to get there; both as the host tells it. */
export class InterviewRoute extends UKSafeChangeNotifier {
  isLocationAllowed = true;
  distance: string;
  route = "正在搜索路线中...";
  readonly isFarAway: boolean;

  constructor(private readonly appointment: AppointmentDetail) {
    super();
    this.distance = appointment.distance ?? "";
    this.isFarAway = appointment.distanceType === farAway;
    if (this.isFarAway) return;
    this.addRemover(NotificationCenter.addEventListener("location_success", () => this.#search()));
    HostLocationPlugin.getIsOpenLocationPermission()
      .catch((error) => {
        reportError(error);
        return false;
      })
      .then((isAllowed) => (isAllowed ? this.#search() : this.#show({ isLocationAllowed: false })));
  }

  async #search(): Promise<void> {
    const isNewest = this.beginLoad();
    this.#show({ isLocationAllowed: true });
    const { longitude, latitude } = this.appointment;
    if (longitude === null || latitude === null) return this.#show({ route: "" });
    const found = await HostLocationPlugin.getNavigationInfo(latitude, longitude).catch(reportError);
    if (!isNewest()) return;
    const route = found?.routePlanStr ?? "";
    this.#show(found && !route ? { route, distance: found.distance } : { route });
  }

  #show(values: Partial<Pick<InterviewRoute, "isLocationAllowed" | "distance" | "route">>): void {
    Object.assign(this, values);
    this.safetyNotifyListeners();
  }
}
