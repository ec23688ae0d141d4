import type { ComponentKind } from "../component_manager";

export const jobRequireNormal1: ComponentKind<unknown> = { read: () => null, view: () => null };
