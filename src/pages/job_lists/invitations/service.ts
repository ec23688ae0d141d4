import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { change, post } from "#http/endpoint";
import { fetchModule, ModuleParam } from "#http/module_api";
import { pageOf } from "#http/readers";
import { JobEntity } from "#jobs/job_records";
import { type Id, type JsonMap, jsonToMapWithStringKey, jsonToStringNullable } from "#json/json_safety";
import { AgreementEntity, CardJobEntity } from "./records";

const invitationsGroup = 1123;
const cardGroup = 1063;

export const VirtualInvitationService = {
  getAgreement: post("/accountCenter/userProtocol/match", AgreementEntity),
  saveAgreement: change("/accountCenter/userProtocol/save", undefined, { isAside: true }),
};

const readJobs = pageOf(JobEntity);

/** Some jobs for the deck, with what leads to the next ones. */
export interface InvitationBatch {
  jobs: JobEntity[];
  isEnd: boolean;
  callbackToken: string | null;
}

function readBatch(data: unknown): InvitationBatch {
  const { jobList, callbackToken } = jsonToMapWithStringKey(data);
  const { results, isEnd } = readJobs(jobList);
  return { jobs: results, isEnd: isEnd === true, callbackToken: jsonToStringNullable(callbackToken) };
}

export async function fetchInvitations(pageNum: number, pageSize: number, token: string | null) {
  const params: JsonMap = {
    pageNum: String(pageNum),
    pageSize: String(pageSize),
    labelId: "10921",
    labelName: "courseList",
    sortRules: 1,
    ...(token !== null && pageNum !== 1 && { callbackToken: token }),
  };
  return fetchModule(new ModuleParam(invitationsGroup, readBatch, await HostLocationPlugin.assembleParams(params)));
}

/** The full job of a card; null when the server has it no more. */
export function fetchCard(partJobId: Id): Promise<CardJobEntity | null> {
  return fetchModule(new ModuleParam(cardGroup, CardJobEntity, { partJobId, displayType: 3 }));
}
