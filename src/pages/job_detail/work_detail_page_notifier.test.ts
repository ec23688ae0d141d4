import { afterEach, beforeEach, expect, test } from "vitest";
import { NotificationCenter } from "#bridge/notification_center";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { ComponentManager } from "./components/component_manager";
import { WorkDetailPageEntity } from "./records";
import { WorkDetailPageNotifier } from "./work_detail_page_notifier";

const view = () => null;
const text = { read: ({ text }: { text?: unknown }) => text ?? null, view };
const broken = {
  read: () => {
    throw new Error("unreadable");
  },
  view,
};

beforeEach(() => {
  setErrorReporter(() => {});
  fakeHost();
  const job_detail_elevator = { read: () => null, withoutData: true, view };
  const untabbed = { ...text, hasNoTab: true };
  const kinds = { job_detail_elevator, text, broken, untabbed, job_detail_core1: text };
  ComponentManager.add(kinds, { isComplete: true });
});

const opened: WorkDetailPageNotifier[] = [];
afterEach(() => {
  for (const job of opened.splice(0)) job.dispose();
});

type Component = [code: string, locationTabName?: string, widgetInfo?: object | null];

function open(components: Component[], globalData: object = { partJobId: "7" }): WorkDetailPageNotifier {
  const job = new WorkDetailPageNotifier(pageOf(components, globalData));
  job.afterFirstLook();
  opened.push(job);
  return job;
}

function pageOf(components: Component[], globalData: object = { partJobId: "7" }, pageType = 1): WorkDetailPageEntity {
  const componentList = components.map(([componentCode, locationTabName, widgetInfo = { text: "shown" }]) => ({
    componentCode,
    componentData: { locationTabName, widgetInfo },
  }));
  return WorkDetailPageEntity.fromJson({ containerList: [{ componentList }], globalData, pageInfo: { pageType } });
}

const codes = ({ listData }: WorkDetailPageNotifier) => listData.map(({ componentCode }) => componentCode);

test("components that show nothing take no place, and tabs lead to the sections below them", () => {
  const job = open([
    ["text", "above the tabs"],
    ["broken", "A"],
    ["unknown", "B"],
    ["job_detail_elevator", "", null],
    ["text", "C", { other: 1 }],
    ["text", "D"],
    ["text", ""],
    ["untabbed", "E"],
    ["text", "F"],
  ]);
  expect(codes(job)).toEqual(["text", "job_detail_elevator", "text", "text", "untabbed", "text"]);
  expect(job.elevatorIndex).toBe(1);
  expect(job.elevatorList).toEqual([
    { name: "D", index: 2 },
    { name: "F", index: 5 },
  ]);
});

test("components whose code comes later keep their place and tab, and leave the others' views alone", () => {
  ComponentManager.add({}, { isComplete: false });
  const job = open([["text"], ["job_detail_elevator", "", null], ["later", "L"]]);
  const late = new WorkDetailPageNotifier(pageOf([["later"], ["text"]]));
  const [first] = job.listData;
  expect(job.listData[2]?.kind).toBeNull();
  expect(job.elevatorList).toEqual([{ name: "L", index: 2 }]);
  ComponentManager.add({ later: broken }, { isComplete: true });
  expect(codes(job)).toEqual(["text", "job_detail_elevator"]);
  expect(job.elevatorList).toEqual([]);
  expect(job.listData[0]).toBe(first);
  late.afterFirstLook();
  opened.push(late);
  expect(codes(late)).toEqual(["text"]);
});

const header = { isShowBanner: false, mediaList: [{ imageUrl: "picture" }] };

test.each([
  ["behind the core card", 1, "job_detail_core1", "picture"],
  ["in a header under the bar", 3, "job_detail_core1", ""],
  ["in the header when there is no core card", 1, "text", ""],
])("the header's picture stands once: %s", (_, pageType, second, headerImageUrl) => {
  const page = pageOf([["job_detail_header", "", header], [second]], {}, pageType);
  expect(new WorkDetailPageNotifier(page).headerImageUrl).toBe(headerImageUrl);
});

test("a page that the server has changed is built anew, for its own job only", () => {
  const job = open([
    ["job_detail_header", "", header],
    ["job_detail_core1"],
    ["job_detail_elevator", "", null],
    ["text", "A"],
  ]);
  expect(job.headerImageUrl).toBe("picture");
  const rebuild = (partJobId: string, components: Component[] = [["text"]]) =>
    NotificationCenter.sendEvent("workDetailRebuild", { workData: pageOf(components, { partJobId }), partJobId });
  rebuild("8");
  expect(codes(job)).toHaveLength(3);
  rebuild("7");
  expect(codes(job)).toEqual(["text"]);
  expect(job).toMatchObject({ elevatorIndex: null, headerImageUrl: "" });
  const [unchanged] = job.listData;
  rebuild("7", [["job_detail_core1"], ["text"], ["text"]]);
  expect(job.listData[1]).toBe(unchanged);
  expect(job.listData[2]).not.toBe(unchanged);
  job.dispose();
  rebuild("7");
});
