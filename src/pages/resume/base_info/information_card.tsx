import type { ComponentChildren } from "preact";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { TagView } from "#kit/form/tag_view";
import { CustomIcon } from "#kit/icon";
import { CustomizePicker } from "#kit/picker/customize_picker";
import { px } from "#kit/screen_util";
import { useOpening, useSingleAction } from "#kit/single_action";
import { hideKeyboard, TextField } from "#kit/text_field";
import { usePageContext } from "#platform/page_context";
import css from "./information_card.module.css";
import type { ResumeBaseInformationAlertProvider } from "./resume_base_information_alert_provider";

interface Props {
  provider: ResumeBaseInformationAlertProvider;
}

/** Avatar, name and sex, birthday, identity. */
export function InformationCard({ provider }: Props) {
  return (
    <div class={css.card}>
      {provider.resume.authResume && (
        <AssetImage class={css.certified} name="images/mine/resume_icon_auth_tag.webp" alt="已认证" />
      )}
      <AvatarRow provider={provider} />
      <NameRow provider={provider} />
      <BirthdayRow provider={provider} />
      <Row label="身份" class={css.identity}>
        <TagView
          tags={provider.professionTags}
          onTap={(index) => provider.updateProfessionName(index)}
          class={css.tags}
          chipClass={css.tag}
        />
      </Row>
    </div>
  );
}

interface RowProps {
  label: string;
  isRequired?: boolean;
  class?: string;
  children: ComponentChildren;
}

function Row({ label, isRequired = true, class: extra = "", children }: RowProps) {
  return (
    <div class={`${css.row} ${extra}`}>
      <span class={css.label}>
        <i class={css.asterisk}>{isRequired ? "*" : ""}</i>
        {label}
      </span>
      {children}
    </div>
  );
}

const Chevron = () => <CustomIcon glyph={arrowGlyph} size={px(12)} color="var(--text-faint)" />;

function AvatarRow({ provider }: Props) {
  const pick = useOpening(() => provider.avatarPicker.pickAvatar());
  const { headImgIsEmpty, headImg } = provider.resume;
  return (
    <button type="button" class={css.rowButton} onClick={pick}>
      <Row label="头像" isRequired={false} class={css.avatarRow}>
        {(headImgIsEmpty ?? true) ? (
          <AssetImage class={css.avatar} name="images/mine/select_avatar_icon.png" />
        ) : (
          <UKCachedNetworkImage class={css.avatar} url={headImg} eager />
        )}
        <Chevron />
      </Row>
    </button>
  );
}

function NameRow({ provider }: Props) {
  const { name, sexIndex } = provider.form.values;
  const chooseSex = (index: number) => {
    hideKeyboard();
    if (provider.checkEditable("sexIndex")) provider.change({ sexIndex: index });
  };
  return (
    <Row label="姓名">
      {provider.form.isSettled("name") ? (
        <button type="button" class={css.value} onClick={() => provider.checkEditable("name")}>
          {name}
        </button>
      ) : (
        <TextField
          class={css.value}
          value={name}
          onChange={(text, isComposing) => provider.updateName(text, isComposing)}
          maxLength={8}
          placeholder="输入真实姓名"
          label="姓名"
        />
      )}
      <span class={css.sexes} role="radiogroup" aria-label="性别">
        {["男生", "女生"].map((title, index) => (
          <button
            key={title}
            type="button"
            class={css.sex}
            role="radio"
            aria-checked={index === sexIndex}
            onClick={() => chooseSex(index)}
          >
            {title}
          </button>
        ))}
      </span>
    </Row>
  );
}

function BirthdayRow({ provider }: Props) {
  const { birthday } = provider.form.values;
  const page = usePageContext();
  const choose = async () => {
    hideKeyboard();
    if (!provider.checkEditable("birthday")) return;
    const date = await CustomizePicker.showMonthPicker(page, dateOf(birthday));
    if (date) provider.change({ birthday: date.join("-") });
  };
  const { run } = useSingleAction(choose);
  return (
    <button type="button" class={css.rowButton} onClick={run}>
      <Row label="生日">
        <span class={birthday ? css.value : css.hint}>{birthday || "选择出生日期"}</span>
        <Chevron />
      </Row>
    </button>
  );
}

/** A birthday such as "2004-3-8" as a date; what it lacks is taken from 1 January 1990. */
function dateOf(birthday: string): Date {
  const [year, month, day] = birthday.split("-").map((part) => Number.parseInt(part, 10));
  return new Date(year || 1990, (month || 1) - 1, day || 1);
}
