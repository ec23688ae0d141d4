import { expect, test } from "vitest";
import { limitText } from "./text_limit";

test.each([
  ["what fits stays", "林小夏", 3, 3, "林小夏", 3],
  ["the end is cut", "林小夏天天", 3, 5, "林小夏", 3],
  ["text typed into a full field is refused, the old text stays", "林大小夏", 3, 2, "林小夏", 1],
  ["an emoji is one character and stays whole", "a👨‍👩‍👧b👍🏽c", 4, 15, "a👨‍👩‍👧b👍🏽", 14],
  ["an emoji that doesn't fit goes whole", "ab👍🏽", 2, 6, "ab", 2],
])("%s", (_, text, maxLength, caret, limited, newCaret) => {
  expect(limitText(text, maxLength, caret)).toEqual({ text: limited, caret: newCaret });
});
