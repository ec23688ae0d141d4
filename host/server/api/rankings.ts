import type { Feature } from "../answer";

export const rankings: Feature = {};
