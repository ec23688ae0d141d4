import { playTemplates } from "#activity/modules";
import type { TalvorActivityEntity } from "#activity/play_records";
import type { Id } from "#json/json_safety";
import { KnownModule } from "#kit/known_module";

type Plays = Map<Id, TalvorActivityEntity>;

/** The calendar of the sign-in, and the video that doubles a day's coins. */
export class SignIn extends KnownModule<Plays> {
  /** The server hears of a watched video from the advertiser, late perhaps: until then it would offer another one. */
  override expect(): (plays: Plays | null) => void {
    const take = super.expect();
    return (plays) => {
      const watched = this.value?.get(playTemplates.signInBonus)?.finishCnt ?? 0;
      const bonus = plays?.get(playTemplates.signInBonus);
      if (bonus && dayOf(plays) === dayOf(this.value)) bonus.finishCnt = Math.max(watched, bonus.finishCnt ?? 0);
      take(plays);
    };
  }
}

function dayOf(plays: Plays | null | undefined): string {
  const { signDay, signCycleExpireDate } = plays?.get(playTemplates.signInCalendar) ?? {};
  return `${signDay} ${signCycleExpireDate}`;
}
