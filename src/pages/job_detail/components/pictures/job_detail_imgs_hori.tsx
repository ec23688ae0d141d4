import type { ComponentKind } from "../component_manager";

export const jobDetailImgsHori: ComponentKind<unknown> = { read: () => null, view: () => null };
