import type { ComponentKind } from "../component_manager";

export const jobDetailCore3: ComponentKind<unknown> = { read: () => null, view: () => null };
