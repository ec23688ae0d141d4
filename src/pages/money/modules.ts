import { activityIds, assetsModule, newcomerModule, playsModule } from "#activity/modules";
import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { AppUtil } from "#bridge/settings_plugins";
import { fetchModules, type ModuleAnswers, ModuleParam } from "#http/module_api";
import { listData, pageOf } from "#http/readers";
import { watchChanges } from "#http/server_state";
import { BannerEntity } from "#jobs/banner_entity";
import { SecondaryJobsData } from "#jobs/job_records";
import type { JsonMap } from "#json/json_safety";
import { reportError } from "#platform/errors";
import {
  BubbleDialogEntity,
  BubbleListEntity,
  EarnMoneyCoinEntity,
  MakeMoneyWelfareEntity,
  NewerUnionEntity,
  SmallTaskEntity,
} from "./records";

export const bubblesModule = new ModuleParam(1116, BubbleListEntity);
export const welfareModule = new ModuleParam(1071, MakeMoneyWelfareEntity);
export const signInModule = playsModule(activityIds.signIn);
export const bannersModule = new ModuleParam(1219, listData(BannerEntity));
export const speechModule = new ModuleParam(1117, BubbleDialogEntity);
export const smallTasksModule = new ModuleParam(1112, pageOf(SmallTaskEntity), { configFlag: "true", pageSize: "3" });
export const signGuideModule = new ModuleParam(1218, NewerUnionEntity);
export const jobsModule = new ModuleParam(1166, SecondaryJobsData);
export const coinsModule = new ModuleParam(1118, EarnMoneyCoinEntity);
export { assetsModule, newcomerModule };

/** The answer of one request for the whole page. Each part takes its groups out of it; several share one. */
export class MoneyAnswers {
  /** Whether it still holds, as far as the module knows. */
  readonly isCurrent = watchChanges();

  constructor(
    private readonly params: readonly ModuleParam[],
    private readonly answers: ModuleAnswers,
  ) {}

  /** Null when the group wasn't asked for, has no data, or can't be had: that costs nothing but its own part. */
  get<T>({ groupId }: ModuleParam<T>): T | null {
    const asked = this.params.find((param) => param.groupId === groupId);
    return asked ? this.answers.getOrNull(asked as ModuleParam<T>) : null;
  }
}

interface Paging {
  pageNum: number;
  pageSize: number;
}

/** All that the page shows, with the first jobs. */
export async function fetchWholePage(paging: Paging): Promise<MoneyAnswers> {
  const [bubbles, towns] = await Promise.all([bubblesOfPhone(), HostLocationPlugin.assembleParams()]);
  return fetchAnswers([
    bubbles,
    speechModule,
    welfareModule,
    newcomerModule,
    assetsModule,
    bannersModule,
    signInModule,
    smallTasksModule,
    ...jobModules(paging, towns),
    signGuideModule,
  ]);
}

export async function fetchNextJobs(paging: Paging): Promise<MoneyAnswers> {
  return fetchAnswers(jobModules(paging, await HostLocationPlugin.assembleParams()));
}

/** Whatever shows coins, for after a task. */
export async function fetchCoins({ withSignIn = false } = {}): Promise<MoneyAnswers> {
  const [bubbles, towns] = await Promise.all([bubblesOfPhone(), HostLocationPlugin.assembleParams()]);
  const signIn = withSignIn ? [signInModule] : [];
  return fetchAnswers([
    bubbles,
    welfareModule,
    newcomerModule,
    ...signIn,
    assetsModule,
    withParams(coinsModule, towns),
  ]);
}

async function fetchAnswers(params: readonly ModuleParam[]): Promise<MoneyAnswers> {
  return new MoneyAnswers(params, await fetchModules(params));
}

/** The same group, asked for with parameters of the moment. */
function withParams({ groupId, read }: ModuleParam, bizParam: JsonMap): ModuleParam {
  return new ModuleParam(groupId, read, bizParam);
}

/** The server offers the resume's authorisation only to those who can give it. */
async function bubblesOfPhone(): Promise<ModuleParam> {
  const hasAlipay = await AppUtil.isAliPayInstalled().catch((error) => {
    reportError(error);
    return false;
  });
  return withParams(bubblesModule, { hasAlipay });
}

function jobModules({ pageNum, pageSize }: Paging, towns: JsonMap): ModuleParam[] {
  const filter = { strategyApi: "STRATEGY", labelIds: "10844", positionIdFir: "1034", positionIdSec: "1023" };
  const paging = { pageNum: String(pageNum), pageSize: String(pageSize) };
  return [withParams(jobsModule, { ...paging, ...filter, pageCode: "29", ...towns }), withParams(coinsModule, towns)];
}
