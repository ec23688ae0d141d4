import type { Feature } from "../answer";

export const jobLists: Feature = {};
