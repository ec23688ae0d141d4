/** The characters as people count them: an emoji is one, however many parts it is made of. */
export function charactersOf(text: string): string[] {
  if (!("Segmenter" in Intl)) return Array.from(text);
  return Array.from(new Intl.Segmenter().segment(text), ({ segment }) => segment);
}

/**
 * Shortens a text to a number of characters. What exceeds the limit is taken from what was typed last, before the
 * caret; the text behind the caret was there before and stays.
 */
export function limitText(text: string, maxLength: number, caret = text.length): { text: string; caret: number } {
  const excess = charactersOf(text).length - maxLength;
  if (excess <= 0) return { text, caret };
  const before = charactersOf(text.slice(0, caret));
  const after = charactersOf(text.slice(caret));
  const kept = before.slice(0, Math.max(0, before.length - excess)).join("");
  return { text: kept + after.slice(0, maxLength).join(""), caret: kept.length };
}
