import type { ComponentKind } from "../component_manager";

export const jobStep: ComponentKind<unknown> = { read: () => null, view: () => null };
