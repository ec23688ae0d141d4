import "#platform/older_web_views";
import { isDebugMode } from "#app/app_mode";
import { guardAgainstCrashes } from "#app/crash_guard";
import { applyScreenInfo, awaitStyles, closePopUpsAtLogout, followDebuggingProxy } from "#app/my_app_start";
import { createPageRoute } from "#app/page_factory";
import { prefetchPages } from "#app/route_table";
import { UKScreenUtil } from "#kit/screen_util";
import "#kit/theme.css";
import { runEffectsAfterPaint } from "#platform/after_paint";
import { dropStraySecondTaps } from "#platform/double_tap";
import { followKeyboard } from "#platform/keyboard";
import { passOnLostTouches } from "#platform/lost_touches";
import { connectHostPort } from "#platform/method_channel";
import { startPageContainers } from "#platform/page_containers";
import { preferences } from "#platform/preferences";
import { showPresses } from "#platform/pressed_look";
import { MRVTrackConfig } from "#tracking/tracker_container";

async function main() {
  connectHostPort(window.hostPort);
  const isMeasured = preferences.get("OvixEnable") === "true";
  const monitor = isMeasured ? import("#app/frame_rate_monitor").catch(() => null) : null;

  const screenInfo = applyScreenInfo();
  MRVTrackConfig.isDebug = await isDebugMode();
  if (MRVTrackConfig.isDebug) {
    void import("#app/debug_panel").then(({ showDebugPanel }) => showDebugPanel());
  } else {
    guardAgainstCrashes();
  }
  await screenInfo;
  await awaitStyles();

  runEffectsAfterPaint();
  UKScreenUtil.init();
  followKeyboard();
  dropStraySecondTaps();
  showPresses();
  passOnLostTouches();
  closePopUpsAtLogout();
  void followDebuggingProxy();
  const Monitor = (await monitor)?.BaseOVIXWidget;
  startPageContainers((settings, uniqueId) => createPageRoute(settings, uniqueId, Monitor));
  void prefetchPages();
}

main();
