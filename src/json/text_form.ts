/** A value as people read it in reports: {key: value, other: [1, 2]}. */
export function textForm(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(textForm).join(", ")}]`;
  if (typeof value !== "object" || value === null) return String(value);
  return `{${Object.entries(value)
    .map(([key, member]) => `${key}: ${textForm(member)}`)
    .join(", ")}}`;
}
