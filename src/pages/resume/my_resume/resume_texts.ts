import type { MyResumeDetailEntity, UserSchoolPracticesBean } from "#profile/records";

type Text = string | null | undefined | false;
const join = (parts: Text[], separator: string) => parts.filter(Boolean).join(separator);

const isSexGiven = ({ sex }: MyResumeDetailEntity) => Boolean(sex?.key) && sex?.key !== "OTHER";

/** Whom the resume is of: "女生 · 20周岁 · 学生党". */
export function assembleString(resume: MyResumeDetailEntity): string {
  const { sex, age, professionName } = resume;
  const sexText = isSexGiven(resume) && (sex?.key === "FEMALE" ? "女生" : "男生");
  return join([sexText, age !== null && `${age}周岁`, professionName], " · ");
}

/** By how many percent the missing basic information would raise the chance to be taken; 0 when none is missing. */
export function baseInfoRate(resume: MyResumeDetailEntity): number {
  const { name, professionName, age } = resume;
  return (name ? 0 : 20) + (professionName ? 0 : 10) + (age === null ? 10 : 0) + (isSexGiven(resume) ? 0 : 10);
}

/** What the user is looking for: the answers to the questions, then the chosen preferences. */
export function assemblePreferenceString({ userProblemOptions, userPreferencesV1 }: MyResumeDetailEntity): string {
  const answers = userProblemOptions?.map(({ answerContent }) => answerContent) ?? [];
  const preferences = userPreferencesV1?.map(({ content }) => content) ?? [];
  return join([...answers, join(preferences, "、")], " · ");
}

/** Where and when the user had a job: "湖畔书店·2024.03-2024.12". */
export function assemblePartJobExrString({ enterpriseName, startTime, endTime }: UserSchoolPracticesBean): string {
  const period = startTime && endTime && [startTime, endTime].map((time) => time.replaceAll("-", ".")).join("-");
  return join([enterpriseName, period], "·");
}

/** Everything that a job says. By it an entry is known that got no id yet. */
export const practiceText = (practice: UserSchoolPracticesBean): string =>
  join([assemblePartJobExrString(practice), practice.practiceDesc], "\n");
