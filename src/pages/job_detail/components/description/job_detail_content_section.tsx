import type { ComponentKind } from "../component_manager";

export const jobDetailContentSection: ComponentKind<unknown> = { read: () => null, view: () => null };
