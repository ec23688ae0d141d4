import { perSession, type Session } from "../../session";
import { cancelOrder, orderOf } from "../fee_orders";

export type Stage =
  | "waiting"
  | "queueing"
  | "unpaid"
  | "interview"
  | "arrived"
  | "accepted"
  | "finished"
  | "reviewed"
  | "cancelled"
  | "refused"
  | "outOfTime";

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
  /** Whether the interview's place is too far away for a search of the way. */
  isFarAway?: boolean;
  hasOnlineInterview?: boolean;
}

/** Those with a fee have the ids of its orders. */
const first: Partial<Application>[] = [
  { stage: "waiting" },
  { stage: "interview", contactWay: 5, isContacted: true },
  { stage: "unpaid", id: 5101 },
  { stage: "accepted", contactWay: 5 },
  { stage: "queueing", contactWay: 0 },
  { stage: "waiting", hasOnlineInterview: true, contactWay: 0 },
  { stage: "waiting", id: 5104, isContacted: true },
  { stage: "finished", isContacted: true },
  { stage: "reviewed", contactWay: 5, isContacted: true },
  { stage: "refused" },
  { stage: "cancelled" },
  { stage: "cancelled", id: 5107 },
  { stage: "outOfTime" },
  { stage: "interview", isFarAway: true, isContacted: true },
];
const later: Stage[] = ["reviewed", "refused", "finished", "cancelled", "reviewed"];
const jobTypes = [0, 0, 3, 0, 0, 1];

/** The user's applications, latest first: one in every state, then enough of the past for a second page. */
const store = perSession<Application[]>(() =>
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

export function applications(session: Session): Application[] {
  const all = store(session);
  for (const application of all) {
    const payStatus = application.stage === "unpaid" ? orderOf(application.id, session)?.payStatusV1 : null;
    if (payStatus === 30) application.stage = "waiting";
    if (payStatus === 10) application.stage = "cancelled";
  }
  return all;
}

export function findApplication(id: string | undefined, session: Session): Application | undefined {
  return applications(session).find((application) => String(application.id) === id);
}

/** The user does something about an application. */
export function moveOn(id: string | undefined, stage: Stage, session: Session): void {
  const application = findApplication(id, session);
  if (application) application.stage = stage;
  if (id && stage === "cancelled") cancelOrder(id, session);
}

const day = 86_400_000;

/** The moment so many minutes after the user has applied, as the server writes it. */
export function timeAfterApplying({ daysAgo }: Application, minutes = 0): string {
  const time = new Date(Date.now() - daysAgo * day - 3_600_000 + minutes * 60_000 + 8 * 3_600_000);
  return time.toISOString().slice(0, 16).replace("T", " ");
}
