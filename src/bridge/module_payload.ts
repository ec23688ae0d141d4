import type { JsonMap } from "#json/json_safety";

/**
 * What the host last said of big data and A/B tests. Every later request for module data carries it, so that the
 * server chooses the same variants as the host does.
 */
export const modulePayload: { bigdataExtraInfo: unknown; abTest: unknown } = { bigdataExtraInfo: null, abTest: null };

/** The payload as a form field, or no field while nothing is known. */
export function payloadField(): { payload?: string } {
  const known: JsonMap = {};
  for (const [key, value] of Object.entries(modulePayload)) {
    if (value !== null && value !== undefined) known[key] = value;
  }
  return Object.keys(known).length > 0 ? { payload: JSON.stringify(known) } : {};
}
