import { boolOrNull, intOrNull, list, record, textOrNull } from "#json/record";

/** One switch of a group; `type` is the server's own and goes back as it came. */
export class MsgItemData extends record({
  title: textOrNull,
  desc: textOrNull,
  type: intOrNull,
  value: boolOrNull,
}) {}

/** A group of switches. The server always takes back the whole group. */
export class MsgDataNet extends record({ content: list(MsgItemData), configType: intOrNull }) {}

export const configTypes = {
  /** What the user is told of. */
  messages: 1,
  /** How: by banner, by vibration. */
  announcement: 3,
} as const;

/** Titles, as the server names them, of the switches that mean something to the app. */
export const switchTitles = {
  system: "系统通知",
  personalized: "个性化开关",
  banner: "顶部横幅提醒",
  vibration: "震动提醒",
} as const;

/** The switch for messages that are chosen for the user. */
export function findPersonalizedSwitch(groups?: readonly MsgDataNet[] | null): MsgItemData | undefined {
  return groups
    ?.filter(({ configType }) => configType === configTypes.messages)
    .flatMap(({ content }) => content ?? [])
    .find(({ title }) => title === switchTitles.personalized);
}
