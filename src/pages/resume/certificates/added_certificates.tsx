import removeGlyph from "#images/iconfont/58924_close_circle_filled.svg?raw";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import css from "./added_certificates.module.css";
import type { CertificateKind } from "./certificate_kinds";
import type { SkillCertificateNotifier } from "./skill_certificate_notifier";

interface Props {
  kind: CertificateKind;
  notifier: SkillCertificateNotifier;
  /** Lays the chips out beside the count. */
  isInline?: boolean;
}

/** What the resume has of one kind, as chips; a tap on one removes it. */
export function AddedCertificates({ kind, notifier, isInline = false }: Props) {
  useNotifier(notifier);
  const entries = notifier.entriesOf(kind);
  if (entries.length === 0) return null;
  return (
    <div class={isInline ? css.inline : css.added}>
      <div class={css.count}>
        已添加{kind.word}
        <b> ·{entries.length}</b>
      </div>
      <div class={css.chips}>
        {entries.map((entry, index) => (
          <button
            key={entry.userCertificateId ?? index}
            type="button"
            class={css.chip}
            aria-busy={notifier.isSaving(entry.userCertificateId)}
            onClick={() => notifier.deleteSkillCertificate(entry)}
          >
            {entry.name}
            <CustomIcon glyph={removeGlyph} size={px(14)} color="#00a46e" />
          </button>
        ))}
      </div>
    </div>
  );
}
