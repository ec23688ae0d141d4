import { change, post } from "#http/endpoint";
import type { Id } from "#json/json_safety";
import { CoinAccountEntity } from "./asset_records";
import { ActivityStatusEntity, TalvorActivityEntity } from "./play_records";

const getPlay = post("/activityCenter/activity/play/data", TalvorActivityEntity);
const queryFinish = change("/activityCenter/activity/play/finish/query", ActivityStatusEntity, { isRepeatable: true });
const finishPlay = change("/activityCenter/activity/play/finish", ActivityStatusEntity, {
  thing: (form) => form instanceof FormData && form.get("activityId"),
});

export const ActivityService = {
  /** The one play of a small activity. */
  getPlay: (activityId: number) => getPlay({ activityId }),

  /** What the user has just got for a play that the server itself sees finished, as a watched video. It may pay only now. */
  queryFinish: (activityId: number) => queryFinish({ activityId }),

  /** Tells the server that the user has done a play, and gives what it has brought. This endpoint takes no other form. */
  finishActivity(activityId: number, playId?: Id | null) {
    const form = new FormData();
    form.append("activityId", String(activityId));
    if (playId != null) form.append("playId", String(playId));
    return finishPlay(form);
  },
};

export const CoinService = {
  getCoinAccount: post("drinkCenter/primary/user/memberAccount", CoinAccountEntity),
};
