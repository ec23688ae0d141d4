import type { Feature } from "../answer";

export const prizes: Feature = {};
