import { AcmPlugin, StorageUtil } from "#bridge/settings_plugins";
import { jsonToString } from "#json/json_safety";
import { DateTransformationTool } from "#kit/date_transformation_tool";
import { reportError } from "#platform/errors";

const dateKey = "createInvitationNumDate";
const numKey = "invitationNum";
const restKey = "restInvitationNum";
/** How many invitations a day has at least and at most, unless the operator says otherwise. */
const usualRange = "5,10";

/** How many invitations the user gets today, and how many of them are still unseen. The host keeps both. */
export class InvitationQuota {
  invitationNum = 0;
  restInvitationNum = 0;
  /** Whether today's number was drawn here and hasn't been compared yet with what the server really has. */
  isNew = false;
  /** Cards can follow each other faster than the host answers; each of them counts. */
  #counting = Promise.resolve();

  /** Takes up today's numbers, or draws them. */
  async refresh(): Promise<void> {
    await this.#counting;
    const [date, num, rest] = await Promise.all([dateKey, numKey, restKey].map(read));
    if (date?.slice(0, 10) !== DateTransformationTool.getTimeYMD(Date.now())) return this.#draw();
    this.invitationNum = countOf(num) ?? 0;
    this.restInvitationNum = countOf(rest) ?? this.invitationNum;
  }

  /** The server may have fewer invitations than the user was to get. */
  shrinkTo(available: number): void {
    if (available === 0) return;
    if (this.isNew && available < this.invitationNum) {
      this.invitationNum = available;
      write(numKey, String(available));
    }
    this.isNew = false;
    if (available < this.restInvitationNum) {
      this.restInvitationNum = available;
      write(restKey, String(available));
    }
  }

  /** The user has seen one. The number in use changes only with the next deck. */
  countSeen(): Promise<void> {
    this.#counting = this.#counting.then(async () => {
      const rest = countOf(await read(restKey)) ?? 0;
      if (rest > 0) await StorageUtil.setStringValue(restKey, String(rest - 1)).catch(reportError);
    });
    return this.#counting;
  }

  async #draw(): Promise<void> {
    const configured = await AcmPlugin.getValue(numKey, usualRange).catch(reportError);
    const [least, most] = rangeOf(jsonToString(configured)) ?? rangeOf(usualRange)!;
    this.invitationNum = least + Math.floor(Math.random() * (most - least + 1));
    this.restInvitationNum = this.invitationNum;
    this.isNew = true;
    write(dateKey, `${DateTransformationTool.getTimeYMDHMS(Date.now()).replace(" ", "T")}.000`);
    write(numKey, String(this.invitationNum));
    write(restKey, String(this.restInvitationNum));
  }
}

/** "5,10" as two numbers; null for a text that gives nobody an invitation. */
function rangeOf(text: string): [least: number, most: number] | null {
  const [one, other] = text.split(",").map((part) => countOf(part.trim()));
  if (!one || !other) return null;
  return [Math.min(one, other), Math.max(one, other)];
}

function countOf(text = ""): number | null {
  return /^\d{1,3}$/.test(text) ? Number(text) : null;
}

/** A host without a memory costs nobody the deck. */
async function read(key: string): Promise<string> {
  return StorageUtil.getStringValue(key).catch((error) => {
    reportError(error);
    return "";
  });
}

function write(key: string, value: string): void {
  void StorageUtil.setStringValue(key, value);
}
