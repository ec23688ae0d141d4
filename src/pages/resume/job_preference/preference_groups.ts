import type { TagModel } from "#kit/form/tag_view";
import { MinePreferenceAlertTagViewModel } from "#profile/tags/mine_preference_alert_tag_view_model";
import type { MinePreferenceAlertItemModel, Preferences, Problems } from "./records";

type Group = MinePreferenceAlertTagViewModel;

export interface PreferenceGroups {
  questions: Group[];
  preferences: Group[];
}

/** The preference groups that differ from others, by their id. */
export const groupIds = { industry: "1", salary: "2", hours: "3", city: "4" } as const;

/** What the server asks, ready to be answered; null when it asks nothing. */
export function createListData(
  { problems, preferences }: MinePreferenceAlertItemModel,
  addOwn: (group: Group) => void,
): PreferenceGroups | null {
  if (!problems?.length && !preferences?.length) return null;
  return {
    questions: problems?.map(questionGroup) ?? [],
    preferences: preferences?.map((preference) => preferenceGroup(preference, addOwn)) ?? [],
  };
}

function questionGroup({ problemId, title, type, answers }: Problems): Group {
  return new MinePreferenceAlertTagViewModel({
    kind: "answer",
    title,
    id: String(problemId),
    type: String(type),
    tags: (answers ?? []).map((answer) => ({
      title: answer.title ?? "",
      answerId: String(answer.answerId),
      selected: answer.selected ?? false,
      custom: false,
    })),
  });
}

function preferenceGroup({ id, preferenceDesc, contents }: Preferences, addOwn: (group: Group) => void): Group {
  const tags: TagModel[] = (contents ?? []).map(({ content, selected, custom }, index) => ({
    title: content ?? "",
    answerId: String(index),
    selected: selected ?? false,
    custom: custom ?? false,
  }));
  const [first] = tags;
  const isIndustry = String(id) === groupIds.industry;
  const group: Group = new MinePreferenceAlertTagViewModel({
    kind: "job",
    title: preferenceDesc,
    id: String(id),
    tags,
    maxCount: isIndustry ? 5 : 0,
    minCount: isIndustry ? 1 : 0,
    serverTagCount: contents?.filter(({ custom }) => custom === false).length ?? 0,
    exclusiveTag: first?.title.includes("不限") ? first : null,
  });
  tags.push({ title: "+", answerId: "1000", selected: false, custom: false, onTap: () => addOwn(group) });
  return group;
}

/** The chosen industries as one text, to see whether they have changed. */
export function industryText({ preferences }: PreferenceGroups): string {
  return preferences
    .filter(({ id }) => id === groupIds.industry)
    .flatMap(({ selectedTags }) => selectedTags)
    .map(({ title }) => title)
    .join("|");
}

/** What is chosen, in the form in which it is saved. A group without a choice is saved as an empty one. */
export function choicesToSave({ preferences, questions }: PreferenceGroups) {
  const chosenPreferences = preferences.flatMap(({ id, title, selectedTags }) => {
    const group = { preferenceId: Number(id), preferenceDesc: title };
    if (selectedTags.length === 0) return [{ ...group, content: "" }];
    return selectedTags.map((tag) => ({ ...group, content: tag.title, custom: tag.custom }));
  });
  const answers = questions.flatMap(({ id, selectedTags }) =>
    selectedTags.map(({ answerId }) => ({ problemId: id, answerId })),
  );
  return {
    userPreferences: preferences.length > 0 ? JSON.stringify(chosenPreferences) : "",
    userQuestions: JSON.stringify(answers),
  };
}
