import type { ComponentKind } from "../component_manager";

export const jobFamousBrandInfo: ComponentKind<unknown> = { read: () => null, view: () => null };
