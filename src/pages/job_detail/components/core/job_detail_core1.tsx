import type { ComponentKind } from "../component_manager";

export const jobDetailCore1: ComponentKind<unknown> = { read: () => null, view: () => null };
