import type { Feature } from "../answer";

export const feeOrders: Feature = {};
