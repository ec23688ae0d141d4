import type { SampleJob } from "../samples/jobs";

/** A component's data for a job, as the server sends it under "componentData". */
export type ComponentSample = (job: SampleJob) => {
  /** Gives the component a tab. */
  locationTabName?: string;
  titleInfo?: { title?: string; subTitle?: string };
  widgetInfo?: unknown;
};
