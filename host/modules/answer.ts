import type { StandInHost } from "../stand_in_host";

export interface HostAnswer {
  code: number;
  msg: string;
  data: unknown;
}

/** A method gives the answer's data, or a `Refusal`. */
export type Method = (params: never, host: StandInHost) => unknown;

export class Refusal {
  constructor(
    readonly msg: string,
    readonly data: unknown = null,
  ) {}
}
