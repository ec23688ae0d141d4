/*
 * A job's page is a list of components, which the server names by code. To add or change a kind:
 *
 * 1. Its file is `<family>/<code>.tsx`. It holds the record of the kind's `widgetInfo`, the view, and the kind itself:
 *    `export const jobStep: ComponentKind<WorkStepEntity> = { read: (info) => WorkStepEntity.fromJson(info), view: WorkStepView }`.
 *    `read` runs once; when it gives null or fails, the component takes no place. Each drawing only draws.
 * 2. The view gets a `ComponentAnalyzeEntity` and stands in a `ComponentContainer`, which has the server's title unless
 *    the kind's `frame` says otherwise; cards, strips and texts are in shared.module.css. Of the job around it, it finds
 *    everything in `useProvided(WorkDetailPageNotifier)`: `globalDataBean`, `isInView` (false for a neighbour that waits
 *    beside the screen: no sound, no video, no status bar). What the host counts stands in a `JobTracker`.
 * 3. Its line is in one of two tables: here for what stands on the first screen, in further_components.ts for what
 *    lies below it and comes as a second piece of code. Measure before moving a kind here.
 * 4. Its sample data is in host/server/api/job_detail/, by code.
 */

import { reportError } from "#platform/errors";
import { spareTime } from "#platform/lazy_code";
import { firstPage } from "#platform/page_containers";
import { ComponentManager, type ComponentTable } from "./component_manager";
import { jobDetailCore1 } from "./core/job_detail_core1";
import { jobDetailCore2 } from "./core/job_detail_core2";
import { jobDetailCore3 } from "./core/job_detail_core3";
import { jobFamousCore } from "./core/job_famous_core";
import { jobDetailElevator } from "./elevator/job_detail_elevator";
import { jobDetailHeader } from "./header/job_detail_header";
import { jobPlaceholder } from "./job_placeholder";
import { jobDetailRank } from "./rank/job_detail_rank";
import { jobRequireNormal1 } from "./requirement/job_require_normal1";
import { jobRequireNormal2 } from "./requirement/job_require_normal2";
import { jobTimeLimitSeckill } from "./sale/job_time_limit_seckill";

export const firstScreenComponents: ComponentTable = {
  job_detail_elevator: jobDetailElevator,
  job_detail_header: jobDetailHeader,
  job_famous_core: jobFamousCore,
  job_detail_core1: jobDetailCore1,
  job_detail_core2: jobDetailCore2,
  job_detail_core3: jobDetailCore3,
  job_detail_rank: jobDetailRank,
  job_require_normal1: jobRequireNormal1,
  job_require_normal2: jobRequireNormal2,
  job_placeholder: jobPlaceholder,
  job_time_limit_seckill: jobTimeLimitSeckill,
};

ComponentManager.add(firstScreenComponents, { isComplete: false });

let loading: Promise<void> | null = null;

/** Brings the other kinds, once; after a failure the next call tries again. */
export function loadFurtherComponents(): Promise<void> {
  loading ??= import("./further_components").then(
    ({ furtherComponents }) => ComponentManager.add(furtherComponents, { isComplete: true }),
    (error) => {
      loading = null;
      throw error;
    },
  );
  return loading;
}

// A job that is opened later stands whole at once.
firstPage.then(spareTime).then(loadFurtherComponents).catch(reportError);
