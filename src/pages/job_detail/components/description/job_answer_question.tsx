import type { ComponentKind } from "../component_manager";

export const jobAnswerQuestion: ComponentKind<unknown> = { read: () => null, view: () => null };
