/*
 * Exports a feature that answers no requests.
 */
import type { Feature } from "../answer";

export const jobSquare: Feature = {};
