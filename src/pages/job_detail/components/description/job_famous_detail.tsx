import type { ComponentKind } from "../component_manager";

export const jobFamousDetail: ComponentKind<unknown> = { read: () => null, view: () => null };
