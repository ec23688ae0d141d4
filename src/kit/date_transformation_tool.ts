/**
 * Builds the longer texts from the shorter: the seconds are appended to the minute text, which
 * itself begins with the day. The two longer ones reach the others through `this`, so call them on
 * the object.
 */
const twoDigits = (value: number) => String(value).padStart(2, "0");

/** Texts of a moment, given in milliseconds since 1970, in the device's time zone. */
export const DateTransformationTool = {
  /** 2021-03-07 */
  getTimeYMD(ms: number): string {
    const date = new Date(ms);
    return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join("-");
  },

  /** 2021-03-07 09:05:00 */
  getTimeYMDHMS(ms: number): string {
    return `${this.formatTimestamp(ms)}:${twoDigits(new Date(ms).getSeconds())}`;
  },

  /** 2021-03-07 09:05 */
  formatTimestamp(ms: number): string {
    const date = new Date(ms);
    return `${this.getTimeYMD(ms)} ${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
  },
};
