import type { ComponentKind } from "../component_manager";
import type { RecommendedJob } from "./recommended_job";

/** Its rows are made by the job's notifier, and not by the server. */
export const jobRecommendItem: ComponentKind<RecommendedJob> = { read: () => null, view: () => null };
