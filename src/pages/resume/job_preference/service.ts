import { post } from "#http/endpoint";
import { recordData } from "#http/strict_readers";
import { MinePreferenceAlertItemModel } from "./records";

const update = post("accountCenter/userPreference/update/v1", (data) => data);

export const MinePreferenceAlertService = {
  getJobIntentionOrHelper: post("accountCenter/userPreference/query/v1", recordData(MinePreferenceAlertItemModel)),

  /** Both are JSON texts of the chosen entries. */
  updateListData: (userPreferences: string, userQuestions: string) => update({ userPreferences, userQuestions }),
};
