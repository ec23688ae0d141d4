import type { ComponentKind } from "../component_manager";

export const jobSecurityPromptTxt: ComponentKind<unknown> = { read: () => null, view: () => null };
