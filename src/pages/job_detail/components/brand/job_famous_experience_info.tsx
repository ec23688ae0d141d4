import type { ComponentKind } from "../component_manager";

export const jobFamousExperienceInfo: ComponentKind<unknown> = { read: () => null, view: () => null };
