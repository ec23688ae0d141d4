import { beforeEach, expect, test } from "vitest";
import { UKScreenUtil } from "./screen_util";

beforeEach(() => {
  Object.assign(UKScreenUtil, { _screenWidth: 375, _screenHeight: 667, _statusBarHeightFromNative: null });
});

test.each([
  [{ screenWidthDp: 393, screenHeightDp: 852, statusBarHeight: 47 }, [393, 852, 47]],
  [{ screenWidthDp: 2 ** 53, screenHeightDp: -1, statusBarHeight: 2 ** 53 }, [375, 667, 0]],
  ["?", [375, 667, 0]],
])("of the host's metrics %j only lengths that a phone has are taken", (metrics, expected) => {
  UKScreenUtil.applyHostMetrics(metrics);
  const { _screenWidth, _screenHeight, statusBarHeight } = UKScreenUtil;
  expect([_screenWidth, _screenHeight, statusBarHeight]).toEqual(expected);
});
