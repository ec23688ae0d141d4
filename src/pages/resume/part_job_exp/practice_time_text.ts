import { upToNow } from "#kit/picker/time_slot";
import type { UserSchoolPracticesBean } from "#profile/records";

/** From when to when the user had a job: "2019.09-2021.06". An end in this month reads "至今". */
export function practiceTimeText({ startTime, endTime }: UserSchoolPracticesBean, now = new Date()): string {
  if (!startTime || !endTime) return "";
  const end = withDots(endTime);
  const [year, month] = end.split(".").map(Number);
  const endsNow = year === now.getFullYear() && month === now.getMonth() + 1;
  return `${withDots(startTime)}-${endsNow ? upToNow : end}`;
}

/** The server may write "2019-09". */
const withDots = (time: string) => time.replaceAll("-", ".");
