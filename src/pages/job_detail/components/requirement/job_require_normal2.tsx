import type { ComponentKind } from "../component_manager";

export const jobRequireNormal2: ComponentKind<unknown> = { read: () => null, view: () => null };
