import type { ComponentKind } from "../component_manager";

export const jobPublishCompanyDef: ComponentKind<unknown> = { read: () => null, view: () => null };
