/*
 * Checks which labels and which safety pictures of a job's head reach the page. Both tests start
 * from raw data and go through CoreEntity.fromJson, so reading and drawing are covered together.
 * The second one also clicks the pictures and looks at what the fake host was asked to push.
 */
import { expect, test } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { drawInPage } from "#platform/fake_page";
import { JobLabels } from "../job_labels";
import { CoreEntity } from "./core_entity";
import { SafetyPictures } from "./job_detail_core2";

const label = (labelName: string, type: number) => ({ labelName, type });
const labels = [{ labelName: "older" }];

// An empty labelInfoList still replaces the older labels. In the last row b (type 5) comes before
// a (type 6), while c, the second of type 5, and d, of type 3, are not shown.
test.each([
  [{ labels }, ["older"]],
  [{ labels, labelInfoList: [] }, []],
  [{ labels, labelInfoList: [label("a", 6), label("b", 5), label("c", 5), label("d", 3)] }, ["b", "a"]],
])("the labels of %j", (widgetInfo, shown) => {
  const page = drawInPage(<JobLabels entity={CoreEntity.fromJson(widgetInfo)} />);
  expect([...(page.firstElementChild?.children ?? [])].map((chip) => chip.textContent)).toEqual(shown);
});

const wide = [{ imageUrl: "wide", jumpKey: "WIDE" }];
/**
 * Three entries, so that the expected A and B also prove that the third is left out.
 */
const pair = ["A", "B", "C"].map((jumpKey) => ({ imageUrl: jumpKey, jumpKey, param: `{"of":"${jumpKey}"}` }));

test.each([
  ["the wide picture", { securityInfo2: wide, securityInfo: pair }, ["WIDE"]],
  ["the pair, when the server asks for it", { securityInfo2: wide, securityInfo: pair, lightState: 1 }, ["A", "B"]],
  ["the pair, when there is no wide one", { securityInfo2: [], securityInfo: pair }, ["A", "B"]],
  ["one with a broken parameter, which opens nothing", { securityInfo: [{ ...pair[0], param: "[1" }, pair[2]] }, ["C"]],
])("safety pictures: %s", (_, widgetInfo, opened) => {
  const host = fakeHost();
  const page = drawInPage(<SafetyPictures entity={CoreEntity.fromJson(widgetInfo)} />);
  for (const picture of page.firstElementChild?.children ?? []) (picture as HTMLElement).click();
  // The pushes are read in the order of the clicks, so the keys also show the order of the
  // pictures.
  const jumps = host.argumentsOf("push").map((push) => (push as { arguments: Record<string, string> }).arguments);
  expect(jumps.map(({ jumpKey }) => jumpKey)).toEqual(opened);
  // Each picture has to pass on its own parameter: A's "of" must arrive as a "value" of A. The
  // wide picture has no param to compare.
  for (const { jumpKey, param } of jumps) if (jumpKey !== "WIDE") expect(param).toContain(`"value":"${jumpKey}"`);
});
