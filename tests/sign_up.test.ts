import { expect, type HostDriver, test } from "./stand_in_host";

const detail = "/jobApplyCenter/applyUserApp/detail";
const cancelling = "/jobApplyCenter/applyUserApp/cancelApply";
const appointment = "/jobApplyCenter/applyUserInterviewAppointment";

const open = (host: HostDriver, partJobApplyId: number, others = {}) =>
  host.open("mine/sign_detail", { partJobApplyId, ...others });

test("an application is cancelled for a reason, and the page stays where it is", async ({ host }) => {
  const page = await open(host, 5001);
  await page.getByText("相似推荐").evaluate((title) => title.scrollIntoView());
  // The heading lies below the part that changes, so its height on the screen tells whether the
  // content has jumped.
  const place = async () => (await page.getByText("相似推荐").boundingBox())?.y ?? 0;
  const before = await place();
  await page.getByText("取消报名").click();
  const sheet = page.getByRole("dialog");
  const confirm = sheet.getByRole("button", { name: "取消报名" });
  await sheet.getByText("距离太远").click();
  // A second tap on the same reason takes the choice back, which is why the button is disabled
  // next.
  await sheet.getByText("距离太远").click();
  await expect(confirm).toBeDisabled();
  await sheet.getByText("时间冲突，去不了了").click();
  await confirm.click();
  await expect(page).toContainText("报名已取消");
  // Polled, as the page may need a moment to settle after its new content; differences below two
  // pixels are let pass.
  await expect.poll(async () => Math.abs((await place()) - before)).toBeLessThan(2);
  const sent = { partJobApplyId: "5001", reason: "时间冲突，去不了了" };
  expect(host.requests(cancelling)).toMatchObject([sent]);
  await expect
    .poll(() => host.calls("jobDetailRefresh"))
    .toMatchObject([{ event_name: "jobDetailRefresh", event_params: { partJobId: "1801" } }]);
});

test("who leaves while the application is cancelled, and gives another reason, cancels it once", async ({ host }) => {
  const cancel = async (reason: string) => {
    const page = await open(host, 5001);
    await page.getByText("取消报名").click();
    await page.getByRole("dialog").getByText(reason).click();
    await page.getByRole("dialog").getByRole("button", { name: "取消报名" }).click();
    return page;
  };
  // Holds the first cancellation, so that the page can be left and opened again while it is under
  // way.
  const answer = await host.hold(`**${cancelling}`);
  await cancel("时间冲突，去不了了");
  await expect.poll(() => host.requests(cancelling)).toHaveLength(1);
  await host.back(); // out of the loading box
  await host.back();
  const page = await cancel("距离太远");
  // Gives a second cancellation the time to be sent while the first is still held. After the
  // release the same time passes once more, as a request that merely waited for the first would go
  // out only then.
  await host.pass(500);
  answer();
  await expect(page).toContainText("报名已取消");
  await host.pass(500);
  expect(host.requests(cancelling)).toHaveLength(1);
});

test("an application that came without reasons can be cancelled, too", async ({ host }) => {
  const partJob = { title: "图书馆整理员", memberType: 0 };
  await host.respond(detail, { partJobApplyId: 5001, secondStatus: 30, partJob, failedReasons: [] });
  const page = await open(host, 5001);
  await page.getByText("取消报名").click();
  const sheet = page.getByRole("dialog");
  // With an empty list of reasons there must still be exactly one option to choose, since the tap
  // fails on none and on several.
  await sheet.getByRole("option").click();
  await sheet.getByRole("button", { name: "取消报名" }).click();
  await expect.poll(() => host.requests(cancelling)).toHaveLength(1);
});

test("what can't be loaded after a change doesn't go on offering what it did", async ({ host }) => {
  const page = await open(host, 5005);
  await page.getByText("放弃排队").click();
  const answer = await host.hold(`**${cancelling}`);
  await page.getByText("确认放弃", { exact: true }).click();
  await expect.poll(() => host.requests(cancelling)).toHaveLength(1);
  // Set only after the cancellation is on its way, and before it is answered. The load that
  // follows the change then fails, and the page must show the error instead of its old buttons.
  await host.respond(detail, null, { success: false, code: 500 });
  answer();
  await expect(page).toContainText("服务器君累趴下啦");
  await host.page.unroute(`**/api/*${detail}`);
  await page.getByText("重新加载").click();
  await expect(page).toContainText("报名已取消");
});

test("who has come to an interview signs in once the place is known", async ({ host }) => {
  const page = await open(host, 5002);
  await expect(page).toContainText("骑行约16分钟");
  await host.answer("location.isOpenLocationPermission", false);
  await page.getByText("面试签到").click();
  await host.answer("location.openLocationPermission", null);
  await page.getByText("立即开启").click();
  await expect(page.getByText("开启定位权限")).toBeHidden();

  await host.answer("location.isOpenLocationPermission", true);
  // The code 1 makes it a refusal: the permission is there, but no place can be found, and nothing
  // may be sent.
  await host.answer("location.startLocation", null, 1);
  await page.getByText("面试签到").click();
  await host.toast("定位失败，请稍后重试");
  expect(host.requests(`${appointment}/signIn`)).toEqual([]);

  await host.answer("location.startLocation", null);
  await page.getByText("面试签到").click();
  // The refused call counts as the first. The place is announced only once the second is recorded,
  // so that the event can't come before the page has asked for it.
  await expect.poll(() => host.calls("location.startLocation")).toHaveLength(2);
  await host.post("location_success");
  await host.toast("签到成功，保证金将在商家确认面试后自动退还");
  await expect(page).toContainText("已签到，等待面试结果");
  expect(host.requests(`${appointment}/signIn`)).toMatchObject([{ id: "50020" }]);
});

