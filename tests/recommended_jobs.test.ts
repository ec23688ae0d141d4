import { expect, type HostDriver, test } from "./stand_in_host";

const modules = "/plate/general/module/collection";

/** The first card's place and tab, as its latest exposure tells them. */
async function firstCard(host: HostDriver): Promise<unknown> {
  const cards = (await host.tracked()).filter(({ positionId, type }) => positionId === "MRV101110851000" && type === 1);
  return cards.filter(({ distinctFields }) => (distinctFields as { index: number }).index === 0).at(-1)?.distinctFields;
}

test("recommended are the chosen tab's jobs, however late another tab's answer comes", async ({ host }) => {
  const release = await host.hold(`**${modules}`, '"moduleId":"13"');
  const job = await host.open("job/work_detail", { partJobId: "1001" });
  await job.getByText("附近职位").click();
  await job.getByText("名企职位").click();
  await expect.poll(() => firstCard(host)).toEqual({ index: 0, listIndex: 2 });

  const late = host.answered(modules);
  release();
  await late;
  await job.getByText("立即报名").first().click();
  const ids = Array.from({ length: 20 }, (_, index) => String(1301 + index));
  const jobs = { partJobId: 1301, partJobList: JSON.stringify(ids), jumpType: 1 };
  await expect.poll(() => host.opened()).toEqual([{ jumpKey: "USER_PART_JOB_DETAIL_PAGE", ...jobs }]);
});

test("recommendations that are lost can be asked for again", async ({ host }) => {
  const job = await host.open("job/work_detail", { partJobId: "1001" });
  // The tabs are drawn anew when there are jobs.
  await expect(() => job.getByText("相似职位").scrollIntoViewIfNeeded({ timeout: 1000 })).toPass();
  await expect(job.getByText("立即报名").first()).toBeVisible();
  await host.setNetwork("absent");
  await job.getByText("附近职位").click();
  await expect(job.getByText("立即报名")).toHaveCount(0);
  await host.setNetwork("normal");
  await job.getByText("加载失败，点击重试").click();
  await expect(job.getByText("立即报名").first()).toBeVisible();
});
