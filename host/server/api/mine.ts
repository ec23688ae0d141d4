import type { Feature } from "../answer";

export const mine: Feature = {};
