import type { Feature } from "../answer";

export const applying: Feature = {};
