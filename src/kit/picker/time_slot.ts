/** From when to when something was. The end year may be `upToNow`, without a month then. */
export type TimeSlot = readonly [startYear: string, startMonth: string, endYear: string, endMonth: string];

/** In place of an end year. */
export const upToNow = "至今";

/** "2021.09"; only the year without a month, "" without a year. */
export function monthText(year: string | null | undefined, month: string | null | undefined): string {
  if (!year) return "";
  return month && month !== "-1" ? `${year}.${month}` : year;
}

/** "2021.09-至今"; "" unless both ends are known. */
export function timeSlotText([startYear, startMonth, endYear, endMonth]: readonly (string | null)[]): string {
  return startYear && endYear ? `${monthText(startYear, startMonth)}-${monthText(endYear, endMonth)}` : "";
}

/** The four parts of a text such as "2021.09-至今"; none of an empty text. */
export function parseTimeSlot(text: string): string[] {
  if (!text) return [];
  return text.split("-").flatMap((time) => {
    const [year = "", month = ""] = time.split(".");
    return [year, month];
  });
}
