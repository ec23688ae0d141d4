import type { ComponentKind } from "../component_manager";

export const jobPublishCompanyCounselor: ComponentKind<unknown> = { read: () => null, view: () => null };
