/*
 * Shows the sheet in which the user edits his contacts. The table of fields decides which rows can
 * be edited and how, and each change goes to a ContactInfoNotifier, which lays the typed texts
 * over those of the saved resume. The save button passes notifier.save to finish; its result is
 * true only when the contacts were saved. The mobile number is only shown.
 */
import { useState } from "preact/hooks";
import { DialogUtil } from "#kit/dialog_util";
import { BoxedTextField, ChoiceBox, FieldRow } from "#kit/form/field_row";
import { FinishedButton } from "#kit/form/finished_button";
import { SheetFrame } from "#kit/form/sheet_frame";
import { useFinish } from "#kit/form/use_finish";
import { UKKeyboardActions } from "#kit/uk_keyboard_actions";
import { useNotifier } from "#platform/change_notifier";
import { isIOS } from "#platform/device";
import { type PageContext, usePageContext } from "#platform/page_context";
import { userResume } from "#profile/user_resume";
import { ContactInfoNotifier } from "./contact_info_notifier";

/** Edits the user's mail address, WeChat id and QQ number. */
export function showContactInfoDialog(page: PageContext): Promise<unknown> {
  const options = { barrierDismissible: false, form: "contacts" };
  return DialogUtil.showBottomDialog(() => <ContactInfoDialog />, page, options);
}

/**
 * The keys have to be contacts that the notifier knows; "as const" keeps them literal, so the
 * compiler checks this. Apart from key and label, an entry is handed to BoxedTextField as it
 * stands. The forbidden pattern of the QQ row matches whatever isn't a digit.
 */
const fields = [
  { key: "email", label: "邮箱", inputMode: "email" },
  { key: "wechatContact", label: "微信", inputMode: "email" },
  { key: "qqContact", label: "QQ", inputMode: "numeric", forbidden: /\D/g },
] as const;

function ContactInfoDialog() {
  const page = usePageContext();
  const finish = useFinish();
  // The mobile number and the contacts that the user hasn't typed in follow the resume when it
  // changes.
  const { value: resume } = useNotifier(userResume);
  // Kept in state because it holds the typed texts: a new notifier on each render would lose them.
  const [notifier] = useState(() => new ContactInfoNotifier(page));
  // A contact that was never given is null and shows as an empty field; unless the user types in
  // it, it is also sent as null.
  return (
    <SheetFrame
      title="联系方式"
      closePositionId="822316151442"
      footer={<FinishedButton text="保存" onTap={() => finish(() => notifier.save())} positionId="822316151441" />}
    >
      <FieldRow label="手机" note="* 手机号暂不支持修改，可在设置中查看">
        <ChoiceBox value={resume?.mobile ?? ""} placeholder="" />
      </FieldRow>
      {fields.map(({ key, label, ...kind }) => (
        <FieldRow key={key} label={label}>
          {/* Only the number keyboard of iOS has no key to close it with. */}
          <UKKeyboardActions enable={kind.inputMode === "numeric" && isIOS()}>
            <BoxedTextField
              {...kind}
              value={notifier.contacts[key] ?? ""}
              onChange={(text) => notifier.type(key, text)}
              maxLength={20}
              placeholder={`请输入你的${label}`}
              label={label}
            />
          </UKKeyboardActions>
        </FieldRow>
      ))}
    </SheetFrame>
  );
}
