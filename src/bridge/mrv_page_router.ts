import { type JsonMap, jsonToMapWithStringKey, parseJson } from "#json/json_safety";
import { textOrNull } from "#json/record";
import { reportError } from "#platform/errors";
import { anywhere, type Opener, type PageContext, pageContainerChannel } from "#platform/page_context";
import type { JumpKey, Jumps } from "./jumps";

/** Where a banner, a notice or a job card leads. */
interface BaseUniversalJumpModel {
  jumpKey: string | null;
  param: string | null;
  jumpParam: string | null;
}

/** The fields by which records carry a jump. */
export const jumpFields = { jumpKey: textOrNull, param: textOrNull, jumpParam: textOrNull };

export function isUniversalJumpModel(value: object): value is BaseUniversalJumpModel {
  return "jumpKey" in value && "param" in value && "jumpParam" in value;
}

type Params<K extends JumpKey> = object extends Jumps[K] ? [params?: Jumps[K]] : [params: Jumps[K]];

/**
 * Opens pages, native or the module's own: the host decides from the jump key which one. They open from the page that is
 * named first, and not for a user who has left it. Each opening gives the opened page's result once it has closed, null
 * when it has none.
 */
export const MrvPageRouter = {
  open<K extends JumpKey>(opener: Opener, jumpKey: K, ...[params]: Params<K>): Promise<JsonMap | null> {
    return MrvPageRouter.openAsSent(opener, jumpKey, { ...params });
  },

  /** Opens a page in place of the one that the user is on. */
  async openInstead<K extends JumpKey>(page: PageContext, jumpKey: K, ...params: Params<K>): Promise<void> {
    if (!page.isInView && !(await page.comesBack())) return;
    await page.pop().catch(reportError);
    await MrvPageRouter.open(anywhere, jumpKey, ...params);
  },

  /** For keys that the server sends. */
  openAsSent(opener: Opener, jumpKey: string, params: JsonMap = {}): Promise<JsonMap | null> {
    const entries = Object.entries({ ...params, jumpType: 1 }).map(([key, value]) => ({ key, value }));
    return push(opener, { jumpKey, param: JSON.stringify(entries) });
  },

  openByJumpKeyWithStringParams(opener: Opener, jumpKey: string, param: string): Promise<JsonMap | null> {
    return push(opener, { jumpKey, param });
  },

  openByUniversalJump(opener: Opener, { jumpKey, param, jumpParam }: BaseUniversalJumpModel): Promise<JsonMap | null> {
    return push(opener, { jumpKey, param, jumpParam });
  },
};

async function push(opener: Opener, jump: JsonMap): Promise<JsonMap | null> {
  if (jump.jumpKey === "USER_STATIC_PAGE" && [jump.param, jump.jumpParam].flatMap(targetUrls).some(leavesTheWeb)) {
    reportError(new Error("A web page wasn't opened: its address names another scheme"));
    return null;
  }
  if (!opener.isInView && !(await opener.comesBack())) return null;
  return opener.askOnce(JSON.stringify(jump), async () => {
    const pageResult = await pageContainerChannel.invoke("push", { name: "", arguments: jump });
    return (pageResult as JsonMap | null) ?? null;
  });
}

/**
 * Whether an address names another scheme than the web's: it could start another app, or run as a script. Browsers
 * pass over blanks and control characters in it. A domain with a port is none.
 */
function leavesTheWeb(address: unknown): boolean {
  const domainWithPort = "[a-z\\d-]+(\\.[a-z\\d-]+)+:\\d+([/?#]|$)";
  const scheme = new RegExp(`^(?!https?:|${domainWithPort})[a-z][a-z\\d+.-]*:`, "i");
  return scheme.test(String(address).replace(/[\s\p{C}]/gu, ""));
}

/** The addresses in a jump's parameters: the JSON text of a map or of a list of {key, value}, or an address itself. */
function targetUrls(param: unknown): unknown[] {
  const content = parseJson(param) ?? param;
  if (typeof content === "string") return [content];
  if (!Array.isArray(content)) return [jsonToMapWithStringKey(content).targetUrl];
  return content.map((entry) => jsonToMapWithStringKey(entry)).map(({ key, value }) => key === "targetUrl" && value);
}
