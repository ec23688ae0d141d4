import { Fee, payStatuses, sampleFees } from "./fees";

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
  appliedAt: number;
  /** When the user has brought it to its stage. */
  movedAt?: number;
  /** 0 chat, 2 WeChat, 5 telephone. */
  contactWay: number;
  isContacted: boolean;
  /** Whether the interview's place is too far away for a search of the way. */
  isFarAway?: boolean;
  hasOnlineInterview?: boolean;
}

/** The employer's number there. */
export const contactNoOf = ({ contactWay }: Pick<Application, "contactWay">) =>
  ({ 2: "xinglan-hr", 5: "13800138006" })[contactWay] ?? null;

/** Those with a fee have the ids of its orders. Two are for jobs on rankings. */
const first: Partial<Application>[] = [
  { stage: "waiting" },
  { stage: "interview", contactWay: 5, isContacted: true },
  { stage: "unpaid", id: 5101, partJobId: 1843 },
  { stage: "accepted", contactWay: 5, partJobId: 1102 },
  { stage: "queueing", contactWay: 0 },
  { stage: "waiting", hasOnlineInterview: true, contactWay: 0 },
  { stage: "waiting", id: 5104, isContacted: true },
  { stage: "finished", isContacted: true, partJobId: 5254 },
  { stage: "reviewed", contactWay: 5, isContacted: true },
  { stage: "refused" },
  { stage: "cancelled" },
  { stage: "cancelled", id: 5107 },
  { stage: "outOfTime" },
  { stage: "interview", isFarAway: true, isContacted: true },
];
const later: Stage[] = ["reviewed", "refused", "finished", "cancelled", "reviewed"];
const jobTypes = [0, 0, 3, 0, 0, 1];

const hour = 3_600_000;
const day = 24 * hour;

/** One in every state, then enough of the past for a second page. */
const sampleApplications = () =>
  Array.from(
    { length: 34 },
    (_, index): Application => ({
      id: 5001 + index,
      partJobId: 1801 + index,
      stage: later[index % later.length] ?? "reviewed",
      jobType: jobTypes[index % jobTypes.length] ?? 0,
      appliedAt: Date.now() - hour - (index < 6 ? index : index * 2) * day,
      contactWay: 2,
      isContacted: false,
      ...first[index],
    }),
  );

/** After these the user can apply for the job again. */
const lost: Stage[] = ["cancelled", "refused", "outOfTime"];

export class Applications {
  #all = sampleApplications();
  #fees = sampleFees();
  #lastId = 5900;

  /** Latest first. */
  get all(): Application[] {
    for (const application of this.#all.filter(({ stage }) => stage === "unpaid")) {
      const payStatus = this.feeOf(application.id)?.payStatusV1;
      if (payStatus === payStatuses.cancelled) application.stage = "cancelled";
      else if (payStatus !== payStatuses.waiting) application.stage = "waiting";
    }
    return this.#all;
  }

  find(id: string | number | undefined): Application | undefined {
    return this.all.find((application) => application.id === Number(id));
  }

  /** The application for a job, as long as it holds. */
  ofJob(partJobId: number): Application | undefined {
    return this.all.find((application) => application.partJobId === partJobId && !lost.includes(application.stage));
  }

  feeOf(id: string | number): Fee | undefined {
    return this.#fees[Number(id)]?.lookAt();
  }

  add(partJobId: number, hasFee: boolean): Application {
    const stage = hasFee ? "unpaid" : "waiting";
    const common = { jobType: 0, contactWay: 2, isContacted: false, appliedAt: Date.now() };
    const application: Application = { id: ++this.#lastId, partJobId, stage, ...common };
    if (hasFee) this.#fees[application.id] = new Fee();
    this.#all.unshift(application);
    return application;
  }

  moveOn(id: string | undefined, stage: Stage): void {
    const application = this.find(id);
    if (application) Object.assign(application, { stage, movedAt: Date.now() });
    if (id && stage === "cancelled") this.feeOf(id)?.cancel();
  }
}
