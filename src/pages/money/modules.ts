/*
 * Names the modules that the page gets from the server and builds the requests that ask for
 * several of them together. There are three mixes: the whole page, the coins after a task or a
 * sign-in, and further jobs. All of them end in fetchAnswers, which passes the answers on to the
 * shared facts, so whoever follows a fact gets the news whichever mix brought it. Parameters that
 * depend on the phone or on the towns are worked out anew for each request.
 */
import { assets, newcomer } from "#activity/accounts";
import { activityIds, playsModule } from "#activity/modules";
import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { AppUtil } from "#bridge/settings_plugins";
import { fetchModules, type ModuleAnswers, ModuleParam } from "#http/module_api";
import { listData, pageOf } from "#http/readers";
import { BannerEntity } from "#jobs/banner_entity";
import { SecondaryJobsData } from "#jobs/job_records";
import type { JsonMap } from "#json/json_safety";
import { Known } from "#kit/known";
import { KnownModule } from "#kit/known_module";
import { reportError } from "#platform/errors";
import {
  BubbleDialogEntity,
  BubbleListEntity,
  EarnMoneyCoinEntity,
  MakeMoneyWelfareEntity,
  NewerUnionEntity,
  SmallTaskEntity,
} from "./records";
import { SignIn } from "./sign/sign_in";

/**
 * This one and the jobs are plain parameters and not facts: fetchAnswers stores their answers
 * nowhere, and the caller reads them from what it returns.
 */
export const signGuideModule = new ModuleParam(1218, NewerUnionEntity);
export const jobsModule = new ModuleParam(1166, SecondaryJobsData);

export const bubbles = new KnownModule(new ModuleParam(1116, BubbleListEntity));
/** The tasks of the day, the videos among them. */
export const welfare = new KnownModule(new ModuleParam(1071, MakeMoneyWelfareEntity));
export const signIn = new SignIn(playsModule(activityIds.signIn));
/** The coins for looking at jobs. */
export const jobCoins = new KnownModule(new ModuleParam(1118, EarnMoneyCoinEntity));

export const banners = new KnownModule(new ModuleParam(1219, listData(BannerEntity)));
/** What the mascot says. */
export const speech = new KnownModule(new ModuleParam(1117, BubbleDialogEntity));
export const smallTasks = new KnownModule(
  new ModuleParam(1112, pageOf(SmallTaskEntity), { configFlag: "true", pageSize: "3" }),
);

/**
 * The facts that fetchAnswers serves. One that is missing here would not get its answer from these
 * requests, even if its module had been asked for.
 */
const facts = [bubbles, welfare, newcomer, signIn, assets, jobCoins, banners, speech, smallTasks];

/** Keeps true what each task changes, by one request for all of it. */
export const coinFacts = new Known(() => fetchCoinFacts());

/** The same for a sign-in, which changes its calendar, too. */
export const refreshAfterSignIn = () => coinFacts.load(() => fetchCoinFacts(signIn.param)).catch(reportError);

/**
 * A sign-in passes its calendar in as a further module; a plain refresh passes nothing.
 */
async function fetchCoinFacts(...others: ModuleParam[]): Promise<ModuleAnswers> {
  const [bubblesParam, towns] = await Promise.all([bubblesOfPhone(), HostLocationPlugin.assembleParams()]);
  const own = [bubblesParam, welfare.param, newcomer.param];
  return fetchAnswers([...own, ...others, assets.param, withParams(jobCoins.param, towns)]);
}

interface Paging {
  pageNum: number;
  pageSize: number;
}

/** All that the page shows, with the first jobs. */
export async function fetchWholePage(paging: Paging): Promise<ModuleAnswers> {
  const answers = fetchAllFacts(paging);
  // The request is already under way when coinFacts gets it, so the coins load with the page and
  // need no second request. Returning the same promise lets a failure reach the caller.
  await coinFacts.load(() => answers);
  return answers;
}

async function fetchAllFacts(paging: Paging): Promise<ModuleAnswers> {
  const [bubblesParam, towns] = await Promise.all([bubblesOfPhone(), HostLocationPlugin.assembleParams()]);
  return fetchAnswers([
    bubblesParam,
    speech.param,
    welfare.param,
    newcomer.param,
    assets.param,
    banners.param,
    signIn.param,
    smallTasks.param,
    ...jobModules(paging, towns),
    signGuideModule,
  ]);
}

export async function fetchNextJobs(paging: Paging): Promise<ModuleAnswers> {
  return fetchAnswers(jobModules(paging, await HostLocationPlugin.assembleParams()));
}

async function fetchAnswers(params: readonly ModuleParam[]): Promise<ModuleAnswers> {
  // Compared by groupId, because withParams makes new objects that are not the ones the facts
  // hold.
  const ids = params.map(({ groupId }) => groupId);
  // Called before the request goes out, so each fact hears of it at its start. If the request
  // fails, no take is called.
  const takes = facts.filter(({ param }) => ids.includes(param.groupId)).map((fact) => fact.expectAnswer());
  const answers = await fetchModules(params);
  for (const take of takes) take(answers);
  return answers;
}

/** The same group, asked for with parameters of the moment. */
function withParams({ groupId, read }: ModuleParam, bizParam: JsonMap): ModuleParam {
  return new ModuleParam(groupId, read, bizParam);
}

/** The server offers the resume's authorisation only to those who can give it. */
async function bubblesOfPhone(): Promise<ModuleParam> {
  // If the phone can't tell, the failure is reported and the answer counts as no, so the bubbles
  // are still asked for.
  const hasAlipay = await AppUtil.isAliPayInstalled().catch((error) => {
    reportError(error);
    return false;
  });
  return withParams(bubbles.param, { hasAlipay });
}

function jobModules({ pageNum, pageSize }: Paging, towns: JsonMap): ModuleParam[] {
  const filter = { strategyApi: "STRATEGY", labelIds: "10844", positionIdFir: "1034", positionIdSec: "1023" };
  const paging = { pageNum: String(pageNum), pageSize: String(pageSize) };
  // The coins come along with each page of jobs. The towns are spread last and would win over a
  // parameter of the same name.
  return [
    withParams(jobsModule, { ...paging, ...filter, pageCode: "29", ...towns }),
    withParams(jobCoins.param, towns),
  ];
}
