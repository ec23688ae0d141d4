import { expect, test, vi } from "vitest";
import { fakeServer } from "#http/fake_server";
import { setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { PageContext } from "#platform/page_context";
import { WorkDetailArguments, WorkDetailPageEntity } from "./records";
import { WorkDetailPageProvider } from "./work_detail_page_provider";

test("the line about the agreement stands at its own job", async () => {
  const host = fakeHost();
  const workDetailData = JSON.stringify({ globalData: { partJobId: 1 } });
  const pageArguments = WorkDetailArguments.fromJson({ partJobId: 1, partJobList: '["1","2"]', workDetailData });
  const page = new PageContext("page", "job/work_detail", null);
  const provider = new WorkDetailPageProvider(pageArguments, page);
  provider.afterFirstLook();
  const tell = (params: object) => host.call("module_bridge_plugin", "jobUserProtocolInfo", params);

  await tell({ protocolTxt: "first" });
  page.isShown = false;
  await tell({ protocolTxt: "of a job above" });
  await tell({ protocolTxt: "second", partJobId: 2 });
  page.isShown = true;
  provider.jobs.onPageChanged(1);
  await tell({ protocolTxt: "late" }); // the second job isn't there yet
  expect([...provider.protocolTexts]).toEqual([
    ["1", "first"],
    ["2", "second"],
  ]);
  provider.dispose();
});

test("after a swipe the job is named as its own data name it", async () => {
  const host = fakeHost();
  const workDetailData = JSON.stringify({ globalData: { partJobId: "1" } });
  const pageArguments = WorkDetailArguments.fromJson({ partJobId: "1", partJobList: '["1","2"]', workDetailData });
  const provider = new WorkDetailPageProvider(pageArguments, new PageContext("page", "job/work_detail", null));
  provider.jobs.onPageChanged(1);
  expect(provider.partJobId).toBe("2");
  provider.jobs.current.change({ entity: WorkDetailPageEntity.fromJson({ globalData: { partJobId: "20" } }) });
  const refresh = vi.spyOn(provider, "refreshJobDetail").mockResolvedValue();
  provider.timeToRefresh();
  for (const partJobId of ["20", "2", "3"]) provider.onPageRefreshCall(partJobId);
  expect(refresh).toHaveBeenCalledTimes(2);
  expect(host.argumentsOf("module_native_bus")).toContainEqual(
    expect.objectContaining({ event_name: "refreshRecommendJobList", event_params: { partJobId: "20" } }),
  );
  provider.dispose();
});

test("a job that was lost before a login is loaded when the user swipes to it", async () => {
  fakeHost();
  const workDetailData = JSON.stringify({ globalData: { partJobId: "1" } });
  const pageArguments = WorkDetailArguments.fromJson({ partJobId: "1", partJobList: '["1","2"]', workDetailData });
  const provider = new WorkDetailPageProvider(pageArguments, new PageContext("page", "job/work_detail", null));
  const { jobs } = provider;
  const load = vi.spyOn(jobs, "load").mockResolvedValue(null);
  jobs.items[1]!.change({ hasFailed: true });
  provider.refresh();
  jobs.onPageChanged(1);
  expect(load.mock.calls.map(([{ partJobId }]) => partJobId)).toEqual(["1", "2"]);
  provider.dispose();
});

test("a lost refresh of the job in view is repeated, also when a neighbour's is lost after it", async () => {
  vi.useFakeTimers();
  setErrorReporter(() => {});
  const asked: unknown[] = [];
  fakeServer(({ form }) => {
    asked.push(JSON.parse(form.bizParam!).partJobId);
    return new Error("Connection closed");
  });
  const workDetailData = JSON.stringify({ globalData: { partJobId: "1" } });
  const pageArguments = WorkDetailArguments.fromJson({ partJobId: "1", partJobList: '["1","2"]', workDetailData });
  const provider = new WorkDetailPageProvider(pageArguments, new PageContext("page", "job/work_detail", null));
  provider.jobs.items[1]!.change({ entity: WorkDetailPageEntity.fromJson({ globalData: { partJobId: "2" } }) });
  for (const partJobId of ["1", "2"]) provider.onPageRefreshCall(partJobId);
  await vi.advanceTimersByTimeAsync(6000);
  expect(asked).toEqual(["1", "2", "1"]);
  provider.dispose();
  vi.useRealTimers();
});
