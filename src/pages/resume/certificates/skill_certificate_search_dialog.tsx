/*
 * Shows a bottom sheet in which the user types a text, sees the matching skills or certificates
 * and adds one with a tap. Each change of the text goes to a SkillCertificateSearch, and the
 * result list reads that search's value and failure through useKnown. Adding goes through the
 * caller's notifier, which the list of added entries gets too, so the sheet itself keeps nothing
 * but the typed text.
 */
import { useLayoutEffect, useRef, useState } from "preact/hooks";
import addGlyph from "#images/iconfont/58906_add.svg?raw";
import { ActivityIndicator } from "#kit/activity_indicator";
import { DialogUtil } from "#kit/dialog_util";
import { BoxedTextField } from "#kit/form/field_row";
import { FinishedButton } from "#kit/form/finished_button";
import { SheetFrame } from "#kit/form/sheet_frame";
import sheet from "#kit/form/sheet_frame.module.css";
import { CustomIcon } from "#kit/icon";
import { useKnown } from "#kit/known";
import { px } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import type { PageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { AddedCertificates } from "./added_certificates";
import type { CertificateKind } from "./certificate_kinds";
import type { SkillCertificateNotifier } from "./skill_certificate_notifier";
import { SkillCertificateSearch } from "./skill_certificate_search";
import css from "./skill_certificate_search_dialog.module.css";

interface Props {
  kind: CertificateKind;
  /** Of the editor below: what is added here shows there too. */
  notifier: SkillCertificateNotifier;
}

/** Lets the user find skills or certificates by name and add them with one tap. */
export function showSkillCertificateSearchDialog(
  kind: CertificateKind,
  notifier: SkillCertificateNotifier,
  page: PageContext,
): Promise<unknown> {
  const sheet = () => <SkillCertificateSearchDialog kind={kind} notifier={notifier} />;
  return DialogUtil.showBottomDialog(sheet, page, { barrierDismissible: false, enableDrag: true });
}

function SkillCertificateSearchDialog({ kind, notifier }: Props) {
  const search = useOwned(() => new SkillCertificateSearch(kind));
  const [text, setText] = useState("");
  // The field takes each change at once, while the search may lag behind: during composing,
  // searchTyped waits for its pause, and the next change cancels a search that is still waiting.
  const type = (newText: string, isComposing: boolean) => {
    setText(newText);
    search.searchTyped(newText, isComposing);
  };
  return (
    <SheetFrame title="技能证书" subtitle="/支持多选" contentClass={css.content}>
      <h3 class={css.title}>{kind.title}</h3>
      <BoxedTextField value={text} onChange={type} placeholder={kind.hint} label={kind.title} />
      <AddedCertificates kind={kind} notifier={notifier} isInline />
      <SearchResults kind={kind} notifier={notifier} search={search} />
      <footer class={`${sheet.footer} ${css.footer}`}>
        <FinishedButton text="完成" />
      </footer>
    </SheetFrame>
  );
}

function SearchResults({ kind, notifier, search }: Props & { search: SkillCertificateSearch }) {
  const { value: results, hasFailed } = useKnown(search);
  // Only the subscription is wanted here: aria-busy below is read from notifier.isSaving, so the
  // rows have to render again when the notifier changes.
  useNotifier(notifier);
  // The search remembers the last text it took, so a retry needs no argument: refresh asks for
  // that text again.
  const retry = () => {
    search.forget();
    void search.refresh();
  };
  const list = useRef<HTMLUListElement>(null);
  // Results of another text start at the top instead of at the old scroll position. A layout
  // effect does this before the browser paints, and the ref is null while the notice stands in
  // place of the list.
  useLayoutEffect(() => list.current?.scrollTo(0, 0), [results]);
  // An empty array means that nothing was found, undefined that there is no answer to show. The
  // first gives the notice text, the second the spinner, or the retry button once hasFailed is
  // set. As long as there are entries, the list stays, whatever hasFailed says.
  if (!results?.length) {
    return (
      <div class={css.notice}>
        {results && `暂无相关${kind.title}`}
        {!results && !hasFailed && <ActivityIndicator />}
        {hasFailed && (
          <button type="button" onClick={retry}>
            加载失败,点击重试
          </button>
        )}
      </div>
    );
  }
  // A result without an id takes its position as key; with ?? only null and undefined fall back to
  // it, not an id of 0.
  return (
    <ul ref={list} class={css.results}>
      {results.map((result, index) => (
        <li key={result.userCertificateId ?? index}>
          <button
            type="button"
            aria-busy={notifier.isSaving(result.name)}
            onClick={() => notifier.addSkillCertificate(result)}
          >
            <span>{result.name}</span>
            <CustomIcon glyph={addGlyph} size={px(16)} />
          </button>
        </li>
      ))}
    </ul>
  );
}
