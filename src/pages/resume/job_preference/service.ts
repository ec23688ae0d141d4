import { change, post } from "#http/endpoint";
import { MinePreferenceAlertItemModel } from "./records";

const update = change("accountCenter/userPreference/update/v1");

export const MinePreferenceAlertService = {
  getJobIntentionOrHelper: post("accountCenter/userPreference/query/v1", MinePreferenceAlertItemModel),

  /** Both are JSON texts of the chosen entries. */
  updateListData: (userPreferences: string, userQuestions: string) => update({ userPreferences, userQuestions }),
};
