import type { ComponentKind } from "../component_manager";

export const jobSecurityPromptImg: ComponentKind<unknown> = { read: () => null, view: () => null };
