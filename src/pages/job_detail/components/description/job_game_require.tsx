import type { ComponentKind } from "../component_manager";

export const jobGameRequire: ComponentKind<unknown> = { read: () => null, view: () => null };
