import { jsonToIntNullable } from "#json/json_safety";
import type { IconContentEntity } from "../icon_content_entity";

/** A requirement as a small picture with words; null for one that the job doesn't make. */
export interface RequirementCell {
  name: string;
  words: string;
}

type Words = (element: IconContentEntity) => string | null;

/** The server sends a number for each choice; others than these require nothing. */
const choice =
  (names: Record<number, string>): Words =>
  ({ content }) =>
    names[jsonToIntNullable(content) ?? 0] ?? null;

const isRequired = ({ content }: IconContentEntity) => jsonToIntNullable(content) === 1;
const nameIfRequired: Words = (element) => (isRequired(element) ? element.name : null);

const wordsByKey: Record<string, Words> = {
  sexRequire: choice({ 1: "男生", 2: "女生" }),
  diploma: choice({ 2: "高中", 3: "大专", 4: "本科", 6: "硕士", 7: "博士" }),
  workType: choice({ 1: "上班族", 2: "学生" }),
  age: ({ content }) => (content === "不限" ? null : `${content}岁以上`),
  dayTimes: ({ content }) => content,
  weekDays: ({ content }) => `${content}天以上`,
  stableMonths: ({ content }) => `${content}个月`,
  trywork: (element) => (isRequired(element) ? "" : null),
  photo: nameIfRequired,
  needHealth: nameIfRequired,
  nucleic: nameIfRequired,
  vaccine: nameIfRequired,
};

const wordsAsSent: Words = ({ strContent }) => strContent ?? "";

export function requirementCell(element: IconContentEntity): RequirementCell | null {
  const { key, name, icon, content } = element;
  if (!icon || !content) return null;
  const words = (Object.hasOwn(wordsByKey, key) ? wordsByKey[key]! : wordsAsSent)(element);
  return words === null ? null : { name: key === "trywork" ? "需要试工" : name, words };
}
