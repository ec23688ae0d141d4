import type { ComponentKind } from "../component_manager";

export const jobDetailHeader: ComponentKind<unknown> = { read: () => null, view: () => null };
