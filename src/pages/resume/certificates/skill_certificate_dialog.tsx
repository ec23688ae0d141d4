import searchGlyph from "#images/iconfont/58892_search.svg?raw";
import { DialogUtil } from "#kit/dialog_util";
import { FinishedButton } from "#kit/form/finished_button";
import { SheetFrame } from "#kit/form/sheet_frame";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { type PageContext, usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { endChanges } from "#profile/user_resume";
import { AddedCertificates } from "./added_certificates";
import { certificateKinds } from "./certificate_kinds";
import css from "./skill_certificate_dialog.module.css";
import { SkillCertificateNotifier } from "./skill_certificate_notifier";
import { showSkillCertificateSearchDialog } from "./skill_certificate_search_dialog";

/** Shows the skills and certificates of the resume, to remove some or to search for more; changes are saved at once. */
export async function showSkillCertificateDialog(page: PageContext): Promise<void> {
  await DialogUtil.showBottomDialog(() => <SkillCertificateDialog />, page, { barrierDismissible: false });
  endChanges();
}

function SkillCertificateDialog() {
  const page = usePageContext();
  const notifier = useOwned((page) => new SkillCertificateNotifier(page));
  return (
    <SheetFrame
      title="技能证书"
      subtitle="/支持多选"
      closePositionId="822316141440"
      footer={<FinishedButton text="完成" positionId="822316141439" />}
    >
      {certificateKinds.map((kind) => (
        <section key={kind.type} class={css.kind}>
          <h3>{kind.title}</h3>
          <button
            type="button"
            class={css.search}
            onClick={() => showSkillCertificateSearchDialog(kind, notifier, page)}
          >
            <CustomIcon glyph={searchGlyph} size={px(16)} />
            搜索{kind.title}
          </button>
          <AddedCertificates kind={kind} notifier={notifier} />
        </section>
      ))}
    </SheetFrame>
  );
}
