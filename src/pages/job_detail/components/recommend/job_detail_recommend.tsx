import type { ComponentKind } from "../component_manager";

export const jobDetailRecommend: ComponentKind<unknown> = { read: () => null, view: () => null };
