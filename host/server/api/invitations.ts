import type { Feature } from "../answer";

export const invitations: Feature = {};
