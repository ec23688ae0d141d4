import { change, post } from "#http/endpoint";
import { unansweredChanges } from "#http/server_state";
import { MinePreferenceAlertItemModel } from "./records";

const updatePath = "accountCenter/userPreference/update/v1";
const query = post("accountCenter/userPreference/query/v1", MinePreferenceAlertItemModel);
const update = change(updatePath);

export const MinePreferenceAlertService = {
  /** What is being saved is waited for: the user would go on from older choices, and undo it. */
  async getJobIntentionOrHelper(): Promise<MinePreferenceAlertItemModel | null> {
    await unansweredChanges(updatePath);
    return (await query.envelope()).data; // choices count, whatever the answer says of its success
  },

  /** Both are JSON texts of the chosen entries. */
  updateListData: (userPreferences: string, userQuestions: string) => update({ userPreferences, userQuestions }),
};
