import type { ComponentKind } from "../component_manager";

export const jobPublishCompanyUnion: ComponentKind<unknown> = { read: () => null, view: () => null };
