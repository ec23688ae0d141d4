import type { Feature } from "../answer";

export const coinMall: Feature = {};
