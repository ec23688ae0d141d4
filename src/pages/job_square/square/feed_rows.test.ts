/*
 * Checks, from raw JSON to finished rows, that feedRows() drops entries it can't show and keeps
 * the others in order.
 */
import { expect, test } from "vitest";
import { setErrorReporter } from "#platform/errors";
import { feedRows } from "./feed_rows";
import { DataJsonResult } from "./records";

test("places of the feed that this version doesn't know, or that hold nothing, leave no gap", () => {
  // Malformed entries are part of the input, so reports about them are silenced.
  setErrorReporter(() => {});
  const pits = [
    { pitType: 1, bannerList: [] },
    { pitType: "2", type: 1 },
    { pitType: 2, type: 9 },
    { pitType: 2 },
    7,
    { pitType: 4 },
    { pitType: 1, bannerList: [1, { image: "a.png" }] },
  ];
  // Seven entries go in and three rows must come out; toMatchObject also compares the length. The
  // pit type "2" counts as a number, and the broken banner stays as an empty one.
  const { results } = DataJsonResult.fromJson({ results: pits });
  expect(feedRows(results ?? [])).toMatchObject([
    { props: { info: { type: 1 } } },
    { props: { info: { pitType: 4 } } },
    { banners: [{}, { image: "a.png" }] },
  ]);
});
