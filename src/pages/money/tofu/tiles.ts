import { YYSwitchPlugin } from "#bridge/settings_plugins";
import { Known } from "#kit/known";

/** Which tiles the operator shows: that of the day's videos, and that of small tasks. */
export const tiles = new Known(
  async () => {
    const [hasVideo, hasTask] = await Promise.all(["87", "66"].map((key) => YYSwitchPlugin.getBoolSwitch(key)));
    return { hasVideo, hasTask };
  },
  { isOfUser: false },
);
