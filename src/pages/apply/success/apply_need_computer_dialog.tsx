import { useState } from "preact/hooks";
import { dataOf } from "#http/base_response";
import { assetUrl } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { DialogUtil } from "#kit/dialog_util";
import { Fields } from "#kit/form/fields";
import { FinishedButton } from "#kit/form/finished_button";
import { saveAndTell } from "#kit/form/save_and_tell";
import { CloseGlyph } from "#kit/form/sheet_frame";
import { useFinish } from "#kit/form/use_finish";
import { UKToast } from "#kit/toast";
import { type PageContext, usePageContext } from "#platform/page_context";
import { ApplyResultService } from "../service";
import css from "./apply_need_computer_dialog.module.css";
import type { FollowUps } from "./follow_ups";
import { merchantWord } from "./success_title";

/** Asks whether the user has a computer, as courses need one, and saves the answer in the resume. */
export const ApplyNeedComputerDialog = {
  showDialog: (followUps: FollowUps, page: PageContext) =>
    DialogUtil.showBottomDialog(() => <ApplyNeedComputerWidget followUps={followUps} />, page, { form: "computer" }),
};

const answers = [
  { text: "是", hasComputer: true },
  { text: "否", hasComputer: false },
];
const ground = { backgroundImage: `url("${assetUrl("images/apply/apply_helper_title_bg.webp")}")` };

function ApplyNeedComputerWidget({ followUps }: { followUps: FollowUps }) {
  const page = usePageContext();
  const finish = useFinish();
  const [chosen, choose] = useState(followUps.hasComputer);
  const submit = async () => {
    let reply: string | null = null;
    const save = async () => {
      const envelope = await ApplyResultService.commitNeedComputer.envelope({ hasComputer: chosen });
      dataOf(envelope);
      reply = envelope.msg;
      followUps.setHasComputer(chosen);
    };
    const isSaved = (await saveAndTell(save, page, { done: "" })) === "saved";
    if (isSaved) UKToast.show(reply, page);
    return isSaved;
  };
  return (
    <section class={css.sheet} style={ground}>
      <header class={css.header}>
        <span class={css.logo}>
          <UKCachedNetworkImage
            url={followUps.helper.value?.companyVO?.companyLogo}
            useDefaultPlaceholder={false}
            placeholderImage="images/part_job_default_img.webp"
          />
          <small>课程</small>
        </span>
        <h2>{merchantWord}需要了解您</h2>
        <CloseGlyph class={css.close} />
      </header>
      <h3 class={css.question}>您是否有电脑？笔记本台式机皆可</h3>
      <div class={css.answers}>
        <Fields>
          {answers.map(({ text, hasComputer }) => (
            <button key={text} type="button" aria-pressed={chosen === hasComputer} onClick={() => choose(hasComputer)}>
              {text}
            </button>
          ))}
        </Fields>
      </div>
      <footer class={css.footer}>
        <FinishedButton text="确认提交" isEnabled={chosen !== null} onTap={() => finish(submit)} />
      </footer>
    </section>
  );
}
