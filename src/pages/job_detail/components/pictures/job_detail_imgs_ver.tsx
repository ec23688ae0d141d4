import type { ComponentKind } from "../component_manager";

export const jobDetailImgsVer: ComponentKind<unknown> = { read: () => null, view: () => null };
