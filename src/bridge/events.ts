/*
 * Holds one table of events, from which both the compile-time types and the run-time reading are
 * derived. Each entry maps parameter names to field readers; EventName and EventParams take their
 * types from those readers, and readEventParams runs the same readers over what a sender gave. An
 * event is therefore added or changed in the table alone.
 */
import { any, bool, boolOrNull, type Field, id, text } from "#json/record";

// biome-ignore lint/suspicious/noExplicitAny: a parameter may be of any type
type Parameters = Record<string, Field<any>>;

/** What concerns one job. */
const ofJob = { partJobId: text };

/** Every event between pages and the host by its name, with the form of its parameters. */
const events = {
  // From the host.
  MRVLoginNotfication: { isLogin: bool },
  location_success: {},
  select_picture_callback: { imgUrls: any, isSelectHeader: boolOrNull },
  request_permission_callback: { permissionName: text },
  authorize_callback_notification: { isSuccess: bool },
  select_school_callback: { schoolName: text, schoolId: text, schoolType: text },
  get_home_address_event: { isRefreshList: bool },
  apply_partJob_success_notification: ofJob,
  apply_partJob_fail_notification: { partJobId: text, errorMsg: text },
  jobUserProtocolInfo: { protocolTxt: text, partJobId: text },
  pay_order_success_notification: {},
  NotifyStatusDidChange: { isOpen: bool, subOperateSucc: bool },
  showLeadNotifiRedDot: { showRed: any },
  kMRVBrowserJobFinishedNotifi: { partJobId: id, actId: id },

  // From the module, and some from the host as well.
  MRVLoginOutNotfication: {},
  jobDetailRefresh: ofJob,
  jobDetailRefreshFromModule: { jobDetail: text, layoutInfo: text, partJobId: text, seckill: any, uniqueId: text },
  noJobInView: { uniqueId: text },
  workDetailRebuild: { workData: any, partJobId: text },
  jobDetailRequestErrorEvent: { partJobId: text, seckill: any },
  refreshRecommendJobList: ofJob,
  frameDrawFinish: {},
  contactIM: {},
  partJob_collection_changed_notification: { partJobId: text, hasFavorite: bool, partJobFavoriteId: text },
  userResumeInfoDidChange: {},
  realNameAuthSuccess: {},
  editJobIntentionSuccess: {},
  ShowOneClickApplyPageNotif: {},
  apply_finish_event: { partJobId: text, isSuccess: bool },
  apply_pay_notification: ofJob,
  im_helper_form_commit_success_notification: {},
  message_submit_success_notification: {},
  minePageWillAppear: {},
  push_switch_notification: { systemPush: bool, personalizedPush: bool },
  global_msg_switch_notification: { isOpen: bool },
  global_msg_vibrate_notification: { isOpen: bool },
  receive_award_success: {},
  save_user_address_success: {},
  seckill_job_refresh_event: {},
} satisfies Record<string, Parameters>;

/**
 * The union of literal names survives because the table is checked with "satisfies"; annotated as
 * a Record<string, Parameters>, it would widen to string and a misspelt name would compile.
 */
export type EventName = keyof typeof events;
export type EventParams<N extends EventName> = {
  [K in keyof (typeof events)[N]]: (typeof events)[N][K] extends Field<infer T> ? T : never;
};

/** Reads the parameters of an event, whoever has sent it. */
export function readEventParams<N extends EventName>(name: N, params: Record<string, unknown>): EventParams<N> {
  // The annotation widens the differing readers of an event to one common type, so that a single
  // loop can run them.
  const fields: [string, Field<unknown>][] = Object.entries(events[name]);
  // Goes by the table's keys, not the sender's: { partJobId: 1, other: 2 } for jobDetailRefresh
  // gives { partJobId: "1" }. A listed parameter that wasn't sent reaches its reader as undefined,
  // and an event without fields gives an empty object.
  return Object.fromEntries(fields.map(([key, read]) => [key, read(params[key])])) as EventParams<N>;
}
