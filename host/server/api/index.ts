import type { Answers } from "../answer";
import { collections } from "./collections";
import { moduleGroups } from "./module_groups";

/** The whole API: one line for each feature. */
export const answers: Answers = {
  ...moduleGroups,
  ...collections,
};
