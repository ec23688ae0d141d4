/*
 * Checks how a group of tags reacts to taps: replacing, taking back, refusing, the exclusive tag
 * and the user's own tags. Each test builds a fresh group with `makeGroup` and compares the chosen
 * titles, joined in the order of the tags.
 */
import { expect, test } from "vitest";
import { MinePreferenceAlertTagViewModel } from "./mine_preference_alert_tag_view_model";

/** A group of "不限", a, b, c, d; those in `chosen` are chosen. */
function makeGroup(chosen: string, rules: Partial<MinePreferenceAlertTagViewModel>) {
  // An empty `chosen` splits into one empty text, which matches no title, so nothing is chosen.
  const tags = ["不限", "a", "b", "c", "d"].map((title) => ({
    title,
    answerId: "",
    selected: chosen.split(" ").includes(title),
    custom: false,
  }));
  return new MinePreferenceAlertTagViewModel({ ...rules, tags });
}

const textOf = ({ selectedTags }: MinePreferenceAlertTagViewModel) => selectedTags.map(({ title }) => title).join(" ");

const oneAnswer = { kind: "answer", type: "1", maxCount: 1 } as const;
/**
 * The `maxCount` of 2 is there to be ignored: `toggle` asks for room only when the kind is "job",
 * so a third answer is accepted.
 */
const answers = { kind: "answer", type: "2", maxCount: 2 } as const;
const jobs = { kind: "job", maxCount: 2, minCount: 1 } as const;

test.each([
  ["another answer replaces the one answer", oneAnswer, "a", "b", "b"],
  ["the one answer can be taken back", oneAnswer, "a", "a", ""],
  ["answers have no limit", answers, "a b", "c", "a b c"],
  ["jobs have one", jobs, "a b", "c", "a b"],
  ["a full group lets go of a job", jobs, "a b", "b", "a"],
])("%s", (_, rules, chosen, tapped, expected) => {
  const group = makeGroup(chosen, rules);
  const tag = group.tags.find(({ title }) => title === tapped);
  const refusal = tag && group.toggle(tag);
  expect(textOf(group)).toBe(expected);
  // The two texts are equal only in the row where a third job is tapped, the one tap that is
  // refused.
  expect(refusal).toBe(chosen === expected ? "最多选择2个行业哦" : null);
});

test("any job and certain jobs exclude each other, also one that the user adds", () => {
  const group = makeGroup("a b", jobs);
  const [anyJob, a] = group.tags;
  if (!anyJob || !a) throw new Error("no tags");
  // `toggle` compares by identity, so this must be the very object in `group.tags`.
  group.exclusiveTag = anyJob;
  group.toggle(anyJob);
  expect(textOf(group)).toBe("不限");
  group.toggle(a);
  expect(textOf(group)).toBe("a");
  group.toggle(anyJob);
  group.addOwnTag("own");
  expect(textOf(group)).toBe("own");
  // The own tag goes in before the last one, giving 不限, a, b, c, own, d.
  expect(group.tags.at(-1)?.title).toBe("d");
});

test.each([
  ["", "至少选择1个行业哦"],
  ["a b", null],
  ["a b c", "最多选择2个行业哦"],
])("a choice of '%s' is refused with: %s", (chosen, refusal) => {
  // Three chosen jobs can't be reached by tapping with a limit of 2, so the group is built that
  // way.
  expect(makeGroup(chosen, jobs).checkCount()).toBe(refusal);
});
