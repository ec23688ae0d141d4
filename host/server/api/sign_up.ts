/*
 * Provides a feature that answers no paths, groups or modules.
 */
import type { Feature } from "../answer";

export const signUp: Feature = {};
