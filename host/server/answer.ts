import type { Session } from "./session";

/** The fields of a request, form and query alike; of an uploaded file its name. */
export type Form = Record<string, string>;

/** Gives the answer's data, or a whole `Envelope`. */
export type Answer = (form: Form, session: Session) => unknown;

/** Answers by path, written as the module writes it. */
export type Answers = Record<string, Answer>;

/** What a feature of the sample API answers. */
export interface Feature {
  paths?: Answers;
  /** Groups of the module list by group id; the form is the group's business parameters. */
  groups?: Record<number, Answer>;
  /** Item lists of the module collection by module id; the form is the module's business parameters. */
  modules?: Record<string, Answer>;
}

/** An answer that is more than data: a refusal, or a success with a code or message of its own. */
export class Envelope {
  constructor(
    readonly success: boolean,
    readonly code: number,
    readonly msg: string,
    readonly data: unknown = null,
  ) {}
}

export function refuse(msg: string, code = 500): Envelope {
  return new Envelope(false, code, msg);
}
