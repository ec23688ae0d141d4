import type { ComponentKind } from "../component_manager";

export const jobCourse: ComponentKind<unknown> = { read: () => null, view: () => null };
