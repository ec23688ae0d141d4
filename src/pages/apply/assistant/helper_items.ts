import type { TagModel } from "#kit/form/tag_view";
import type { UserImagesBean } from "#profile/records";
import { MinePreferenceAlertTagViewModel } from "#profile/tags/mine_preference_alert_tag_view_model";
import type { RecruitmentProblem, ResumeOption, ResumeOptionVOS } from "./records";

/** How a field of the resume is asked for. Only a choice can be changed here once it is known. */
type FieldKind = "text" | "date" | "sex" | "choice";

interface Field {
  kind: FieldKind;
  /** What can be chosen, by the answer that is sent. */
  choices?: readonly (readonly [answerId: string, title: string])[];
}

const titles = (...names: string[]) => names.map((name) => [name, name] as const);

/** The fields of a resume that an employer can ask for; others aren't shown. */
const fields: Readonly<Record<string, Field>> = {
  name: { kind: "text" },
  birthday: { kind: "date" },
  userSex: {
    kind: "sex",
    choices: [
      ["1", "男"],
      ["2", "女"],
    ],
  },
  professionName: { kind: "choice", choices: titles("学生党", "上班族", "宝妈", "待业", "自由职业") },
  healthCertificate: {
    kind: "choice",
    choices: [
      ["1", "是"],
      ["2", "否(但可办理)"],
      ["3", "否(不愿办理)"],
    ],
  },
  industryExperience: {
    kind: "choice",
    choices: [
      ["1", "是"],
      ["2", "否"],
    ],
  },
  educationType: {
    kind: "choice",
    choices: [
      ["2", "高中/职高/技校"],
      ["3", "专科"],
      ["4", "本科"],
      ["6", "硕士"],
      ["7", "博士"],
    ],
  },
};

/** A field of the resume; what the user enters goes into the option itself. */
export interface ResumeItem {
  kind: FieldKind;
  option: ResumeOption;
  tags: TagModel[];
}

/** One thing that the employer wants, as the form asks for it. */
export type HelperItem =
  | { kind: "question"; problem: RecruitmentProblem; group: MinePreferenceAlertTagViewModel }
  | { kind: "pictures"; pictures: UserImagesBean[] }
  | ResumeItem;

/** What is known already. */
export interface Answered {
  title: string;
  answer: string;
  pictures?: UserImagesBean[];
}

/** The items that the form can ask for, in the employer's order. */
export function readItems(wanted: readonly ResumeOptionVOS[]): HelperItem[] {
  return wanted.flatMap(({ recruitmentProblem, resumeOption, userImageList }): HelperItem[] => {
    if (recruitmentProblem) {
      return [{ kind: "question", problem: recruitmentProblem, group: groupOf(recruitmentProblem) }];
    }
    if (!resumeOption) return userImageList ? [{ kind: "pictures", pictures: userImageList }] : [];
    const field = fields[resumeOption.key ?? ""];
    if (!field) return [];
    if (field.kind !== "choice") resumeOption.locationValue = resumeOption.value;
    return [{ kind: field.kind, option: resumeOption, tags: tagsOf(field, resumeOption.value) }];
  });
}

function groupOf({ id, description, type, recruitmentProblemOptions }: RecruitmentProblem) {
  return new MinePreferenceAlertTagViewModel({
    id: String(id ?? ""),
    title: description,
    kind: "answer",
    type: type === null ? undefined : String(type),
    tags: (recruitmentProblemOptions ?? []).map((option) => ({
      title: option.optionTitle ?? "",
      answerId: String(option.id ?? ""),
      selected: option.check === true,
      custom: false,
    })),
  });
}

function tagsOf({ choices = [] }: Field, value: string | null): TagModel[] {
  return choices.map(([answerId, title]) => ({ title, answerId, selected: answerId === value, custom: false }));
}

/** What the resume or an earlier answer says to an item; null when it has to be asked for. */
export function answerOf(item: HelperItem): Answered | null {
  switch (item.kind) {
    case "question": {
      const { selectedTags } = item.group;
      if (selectedTags.length === 0) return null;
      return { title: item.problem.title ?? "", answer: selectedTags.map(({ title }) => title).join("、") };
    }
    case "pictures":
      return item.pictures.length > 0 ? { title: "你的头像", answer: "", pictures: [...item.pictures] } : null;
    default: {
      const answer = answerText(item.option); // "" for a value that stands for "unknown", too
      return answer ? { title: item.option.titleDesc, answer } : null;
    }
  }
}

/** The words for a field's value. A profession may be in the user's own. */
function answerText({ key, value }: ResumeOption): string {
  const { choices } = fields[key ?? ""] ?? {};
  return (choices && key !== "professionName" ? choices.find(([answerId]) => answerId === value)?.[1] : value) ?? "";
}

/** The form as the server takes it: the answers, and the fields of the resume that have a value. */
export function formToSend(partJobApplyId: string, items: readonly HelperItem[]): Record<string, string> {
  return describe(partJobApplyId, items, {
    answer: ({ answerId }) => answerId,
    field: ({ kind, option }) => (kind === "choice" ? option.value : option.locationValue),
  });
}

/** The same in words, for tracking. */
export function formToTrack(partJobApplyId: string, items: readonly HelperItem[]): Record<string, string> {
  return describe(partJobApplyId, items, {
    answer: ({ title }) => title,
    field: ({ option }) => answerText(option),
  });
}

interface Texts {
  answer(tag: TagModel): string;
  field(item: ResumeItem): string | null;
}

function describe(partJobApplyId: string, items: readonly HelperItem[], texts: Texts): Record<string, string> {
  const problems: { id: string; answerId?: string }[] = [];
  const resume: Record<string, string> = {};
  for (const item of items) {
    if (item.kind === "question" && item.group.tags.length > 0) {
      const answerId = item.group.selectedTags.map((tag) => `${texts.answer(tag)},`).join("");
      problems.push({ id: item.group.id, ...(answerId && { answerId }) });
    } else if ("option" in item) {
      const value = texts.field(item);
      if (value) resume[item.option.key ?? ""] = value;
    }
  }
  return { partJobApplyId, partJobProblemList: JSON.stringify(problems), ...resume };
}
