/*
 * Pins the limits of isWechatId, for ids and for mobile numbers.
 */
import { expect, test } from "vitest";
import { isWechatId } from "./contact_info_notifier";

// An id has 6 to 20 characters: "abcde" has 5 and the long one 21. A mobile number needs 11
// digits, and "1380013800" has 10.
test.each([
  ["lin_xia-04", true],
  ["abcde", false],
  ["a23456789012345678901", false],
  ["1linxiaxia", false],
  ["林xiaxiaxia", false],
  ["13800138000", true],
  ["1380013800", false],
])("%s may be a WeChat id: %s", (text, isOne) => {
  expect(isWechatId(text)).toBe(isOne);
});
