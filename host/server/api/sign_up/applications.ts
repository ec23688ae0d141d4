import { perSession, type Session } from "../../session";

export type Stage =
  "waiting" | "queueing" | "unpaid" | "accepted" | "finished" | "reviewed" | "cancelled" | "refused" | "outOfTime";

export interface Application {
  id: number;
  partJobId: number;
  stage: Stage;
  /** 0 part-time, 1 full-time, 3 internship. */
  jobType: number;
  daysAgo: number;
  /** 0 chat, 2 WeChat, 5 telephone. */
  contactWay: number;
  isContacted: boolean;
  interview?: "online" | "on site" | "far away";
  /** `payStatusV1` of the application's fee, if there is one. */
  feeStatus?: number;
}

const first: Partial<Application>[] = [
  { stage: "waiting", contactWay: 2 },
  { stage: "waiting", interview: "on site", contactWay: 5, isContacted: true },
  { stage: "unpaid", feeStatus: 20 },
  { stage: "accepted", contactWay: 5 },
  { stage: "queueing", contactWay: 0 },
  { stage: "waiting", interview: "online", contactWay: 0 },
  { stage: "waiting", feeStatus: 30, contactWay: 2, isContacted: true },
  { stage: "finished", contactWay: 2, isContacted: true },
  { stage: "reviewed", contactWay: 5, isContacted: true },
  { stage: "refused" },
  { stage: "cancelled" },
  { stage: "cancelled", feeStatus: 50 },
  { stage: "outOfTime" },
  { stage: "waiting", interview: "far away", contactWay: 2, isContacted: true },
];
const later: Stage[] = ["reviewed", "refused", "finished", "cancelled", "reviewed"];
const jobTypes = [0, 0, 3, 0, 0, 1];

/** The user's applications, latest first: one in every state, then enough of the past for a second page. */
export const applications = perSession<Application[]>(() =>
  Array.from({ length: 34 }, (_, index) => ({
    id: 5001 + index,
    partJobId: 1001 + index,
    stage: later[index % later.length] ?? "reviewed",
    jobType: jobTypes[index % jobTypes.length] ?? 0,
    daysAgo: index < 6 ? index : index * 2,
    contactWay: 2,
    isContacted: false,
    ...first[index],
  })),
);

export function findApplication(id: string | undefined, session: Session): Application | undefined {
  return applications(session).find((application) => String(application.id) === id);
}

const day = 86_400_000;

/** The moment so many minutes after the user has applied, as the server writes it. */
export function timeAfterApplying({ daysAgo }: Application, minutes = 0): string {
  const time = new Date(Date.now() - daysAgo * day - 3_600_000 + minutes * 60_000 + 8 * 3_600_000);
  return time.toISOString().slice(0, 16).replace("T", " ");
}
