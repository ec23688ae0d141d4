import { boolOrNull, idOrNull, intOrNull, list, record, textOrNull } from "#json/record";

/** One choice of a preference group; a custom one was added by the user. */
export class Contents extends record({ custom: boolOrNull, selected: boolOrNull, content: textOrNull }) {}

/** A group of choices: industries and positions (id 1), salary (2), hours (3), city (4) or another. */
export class Preferences extends record({
  id: idOrNull,
  preferenceDesc: textOrNull,
  contents: list(Contents),
  weight: intOrNull,
}) {}

export class Answers extends record({
  answerId: idOrNull,
  title: textOrNull,
  selected: boolOrNull,
  type: intOrNull,
}) {}

/** A question about the wanted job; type 1 takes one answer, any other several. */
export class Problems extends record({
  problemId: idOrNull,
  title: textOrNull,
  type: intOrNull,
  answers: list(Answers),
}) {}

/** Everything that the user is asked about the wanted job, with what is chosen now. */
export class MinePreferenceAlertItemModel extends record({
  preferences: list(Preferences),
  problems: list(Problems),
}) {}