test("an interview that was moved has the distance and the way of its new place", async ({ host }) => {
  const page = await open(host, 5002);
  await expect(page).toContainText("骑行约16分钟");
  await host.answer("location.getNavigationInfo", { routePlanStr: "步行约3分钟" });
  // Changes the real answer instead of replacing it: only the place of the appointment is new, and
  // the rest of the application stays as the page knew it.
  await host.page.route(`**/api/*${detail}`, async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    const place = { address: "文三路 9 号", latitude: 30.27, longitude: 120.13, distance: "260m" };
    Object.assign(json.data.bizShowConfig.bizData.appointmentDetail, place);
    await route.fulfill({ response, json });
  });
  // Coming back to the page makes it load the details again, and with them the way to the new
  // place.
  await host.hide();
  await host.show();
  await expect(page).toContainText("文三路 9 号260m步行约3分钟");
});

test("an interview is cancelled only by those who know what that costs", async ({ host }) => {
  const page = await open(host, 5002);
  await page.getByText("取消面试").click();
  // This button of the dialog keeps the interview, so the dialog closes and no cancellation is
  // sent.
  await page.getByText("参与面试").click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  expect(host.requests(`${appointment}/cancel`)).toEqual([]);
  // With this answer the same tap leads to a cancelled application, and no further button is
  // pressed.
  await host.respond(`${appointment}/getCancelRefundType`, { code: "-1" });
  await page.getByText("取消面试").click();
  await expect(page).toContainText("报名已取消");
});

test("a fee is counted down with its hours, and looked up when the user is back", async ({ host }) => {
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds, shown as 01:02:05. On a slow machine six
  // seconds may be gone before the page is read, which gives 01:01:59, so the pattern takes both
  // minutes.
  const order = { payStatusV1: "20", orderPayRemainTime: 3725, price: "19.90" };
  await host.respond(detail, { secondStatus: 23, userApplyOrderVO: order });
  const page = await open(host, 5101);
  await expect(page).toContainText(/待支付 01:0[12]:/);
  const ended = { ...order, orderPayRemainTime: 0 };
  await host.respond(detail, { partJobApplyId: 5101, secondStatus: 23, userApplyOrderVO: ended });
  await host.hide();
  await host.show();
  await expect(page).toContainText("待支付 00 : 00");
  // Longer than one tick of a second. The two requests are the one of the opening and the one of
  // the return; a countdown that took zero for its end would add a third.
  await host.pass(1500);
  expect(host.requests(detail)).toHaveLength(2); // a countdown that never ran doesn't end
  await page.getByText("去支付").click();
  await expect
    .poll(() => host.opened())
    .toMatchObject([{ jumpKey: "APPLY_WAIT_PAY_PAGE", paramJson: JSON.stringify({ applyId: 5101 }) }]);
});

test("a fee is paid back only to those who ask for it", async ({ host }) => {
  const refunds = () => host.requests("/jobApplyCenter/applyUserApp/apply/orderRefund");
  const page = await open(host, 5104);
  await page.getByRole("button", { name: "客服" }).click();
  await page.getByText("再想想").click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  // Opening the dialog and leaving it again must send nothing; the request belongs to the second
  // button alone.
  expect(refunds()).toEqual([]);
  await page.getByRole("button", { name: "客服" }).click();
  await page.getByText("提交申请").click();
  await host.toast("客服已收到，会在 24 小时内联系你");
  expect(refunds()).toMatchObject([{ applyId: "5104" }]);
});

test("an application of which little is known has a page all the same", async ({ host }) => {
  const offlineInterview = { bizCode: "applyInterview", bizData: { offlineAppointmentStatus: 30 } };
  // From an empty answer to an interview with a start time of 0. Each entry lacks members that a
  // page could rely on, and has its expected text at the same index below.
  const known = [
    {},
    {
      partJob: { title: "图书馆整理员" },
      partJobEvaluation: { starCount: "many" },
      secondStatus: 50,
      showContact: true,
    },
    { bizShowConfig: offlineInterview },
    {
      bizShowConfig: {
        ...offlineInterview,
        bizData: { ...offlineInterview.bizData, appointmentDetail: { startTimestamp: 0 } },
      },
    },
  ];
  const shown = ["报名详情", "联系商家", "面试签到", "面试签到"];
  for (const [index, data] of known.entries()) {
    // The route added last is asked first, so each round overrules the one before without removing
    // it.
    await host.respond(detail, data);
    const page = await open(host, 6000 + index);
    await expect(page).toContainText(shown[index] ?? "");
    // Traces of missing values: an error page, a printed null or undefined, the date that a
    // timestamp of 0 would give, and a stray 0 behind the button's text.
    await expect(page).not.toContainText(/重新加载|null|undefined|1970|取消面试0/);
  }
});

test("who comes for similar jobs starts there", async ({ host }) => {
  // The flag is passed as text, not as a boolean. The page must then start at the similar jobs,
  // with its status scrolled out of view.
  const page = await open(host, 5001, { isToRecommend: "true" });
  await expect(page.getByText("报名成功，等待商家录取")).not.toBeInViewport();
  await expect(page.getByText("相似推荐")).toBeInViewport();
});
