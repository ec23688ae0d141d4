import type { TagModel } from "#kit/form/tag_view";

const professions = [
  ["学生党", "1"],
  ["上班族", "2"],
  ["宝妈", "3"],
  ["待业", "4"],
  ["自由职业", "5"],
] as const;

const makeTag = (title: string, answerId: string): TagModel => ({ title, answerId, selected: false, custom: false });

/** The identities to choose among, after the tag that adds the user's own. */
export function packupProfessionTagModel(addOwn: () => void): TagModel[] {
  return [{ ...makeTag("+自定义", ""), onTap: addOwn }, ...professions.map(([title, id]) => makeTag(title, id))];
}

/** Selects exactly the tag with this title, which is added when it is the user's own. */
export function selectProfession(tags: TagModel[], title: string): void {
  if (title && !tags.some((tag) => tag.title === title)) tags.push(makeTag(title, ""));
  for (const tag of tags) tag.selected = tag.title === title;
}
