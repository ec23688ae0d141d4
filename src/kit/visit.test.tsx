import { beforeEach, expect, test } from "vitest";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { HostLoginPlugin } from "#bridge/user_plugins";
import { Dropped, setErrorReporter } from "#platform/errors";
import { fakeHost } from "#platform/fake_host";
import { drawInPage, fakePage } from "#platform/fake_page";
import { DialogUtil } from "./dialog_util";
import { saveAndTell } from "./form/save_and_tell";
import { UKLoadingHUD } from "./loading_hud";
import { useSingleAction } from "./single_action";

let host: ReturnType<typeof fakeHost>;
let answerLogin: () => void;
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));
const toastText = () => document.querySelector("[data-toasts]")?.textContent ?? "";

beforeEach(() => {
  setErrorReporter(() => {});
  host = fakeHost(({ method }) => {
    if (method !== "login") return null;
    return new Promise((resolve) => {
      answerLogin = () => resolve({ code: 0, msg: "", data: null });
    });
  });
});

test("nothing opens any more for a user who has left the page", async () => {
  const page = fakePage();
  page.tell("onPageHide");
  await MrvPageRouter.open(page, "USER_ZELVO_PAGE");
  await expect(HostLoginPlugin.login(page)).rejects.toBeInstanceOf(Dropped);
  await DialogUtil.showCenterDialog(() => <p>late</p>, page);
  expect([host.argumentsOf("push"), host.argumentsOf("login"), page.overlay.layers]).toEqual([[], [], []]);
});

const answerSteps = { "before its screen comes": 0, "while that is there": 1, "once the user is back": 2 };

test.each(Object.entries(answerSteps))(
  "a screen of the host that answers %s isn't a way to leave",
  async (_, answerStep) => {
    const page = fakePage();
    const hostScreen = HostLoginPlugin.login(page);
    const steps = [() => {}, () => page.tell("onPageHide"), () => page.tell("onPageShow")];
    for (const [step, happen] of steps.entries()) {
      happen();
      if (step === 1) void DialogUtil.showCenterDialog(() => <p>what an event has brought</p>, page);
      await settled();
      if (step === answerStep) answerLogin();
      await settled();
      expect(page.overlay.layers).toHaveLength(step === 2 ? 1 : 0);
    }
    await hostScreen;
    page.tell("onPageHide");
    expect(await page.comesBack(), "after that the user has gone on").toBe(false);
  },
);

test("whoever opens another page has gone on, also when a screen of the host is still to come", async () => {
  const page = fakePage();
  void HostLoginPlugin.login(page);
  await settled();
  await MrvPageRouter.open(page, "USER_EARLY_PUNCH");
  answerLogin();
  await settled();
  page.tell("onPageHide");
  expect(await page.comesBack()).toBe(false);
});

test("whoever leaves the loading box has gone on; a second tap brings it back, and sends nothing", async () => {
  const page = fakePage();
  const opened: string[] = [];
  let saves = 0;
  let answer = () => {};
  const save = () => {
    saves++;
    return new Promise<void>((resolve) => {
      answer = resolve;
    });
  };
  let tap = () => {};
  function Form() {
    const { run } = useSingleAction(async () => {
      const outcome = await saveAndTell(save, page, { done: "saved", isCovered: true });
      if (outcome === "saved") opened.push("next");
    });
    tap = run;
    return null;
  }
  drawInPage(<Form />, page);
  tap();
  page.back();
  expect(page.overlay.layers).toHaveLength(0);
  tap();
  expect([page.overlay.layers.length, saves]).toEqual([1, 1]);
  page.back();
  answer();
  await settled();
  expect([opened, toastText()]).toEqual([[], ""]);

  tap();
  answer();
  await settled();
  expect([saves, opened, toastText()]).toEqual([2, ["next"], "saved"]);
});

test("a save that fails is told wherever the user is by then", async () => {
  const page = fakePage();
  const saving = saveAndTell(() => Promise.reject(new TypeError()), page, { lost: "not saved" });
  page.tell("onPageHide");
  page.end();
  expect(await saving).toBe("lost");
  expect(toastText()).toBe("not saved");
});

test("a form that is closed while it is saved is as it was when it is opened again", async () => {
  const page = fakePage();
  const open = () => void DialogUtil.showBottomDialog(() => <input />, page, { form: "contacts" });
  open();
  const [form] = page.overlay.layers;
  const save = async () => {
    form?.close();
    await settled();
    open();
    expect(page.overlay.layers.filter(({ isOpen }) => isOpen)).toContain(form);
  };
  await UKLoadingHUD.during(page, save, () => {});
  form?.close();
  open();
  expect(page.overlay.layers.at(-1)).not.toBe(form);
});
