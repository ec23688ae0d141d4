/*
 * Finds the method that a call from the module asks for, and turns its result into an answer.
 * readCall looks a name up among the host modules first and among the plain methods after that;
 * answerHostCall then runs what was found. Splitting the two gives a call its full name even if no
 * method exists for it.
 */
import { ask, showToast } from "../cards";
import { PortError } from "../port";
import type { StandInHost } from "../stand_in_host";
import { type HostAnswer, type Method, Refusal } from "./answer";
import { acmConfig, appUtil, storage, yySwitch } from "./configuration";
import { requestHttpInfo } from "./http";
import { location } from "./location";
import { adManager, localFile, selectPicture } from "./media";
import {
  applyFromModule,
  applyJob,
  applyPay,
  applyResultPage,
  baseInfoDialog,
  jobDetailJumpPlugin,
  jobSquarePlugin,
  minePage,
  navigation,
  openShareBottomWindow,
} from "./page_actions";
import { authorize, permissionManager, pushMsgManager, pushSwitch } from "./permissions";
import { hearEvent, login, userInfo } from "./user";

export type { HostAnswer };

/**
 * For calls that need no result: null still becomes a successful answer with code 0.
 */
const doNothing: Method = () => null;

/** Methods that are called inside a host module. */
const hostModules: Record<string, Record<string, Method>> = {
  userInfo,
  location,
  acmConfig,
  storage,
  appUtil,
  navigation,
  openShareBottomWindow,
  jobDetailJumpPlugin,
  applyResultPage,
  applyJob,
  jobSquarePlugin,
  minePage,
  permissionManager,
  pushSwitch,
  pushMsgManager,
  authorize,
  selectPicture,
  ad_manager: adManager,
  local_file: localFile,
  screenInfo: {
    getScreenInfo: (_params, { settings: { size } }) => ({
      screenWidthDp: size.width,
      screenHeightDp: size.height,
      statusBarHeight: size.statusBarHeight,
    }),
  },
};

/** Methods without a module around them. */
const plainMethods: Record<string, Method> = {
  requestHttpInfo,
  login,
  yySwitch,
  http_report: doNothing,
  response_error: doNothing,
  gateWay_error: doNothing,
  tracker: doNothing,
  tracker_orrin_upload: doNothing,
  moduleProxy: () => ({ proxySwitch: false, proxyIp: "" }),
  ChangeStatusBarStyle: doNothing,
  apply_partJob_no_result_page: applyFromModule,
  apply_pay: applyPay,
  baseInfoDialog,
  nativeToast: (message: string) => showToast(message),
  // Not awaited, so the module gets its answer while the menu is still open.
  showJumpTab: () => void ask("Menu of the page", "", ["Close"]),
  module_native_bus: hearEvent,
};

export interface HostCall {
  /** "storage.getValue", or the bare name of a plain method. */
  name: string;
  params: unknown;
  /**
   * Undefined for an unknown name; this becomes an error only in answerHostCall.
   */
  method: Method | undefined;
}

/** Tells what a call on the bridge channel asks for. */
export function readCall(name: string, argument: unknown): HostCall {
  const hostModule = hostModules[name];
  if (!hostModule) return { name, params: argument, method: plainMethods[name] };
  // For a host module the argument is an envelope and must be an object: "storage" with {method:
  // "getValue", params: {key: "a"}} becomes "storage.getValue" with {key: "a"}. A plain method
  // gets the argument as it came.
  const { method, params = null } = argument as { method: string; params?: unknown };
  return { name: `${name}.${method}`, params, method: hostModule[method] };
}

export async function answerHostCall({ name, params, method }: HostCall, host: StandInHost): Promise<HostAnswer> {
  // Looked up by the full name and before the check for a method, so an overruling answer also
  // works for a call that has none.
  const overruled = host.overruled.get(name);
  if (overruled) return overruled(params);
  if (!method) throw new PortError("notImplemented", name);
  // Awaiting suits plain values and promises alike. A method that returns nothing, such as
  // storage.setValue, answers null.
  const data = (await method(params as never, host)) ?? null;
  // A refusal is an ordinary answer with code 1, whereas an error thrown by a method isn't caught
  // here and rejects the promise.
  return data instanceof Refusal ? { code: 1, msg: data.msg, data: data.data } : { code: 0, msg: "", data };
}
