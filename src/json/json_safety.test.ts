import { expect, test } from "vitest";
import * as json from "./json_safety";

const converters: Record<string, (value: never) => unknown> = { ...json };

test.each<[keyof typeof json, unknown, unknown]>([
  ["jsonToInt", "12.5", 0],
  ["jsonToInt", -12.7, -12],
  ["jsonToInt", " 42 ", 42],
  ["jsonToInt", "0x1F", 31],
  ["jsonToInt", true, 0],
  ["jsonToIntNullable", "9223372036854775808", null],
  ["jsonToId", "9007199254740993", "9007199254740993"],
  ["jsonToId", "42", 42],
  ["jsonToNum", "7.5", 7.5],
  ["jsonToNumNullable", "", null],
  ["jsonToDoubleNullable", "-.5e1", -5],
  ["jsonToDoubleNullable", "1,5", null],
  ["jsonToBool", "YES", true],
  ["jsonToBool", 2, false],
  ["jsonToBoolNullable", "false", null],
  ["jsonToBoolNullable", false, false],
  ["jsonToString", false, "false"],
  ["jsonToStringNullable", {}, null],
  ["jsonToList", {}, []],
  ["jsonToMapWithStringKeyNullable", [], null],
  ["doubleText", 3, "3.0"],
])("%s of %j", (converter, value, expected) => {
  expect(converters[converter]?.(value as never)).toEqual(expected);
});

test("ids that are too long for a number travel on unchanged", () => {
  const text =
    '{"id":9007199254740993,"list":[-12345678901234567890,7],"x":0.1234567890123456,"say":"a\\"9007199254740993,"}';
  expect(json.parseJson(text)).toEqual({
    id: "9007199254740993",
    list: ["-12345678901234567890", 7],
    x: 0.1234567890123456,
    say: 'a"9007199254740993,',
  });
});
