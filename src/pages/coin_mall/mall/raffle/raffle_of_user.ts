import { activityIds, playsModule, playTemplates } from "#activity/modules";
import { type TalvorActivityEntity, timesLeft } from "#activity/play_records";
import { fetchModule } from "#http/module_api";
import { Known } from "#kit/known";
import { ofUser } from "#kit/login";

/** The raffle with the user's draws, null when there is none. All malls share it, and with it what the user was told. */
class RaffleOfUser extends Known<TalvorActivityEntity | null | undefined> {
  /** How many draws the server had counted before the one whose end the user doesn't know; null when he knows them all. */
  #countBefore: number | null = null;

  get #drawCount(): number {
    return this.value?.finishCnt ?? 0;
  }

  get leftCount(): number {
    return this.value ? timesLeft(this.value) : 0;
  }

  beginDraw(): void {
    this.#countBefore = this.#drawCount;
  }

  /** The user has been told of its end. */
  endDraw(): void {
    this.#countBefore = null;
  }

  /** Whether there is a draw of which only the server knows what has come of it. */
  get hasOpenDraw(): boolean {
    return this.#countBefore !== null;
  }

  /** Whether it has counted: then its answer was lost, or came for nobody. */
  get hasUntoldDraw(): boolean {
    return this.#countBefore !== null && this.#drawCount > this.#countBefore;
  }

  override forget(): void {
    this.endDraw();
    super.forget();
  }
}

/** Each draw tells by itself how many are left. */
export const raffleOfUser = new RaffleOfUser(
  ofUser(async () => {
    const raffle = (await fetchModule(playsModule(activityIds.raffle)))?.get(playTemplates.raffle);
    return raffle?.rafflePrizeList?.length ? raffle : null;
  }),
  { isLasting: true },
);
