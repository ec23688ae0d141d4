import type { ComponentKind } from "../component_manager";

export const jobRecommendItem: ComponentKind<unknown> = { read: () => null, view: () => null };
