import type { ComponentKind } from "../component_manager";

export const jobDetailCore2: ComponentKind<unknown> = { read: () => null, view: () => null };
