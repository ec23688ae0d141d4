import { stepLayouts } from "./apply_steps";
import type { SignDetailBean } from "./records";

export type DescriptionKind = "plain" | "contact" | "similar jobs";

interface SignUpStatus {
  /** What the description leads to, after its last comma. Some statuses have none. */
  description?: DescriptionKind;
  steps: (typeof stepLayouts)[keyof typeof stepLayouts];
  /** Whether the page starts at the status: the job itself matters less by now. */
  comesFirst?: boolean;
}

const reviewed: SignUpStatus = { description: "similar jobs", steps: stepLayouts.reviewed, comesFirst: true };

const statuses = new Map(
  (
    [
      [[4], { steps: stepLayouts.overdue }],
      [[5, 6, 10, 15, 20], { description: "similar jobs", steps: stepLayouts.refused, comesFirst: true }],
      [[7, 8], { description: "similar jobs", steps: stepLayouts.cancelled, comesFirst: true }],
      [[25], { description: "plain", steps: stepLayouts.applied }],
      [[30, 40], { description: "contact", steps: stepLayouts.applied }],
      [[50, 51, 99, 100], { description: "contact", steps: stepLayouts.hired }],
    ] satisfies [number[], SignUpStatus][]
  ).flatMap(([codes, status]) => codes.map((code): [number, SignUpStatus] => [code, status])),
);

/** How the page tells where an application stands; null when there is nothing to draw. */
export function statusOf({ isEvaluated, secondStatus }: SignDetailBean): SignUpStatus | null {
  return isEvaluated ? reviewed : (statuses.get(secondStatus ?? 0) ?? null);
}
