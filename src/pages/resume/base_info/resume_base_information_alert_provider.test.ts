import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { NotificationCenter } from "#bridge/notification_center";
import { fakeServer } from "#http/fake_server";
import { setErrorReporter } from "#platform/errors";
import { fakePage } from "#platform/fake_page";
import { MyResumeDetailEntity } from "#profile/records";
import { userResume } from "#profile/user_resume";
import { ResumeBaseInformationAlertProvider } from "./resume_base_information_alert_provider";

type Form = Record<string, string>;

const savePath = "/accountCenter/userResume/update/user/resume/base/data/v1";
const complete = { name: "林小夏", sex: { key: "FEMALE" }, birthday: "2004-3-8", professionName: "上班族" };

let saves: Form[];
let saveAnswer: object | Error;
let badWords: unknown[];

beforeEach(() => {
  vi.useFakeTimers();
  saves = [];
  saveAnswer = { success: true };
  badWords = [];
  setErrorReporter(() => {});
  fakeServer(({ path, form }) => {
    if (path !== savePath) return { success: true, data: badWords };
    saves.push(form);
    return saveAnswer;
  });
});

afterEach(() => {
  vi.useRealTimers();
});

function makeProvider(fields: object, { isLoaded = true } = {}) {
  const resume = MyResumeDetailEntity.fromJson(fields);
  if (isLoaded) userResume.set(resume);
  else userResume.forget();
  return new ResumeBaseInformationAlertProvider({ resume, cloudResumeScene: 3 }, fakePage());
}

/** Taps twice. What is given back tells for each tap whether the alert is to close. */
async function save(provider: ResumeBaseInformationAlertProvider) {
  const closings: unknown[] = [];
  for (let tap = 0; tap < 2; tap++) void provider.checkBaseInfoChange().then((outcome) => closings.push(outcome));
  await vi.advanceTimersByTimeAsync(100);
  return closings;
}

test("a complete form is saved once, and closes when the user has read so", async () => {
  const closings = await save(makeProvider(complete, { isLoaded: false }));
  expect(closings).toEqual([]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(closings).toEqual(["saved", "saved"]);
  expect(saves).toEqual([
    { sex: "FEMALE", name: "林小夏", birthday: "2004-3-8", professionName: "上班族", profession: "2" },
  ]);
});

test("an own identity has no id, anonymity counts only when it is offered", async () => {
  const provider = makeProvider({ ...complete, professionName: "摄影师", anonymSwitch: true, headImg: "a.png" });
  expect(provider.professionTags.at(-1)).toMatchObject({ title: "摄影师", selected: true });
  provider.change({ isAnonym: 1 });
  await save(provider);
  expect(saves).toMatchObject([{ professionName: "摄影师", profession: "", isAnonym: "1", headImg: "a.png" }]);
});

test.each([
  [
    "the server refuses",
    () => {
      saveAnswer = { success: false, msg: "姓名有误" };
    },
    1,
  ],
  [
    "the request is lost",
    () => {
      saveAnswer = new Error("lost");
    },
    1,
  ],
  [
    "the name holds sensitive words",
    () => {
      badWords = ["刷单"];
    },
    0,
  ],
  [
    "the answer names no words that can be read",
    () => {
      badWords = [{ word: "刷单" }];
    },
    0,
  ],
])("when %s the alert stays and can be saved again", async (_, prepare, sent) => {
  prepare();
  const provider = makeProvider(complete);
  expect(await save(provider)).toEqual([false, false]);
  expect(saves).toHaveLength(sent);
  saveAnswer = { success: true };
  badWords = [];
  await save(provider);
  expect(saves).toHaveLength(sent + 1);
});

test("only pictures that were picked for something else don't become the avatar", async () => {
  const provider = makeProvider(complete);
  provider.init();
  for (const [imageMax, isSelectHeader] of [
    ["a.png", null],
    ["b.png", false],
    ["c.png", true],
  ] as const) {
    NotificationCenter.sendEvent("select_picture_callback", { imgUrls: [{ imageMax }], isSelectHeader });
    await vi.advanceTimersByTimeAsync(100);
  }
  expect(saves).toEqual([{ headImg: "a.png" }, { headImg: "c.png" }]);
  provider.dispose();
});

test("an emptied name or a deselected identity isn't saved", async () => {
  const provider = makeProvider(complete);
  provider.updateName("");
  await save(provider);
  provider.updateName("林小夏");
  provider.updateProfessionName(2);
  expect(provider.professionTags.some(({ selected }) => selected)).toBe(false);
  await save(provider);
  expect(saves).toEqual([]);
});
