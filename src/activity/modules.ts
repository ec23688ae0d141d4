import { ModuleParam } from "#http/module_api";
import { listData } from "#http/readers";
import type { Id } from "#json/json_safety";
import { isAndroid } from "#platform/device";
import { MineAssetsModel, MineNewComerModel } from "./asset_records";
import { TalvorActivityEntity } from "./play_records";

export const assetsModule = new ModuleParam(1119, MineAssetsModel);

export const newcomerModule = new ModuleParam(isAndroid() ? 1140 : 1215, MineNewComerModel);

export const activityIds = { cloudResume: 2214, earlyCheckIn: 2216, signIn: 2220, raffle: 2225 } as const;

export const playTemplates = { signInBonus: 13, signInCalendar: 14, raffle: 15 } as const;

const readPlays = listData(TalvorActivityEntity);

/** The plays of an activity by their template, the first of each. */
export function playsModule(activityId: number): ModuleParam<Map<Id, TalvorActivityEntity>> {
  return new ModuleParam(1216, transformActivityData, { activityId });
}

function transformActivityData(data: unknown): Map<Id, TalvorActivityEntity> {
  const plays = new Map<Id, TalvorActivityEntity>();
  for (const play of readPlays(data)) {
    const template = play.playTemplateId ?? -1;
    if (!plays.has(template)) plays.set(template, play);
  }
  return plays;
}
