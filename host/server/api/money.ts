import type { Feature } from "../answer";

export const money: Feature = {};
