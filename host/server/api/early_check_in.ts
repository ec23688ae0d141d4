import type { Feature } from "../answer";

export const earlyCheckIn: Feature = {};
