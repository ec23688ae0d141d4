import type { ComponentKind } from "../component_manager";

export const jobDetailRank: ComponentKind<unknown> = { read: () => null, view: () => null };
