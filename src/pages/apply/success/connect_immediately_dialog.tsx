import { useClose } from "#kit/dialog_util";
import { useNotifier } from "#platform/change_notifier";
import { takeTap } from "#platform/taps";
import { TrackerContainer } from "#tracking/tracker_container";
import type { ApplyResultTitleVm } from "./apply_result_title_vm";
import css from "./connect_immediately_dialog.module.css";
import { ContactButton } from "./contact_button";
import { ContactCountdown } from "./contact_countdown";
import { Ringing } from "./ringing";

/** Urges the user once more to contact the employer. It stays while the user does; any other tap closes it. */
export function ConnectImmediatelyDialog({ title }: { title: ApplyResultTitleVm }) {
  const close = useClose();
  useNotifier(title);
  const { texts, contact, resultEntity } = title;
  const event = {
    positionId: "MRV102312101007",
    moduleData: resultEntity,
    distinctFields: { contactWay: String(resultEntity.contactWay) },
  };
  return (
    <div onClick={(click) => takeTap(click) && close()}>
      <TrackerContainer event={{ positionId: "814629620000" }} class={css.dialog}>
        <Ringing name="images/apply/apply_result_radia_small.gif" class={css.picture} />
        <div class={css.card}>
          {texts.hint && <h2 class={css.hint}>{texts.hint}</h2>}
          <ContactCountdown label={texts.countdown} countDowner={contact.countDowner} />
          <ContactButton title={title} event={event} />
        </div>
        <p class={css.advice}>
          求职Tips：主动联系雇主的录取率高出 <b>47.9%</b>
        </p>
      </TrackerContainer>
    </div>
  );
}
