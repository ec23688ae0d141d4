import type { ComponentKind } from "../component_manager";

export const jobSlider: ComponentKind<unknown> = { read: () => null, view: () => null };
