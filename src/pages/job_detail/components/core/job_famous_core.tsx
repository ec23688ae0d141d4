import type { ComponentKind } from "../component_manager";

export const jobFamousCore: ComponentKind<unknown> = { read: () => null, view: () => null };
