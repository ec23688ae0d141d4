import type { Answers } from "../answer.ts";
import { collections } from "./collections.ts";
import { moduleGroups } from "./module_groups.ts";

/** The whole API: one line for each feature. */
export const answers: Answers = {
  ...moduleGroups,
  ...collections,
};
