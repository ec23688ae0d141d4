import { useEffect, useRef } from "preact/hooks";
import closeGlyph from "#images/iconfont/58921_close.svg?raw";
import { AssetImage, assetUrl } from "#kit/asset_image";
import { UKButton } from "#kit/button";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { Fields } from "#kit/form/fields";
import { hideKeyboardOnFreeGround } from "#kit/form/sheet_frame";
import { useFinish } from "#kit/form/use_finish";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { hideKeyboard } from "#kit/text_field";
import { useNotifier } from "#platform/change_notifier";
import type { Layer } from "#platform/overlay";
import { usePageContext } from "#platform/page_context";
import { MinePreferenceAlertTagContentView } from "#profile/tags/mine_preference_alert_tag_content_view";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackedButton } from "#tracking/tracker_container";
import type { ApplyFormDialogVm } from "./apply_form_dialog_vm";
import css from "./apply_helper_widget.module.css";
import { HelperImgContentView } from "./helper_img_content_view";
import type { Answered, HelperItem } from "./helper_items";
import { HelperResumeContentView } from "./helper_resume_content_view";

const defaultLogo = "images/part_job_default_img.webp";

interface Props {
  vm: ApplyFormDialogVm;
  layer: Layer;
}

/** The employer's form: what is still missing, and what is known already. */
export function ApplyHelperWidget({ vm, layer }: Props) {
  useNotifier(vm);
  const body = useRef<HTMLDivElement>(null);
  useEffect(() => HostTrackerPlugin.addExposure(vm.trackerEvent("dialog")), []);
  const { overlay } = usePageContext();
  const finish = useFinish();
  const confirm = () => {
    hideKeyboard(); // what an input method still composes becomes part of the name
    return finish(() => vm.checkNameWordAndCommit());
  };
  /** To close a form that is complete means to confirm it; whoever wants to leave gets out in every case. */
  const close = async () => {
    if (vm.allAnsweredMode && !overlay.isWorkingIn(layer)) await confirm();
    layer.close();
  };
  const edit = () => {
    vm.edit();
    body.current?.scrollTo({ top: 0, behavior: "smooth" });
  };
  const isComplete = vm.allAnsweredMode && !vm.isEditing;
  return (
    <section class={css.sheet} onClick={hideKeyboardOnFreeGround}>
      <header class={css.header} style={{ backgroundImage: `url("${assetUrl(topPicture)}")` }}>
        <Heading vm={vm} />
        <TrackedButton event={vm.trackerEvent("close")} onTap={close} class={css.close} aria-label="关闭">
          <CustomIcon glyph={closeGlyph} size={px(20)} />
        </TrackedButton>
      </header>
      <div ref={body} class={css.body}>
        <Fields>
          {vm.displayedItems.map((item, index) => (
            <ItemView key={index} item={item} />
          ))}
        </Fields>
        {!vm.isEditing && vm.answered.length > 0 && <HelperHaveAnswerListView vm={vm} onEdit={edit} />}
      </div>
      <footer class={css.footer}>
        <UKButton
          event={vm.trackerEvent("commit")}
          onTap={confirm}
          class={css.confirm}
          title={isComplete ? "确认" : "完成并提交"}
        />
      </footer>
    </section>
  );
}

const topPicture = "images/mine/resume_select_picture_top_bg.png";

function Heading({ vm: { allAnsweredMode, company } }: { vm: ApplyFormDialogVm }) {
  if (allAnsweredMode) {
    return (
      <div>
        <h2>以下简历是否有更新？</h2>
        <p>可点击编辑修改回答</p>
      </div>
    );
  }
  return (
    <>
      <UKCachedNetworkImage
        class={css.logo}
        url={company?.companyLogo}
        useDefaultPlaceholder={false}
        placeholderImage={defaultLogo}
        eager
      />
      <div>
        <h2>
          {company?.companyName}
          <span>邀您填写</span>
        </h2>
        <p>
          以下信息仅用于报名，填写后<em>「录取率+25%」</em>
        </p>
      </div>
    </>
  );
}

function ItemView({ item }: { item: HelperItem }) {
  if (item.kind === "question") return <MinePreferenceAlertTagContentView group={item.group} chipClass={css.chip} />;
  if (item.kind === "pictures") return <HelperImgContentView pictures={item.pictures} />;
  return <HelperResumeContentView item={item} />;
}

const mostFaces = 6;

function HelperHaveAnswerListView({ vm, onEdit }: { vm: ApplyFormDialogVm; onEdit: () => void }) {
  return (
    <section>
      <header class={css.answeredHeader}>
        <h3>已填写回答</h3>
        <TrackedButton event={vm.trackerEvent("edit")} onTap={onEdit}>
          <AssetImage name="images/apply/helper_edit_icon.png" />
          编辑
        </TrackedButton>
      </header>
      <ul class={css.answered}>
        {vm.answered.map((answered, index) => (
          <HelperHaveAnswerListItemView key={index} {...answered} />
        ))}
      </ul>
    </section>
  );
}

function HelperHaveAnswerListItemView({ title, answer, pictures }: Answered) {
  return (
    <li>
      <span>{title}</span>
      {pictures ? (
        <div class={css.faces}>
          {pictures.slice(0, mostFaces).map(({ imageMax }, index) => (
            <UKCachedNetworkImage
              key={index}
              url={imageMax}
              useDefaultPlaceholder={false}
              placeholderImage={defaultLogo}
              eager
            />
          ))}
          {pictures.length > mostFaces && "..."}
        </div>
      ) : (
        <b>{answer}</b>
      )}
    </li>
  );
}
