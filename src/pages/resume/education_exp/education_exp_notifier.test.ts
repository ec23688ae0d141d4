/*
 * Tests what EducationExpNotifier would send after the user's changes, without asking the server.
 * Each case puts an entry, or none, into the shared userResume, where the notifier looks up
 * whatever wasn't changed, then calls the setters and compares formToSend. The rule behind most
 * cases is that the school's id and type have to fit the name that is shown.
 */
import { expect, test } from "vitest";
import { fakePage } from "#platform/fake_page";
import { MyResumeDetailEntity, UserEducationBean } from "#profile/records";
import { userResume } from "#profile/user_resume";
import { EducationExpNotifier, educationLevels } from "./education_exp_notifier";

/**
 * Years and months are texts here, and "-1" as the end year means up to now: the time text shows
 * it as 至今, while the form carries the number -1.
 */
const record = UserEducationBean.fromJson({
  userEducationId: 6001,
  schoolId: 330106,
  schoolType: { key: "COLLEGE" },
  educationType: { key: "UNDERGRADUATE", value: "本科" },
  schoolName: "浙江工商大学",
  startYear: "2023",
  startMonth: "9",
  endYear: "-1",
  endMonth: "-1",
});
/**
 * The resume has to be replaced before the notifier is used, as its getters read userResume anew
 * on each call.
 */
const edit = (userEducation: UserEducationBean | null) => {
  userResume.set(new MyResumeDetailEntity({ userEducation }));
  return new EducationExpNotifier(fakePage());
};
/**
 * Finds the chip's index by its label. A label that isn't in the list gives -1, and with it no
 * level at all.
 */
const choose = (notifier: EducationExpNotifier, level: string) =>
  notifier.setEducation(educationLevels.findIndex(({ label }) => label === level));

// The form has no schoolType, because a school whose name is still the recorded one is sent with
// its id alone.
test("an untouched entry is sent as it came", () => {
  expect(edit(record).timeText).toBe("2023.9-至今");
  expect(edit(record).formToSend()).toEqual({
    startYear: 2023,
    startMonth: 9,
    endYear: -1,
    endMonth: -1,
    schoolName: "浙江工商大学",
    userEducationId: 6001,
    schoolId: 330106,
    educationType: "UNDERGRADUATE",
  });
});

const listed = { id: "1001", type: "COLLEGE" };

// Each row gives a title, a change and the part of the form that matters; other fields aren't
// compared. While the name stays that of the record, so does the id 330106, even when the new
// level has no school list.
test.each<[string, (notifier: EducationExpNotifier) => void, object]>([
  ["another level with a list", (it) => choose(it, "硕士"), { schoolName: "浙江工商大学", schoolId: 330106 }],
  ["a school of the list", (it) => it.setSchool("浙江大学", listed), { schoolId: "1001", schoolType: "COLLEGE" }],
  [
    "a school of the list, as the name of another kind of school",
    (it) => {
      // The level 其他 has no school list, so the id 1001 doesn't count any more. The name isn't the
      // recorded one either, which leaves "0" as the id and the level's code as the type.
      it.setSchool("浙江大学", listed);
      choose(it, "其他");
    },
    { schoolName: "浙江大学", schoolId: "0", schoolType: "OTHER" },
  ],
  ["a level without a list", (it) => choose(it, "其他"), { schoolId: 330106 }],
  [
    "a typed school",
    (it) => {
      // Typing a name drops the listed school, so its id can't end up beside 杭州二中.
      it.setSchool("浙江大学", listed);
      choose(it, "高中/职高/技校");
      it.setSchool("杭州二中");
    },
    { schoolName: "杭州二中", schoolId: "0", schoolType: "HIGH_SCHOOL" },
  ],
  ["no school", (it) => it.setSchool(""), { schoolName: "", schoolId: null }],
  [
    "a time up to now",
    (it) => it.setSchoolTime(["2024", "03", "至今", ""]),
    { startMonth: 3, endYear: -1, endMonth: -1 },
  ],
])("the school that is shown is the one that is sent: %s", (_, change, sent) => {
  const notifier = edit(record);
  change(notifier);
  expect(notifier.formToSend()).toMatchObject(sent);
});

test("a new entry can be saved once it has a level", () => {
  const notifier = edit(null);
  notifier.setSchool("杭州二中");
  // After a change only a level is asked for, and without a record there is none to fall back on.
  expect(notifier.isSavable).toBe(false);
  choose(notifier, "高中/职高/技校");
  expect(notifier.isSavable).toBe(true);
  // Without a record the form has no userEducationId, and the times that were never chosen are
  // null rather than -1.
  expect(notifier.formToSend()).toEqual({
    startYear: null,
    startMonth: null,
    endYear: null,
    endMonth: null,
    schoolName: "杭州二中",
    schoolId: "0",
    educationType: "HIGH_SCHOOL",
    schoolType: "HIGH_SCHOOL",
  });
});
