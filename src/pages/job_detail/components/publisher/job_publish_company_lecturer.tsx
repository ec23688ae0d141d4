import type { ComponentKind } from "../component_manager";

export const jobPublishCompanyLecturer: ComponentKind<unknown> = { read: () => null, view: () => null };
