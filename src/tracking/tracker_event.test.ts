/*
 * Checks the JSON that TrackerEvent hands to the collector: which keys appear, which source wins
 * when options and module data both give a value, and what becomes of distinct fields that can't
 * be read as an object.
 */
import { expect, test } from "vitest";
import { jumpFields } from "#bridge/mrv_page_router";
import { record } from "#json/record";
import { click, TrackerEvent, TrackerModuleData, trackingFields } from "./tracker_event";

const emptyModuleData = {
  dataSource: null,
  distance: null,
  sourceTag: null,
  businessId: null,
  algorithmStrategyId: null,
  resourceType: null,
  resourceId: null,
  contentId: null,
  businessType: null,
  ptpModParam: null,
};

test("an event without module data holds only what is known", () => {
  const event = new TrackerEvent({ positionId: "100010011002", type: click, pageArgs: "x", distinctFields: { a: 1 } });
  // Comparing text, not objects, also pins down the order of the keys and the absence of those
  // that weren't given.
  expect(JSON.stringify(event.toJson())).toBe(
    '{"positionId":"100010011002","pageArgs":"x","source":false,"type":2,"distinctFields":{"a":1},"sourceId":"100010011002"}',
  );
});

test("module data fills in the position, the fields and what the server adds", () => {
  const moduleData = TrackerModuleData.fromJson({
    businessId: "7",
    otherParams: { type: 9, extra: "e" },
    dataPoint: [{ positionId: "MRV100010011002", distinctFields: '{"b":2}' }, { positionId: "other" }],
  });
  const distinctFields = { a: 1 };
  // The 9 from otherParams replaces the default type 1, "7" is read as a number, and only the
  // first data point counts. The record has no sourceId, so the position takes its place.
  expect(new TrackerEvent({ moduleData, distinctFields }).toJson()).toEqual({
    ...emptyModuleData,
    positionId: "MRV100010011002",
    source: false,
    type: 9,
    extra: "e",
    businessId: 7,
    distinctFields: { a: 1, b: 2 },
    sourceId: "MRV100010011002",
  });
  // Merging must leave the caller's object as it was, since it may serve for further events.
  expect(distinctFields).toEqual({ a: 1 });
});

test.each(["", "[1]", "{", "5", null])("distinct fields %j of a data point add nothing", (text) => {
  const moduleData = TrackerModuleData.fromJson({ dataPoint: [{ distinctFields: text }] });
  // A data point without readable fields still turns the missing distinct fields into an empty
  // object, not null.
  expect(new TrackerEvent({ positionId: "own", moduleData })).toMatchObject({ positionId: "own", distinctFields: {} });
});

test("a record that leads somewhere is its own source", () => {
  class Banner extends record({ ...trackingFields, ...jumpFields }) {}
  const moduleData = Banner.fromJson({ sourceId: 5 });
  expect(new TrackerEvent({ positionId: "p", moduleData }).toJson()).toMatchObject({ source: true, sourceId: "5" });
});
