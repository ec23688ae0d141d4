import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fakeServer } from "#http/fake_server";
import { setErrorReporter } from "#platform/errors";
import { drawInPage, fakePage } from "#platform/fake_page";
import { Provide } from "#platform/provide";
import { WorkDetailArguments } from "../../records";
import { WorkDetailPageNotifier } from "../../work_detail_page_notifier";
import { WorkDetailPageProvider } from "../../work_detail_page_provider";
import { jobTimeLimitSeckill } from "./job_time_limit_seckill";

beforeEach(() => {
  vi.useFakeTimers();
  setErrorReporter(() => {});
});
afterEach(() => void vi.useRealTimers());

/** Shows a job whose sale begins three seconds after its data came, some time after that. */
function openSale(secondsLater: number) {
  const pageArguments = WorkDetailArguments.fromJson({ workDetailData: '{"globalData":{"partJobId":"1"}}' });
  const page = fakePage();
  const provider = new WorkDetailPageProvider(pageArguments, page);
  vi.advanceTimersByTime(secondsLater * 1000);
  const View = jobTimeLimitSeckill.view;
  const entity = jobTimeLimitSeckill.read({ beginExpireTime: 3, endExpireTime: 3600 })!;
  drawInPage(
    <Provide of={provider}>
      <Provide of={new WorkDetailPageNotifier(provider.jobs.current.entity!)}>
        <View componentCode="" titleInfo={null} entity={entity} isFlat={false} />
      </Provide>
    </Provide>,
    page,
  );
  return { page, provider };
}

test.each([
  { answer: "lost", envelope: new Error("Connection closed"), seconds: [4, 9, 19] },
  { answer: "turned away", envelope: { httpStatus: 429, code: 429, msg: "Too Many Requests" }, seconds: [4, 9, 19] },
  { answer: "refused", envelope: { success: false }, seconds: [4] },
  { answer: "refused to who comes late", envelope: { success: false }, secondsLater: 7, seconds: [8] },
])(
  "a job whose sale has begun is asked for, and when that is $answer at $seconds s",
  async ({ envelope, secondsLater = 2, seconds }) => {
    const start = Date.now();
    const asked: number[] = [];
    const { host } = fakeServer(() => {
      asked.push(Math.round((Date.now() - start) / 1000));
      return envelope;
    });
    const { page, provider } = openSale(secondsLater);
    await vi.advanceTimersByTimeAsync(30_000);
    page.isShown = false;
    await vi.advanceTimersByTimeAsync(300_000);
    expect(asked).toEqual(seconds);
    expect(host?.argumentsOf("module_native_bus")).toMatchObject([{ event_name: "jobDetailRequestErrorEvent" }]);
    provider.dispose();
  },
);
