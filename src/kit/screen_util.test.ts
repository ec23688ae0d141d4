/*
 * Checks that applyHostMetrics takes plausible lengths, and otherwise keeps the width and falls
 * back to a status bar of 0.
 */
import { beforeEach, expect, test } from "vitest";
import { UKScreenUtil } from "./screen_util";

beforeEach(() => {
  // UKScreenUtil is one shared object, so each case must start without the lengths of the one
  // before.
  Object.assign(UKScreenUtil, { _screenWidth: 375, _statusBarHeightFromNative: null });
});

test.each([
  [{ screenWidthDp: 393, statusBarHeight: 47 }, [393, 47]],
  [{ screenWidthDp: 2 ** 53, statusBarHeight: -1 }, [375, 0]],
  [{ screenWidthDp: -1, statusBarHeight: 2 ** 53 }, [375, 0]],
  ["?", [375, 0]],
])("of the host's metrics %j only lengths that a phone has are taken", (metrics, expected) => {
  UKScreenUtil.applyHostMetrics(metrics);
  const { _screenWidth, statusBarHeight } = UKScreenUtil;
  expect([_screenWidth, statusBarHeight]).toEqual(expected);
});
