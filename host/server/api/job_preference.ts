/*
 * Keeps the job preferences and questionnaire answers of each session. The query returns the
 * stored objects, an update replaces the whole selection in them, and savedPreferences flattens
 * the selected entries for the resume. All three go through the same store, so an update shows in
 * the next query and in the resume.
 */
import type { Feature } from "../answer";
import { perSession, type Session } from "../session";

interface Choice {
  custom: boolean;
  selected: boolean;
  content: string;
}

/**
 * Choices have no id and are matched by text, so a preselected text must be spelled exactly as in
 * contents.
 */
const choices = (contents: string[], selected: string[] = []): Choice[] =>
  contents.map((content) => ({ custom: false, selected: selected.includes(content), content }));

/**
 * Shared by the group's definition and the filter in savedPreferences, which would let the city
 * through if the two differed.
 */
const cityGroup = 4;

/**
 * A function rather than a constant, because updates change the groups in place and a shared list
 * would carry one session's choices into another.
 */
const makePreferences = () => [
  {
    id: 1,
    preferenceDesc: "你想做的行业职位",
    weight: 4,
    contents: choices(["不限", "咖啡师", "服务员", "家教", "促销导购", "活动执行", "客服", "配送"], ["咖啡师"]),
  },
  { id: 2, preferenceDesc: "期望薪资", weight: 3, contents: choices(["不限", "100-200元/天", "200-300元/天"]) },
  { id: 3, preferenceDesc: "兼职时间", weight: 2, contents: choices(["不限", "周末", "工作日晚上", "寒暑假"]) },
  { id: cityGroup, preferenceDesc: "工作城市", weight: 1, contents: choices(["杭州"], ["杭州"]) },
];

/**
 * The answer ids, 11 and 12, then 21 to 24, must be unique across both problems, since an update
 * matches answers by answerId alone.
 */
const makeProblems = () => [
  {
    problemId: 1,
    title: "你想找哪种兼职？",
    type: 1,
    answers: [
      { answerId: 11, title: "周末兼职", selected: true, type: 1 },
      { answerId: 12, title: "长期兼职", selected: false, type: 1 },
    ],
  },
  {
    problemId: 2,
    title: "你看重什么？",
    type: 2,
    answers: ["离学校近", "薪资日结", "时间灵活", "能学到东西"].map((title, index) => ({
      answerId: 21 + index,
      title,
      selected: false,
      type: 1,
    })),
  },
];

const store = perSession(() => ({ preferences: makePreferences(), problems: makeProblems() }));

/** What the resume says of them. The city has a field of its own there. */
export function savedPreferences(session: Session) {
  const { preferences, problems } = store(session);
  const userPreferences = preferences
    .filter(({ id }) => id !== cityGroup)
    .flatMap(({ id, preferenceDesc, contents }) =>
      contents
        .filter(({ selected }) => selected)
        .map(({ content }) => ({ id, preferenceId: id, preferenceDesc, content, cityArea: "" })),
    );
  const userProblemOptions = problems.flatMap(({ problemId, title, type, answers }) =>
    answers
      .filter(({ selected }) => selected)
      .map((answer) => ({ problemId, title, type, answerContent: answer.title })),
  );
  // Both preference keys refer to the same array.
  return { userPreferences, userPreferencesV1: userPreferences, userProblemOptions };
}

interface ChosenPreference {
  preferenceId: number;
  content: string;
  custom?: boolean;
}

export const jobPreference: Feature = {
  paths: {
    "accountCenter/userPreference/query/v1": (_form, session) => store(session),
    "accountCenter/userPreference/update/v1": ({ userPreferences, userQuestions }, session) => {
      // The fallback covers a missing and an empty field alike. As the lists stand for the full
      // selection, leaving one out deselects everything it covers.
      const chosen: ChosenPreference[] = JSON.parse(userPreferences || "[]");
      const answered: { answerId: string }[] = JSON.parse(userQuestions || "[]");
      const { preferences, problems } = store(session);
      for (const group of preferences) {
        // Entries with an empty content are dropped.
        const own = chosen.filter(({ preferenceId, content }) => preferenceId === group.id && content);
        const isChosen = ({ content }: Choice) => own.some((choice) => choice.content === content);
        const offered = group.contents.filter(({ custom }) => !custom);
        const added = own
          .filter(({ custom }) => custom)
          .map(({ content }) => ({ custom: true, selected: true, content }));
        // Offered choices always stay, selected or not, while custom ones are rebuilt from the
        // request and vanish when not sent again. If group 1 receives only a custom "花艺师", "咖啡师"
        // is deselected and "花艺师" is appended as selected.
        group.contents = [...offered.map((choice) => ({ ...choice, selected: isChosen(choice) })), ...added];
      }
      for (const { answers } of problems) {
        for (const answer of answers) {
          // Compared as strings, so the request has to send "21", not the number 21.
          answer.selected = answered.some(({ answerId }) => answerId === String(answer.answerId));
        }
      }
      return null;
    },
  },
};
