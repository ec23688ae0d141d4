/*
 * Shows the sheet for the user's education entry. The state lives in an EducationExpNotifier: the
 * rows read from it and hand changes to its setters, which tell the listeners, so that the sheet
 * renders again. Depending on the level, the school is either picked from the host's list or
 * typed. The save button passes notifier.save to finish and is enabled only while the notifier
 * calls the entry savable.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { DialogUtil } from "#kit/dialog_util";
import { BoxedTextField, ChoiceBox, FieldRow } from "#kit/form/field_row";
import { FinishedButton } from "#kit/form/finished_button";
import { SheetFrame } from "#kit/form/sheet_frame";
import { TagView } from "#kit/form/tag_view";
import { useFinish } from "#kit/form/use_finish";
import { showTimeSlotPicker } from "#kit/picker/time_slot_picker";
import { UKKeyboardActions } from "#kit/uk_keyboard_actions";
import { useNotifier } from "#platform/change_notifier";
import { type PageContext, usePageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import { userResume } from "#profile/user_resume";
import css from "./education_exp_dialog.module.css";
import { EducationExpNotifier, educationLevels } from "./education_exp_notifier";

/** Edits level, school and time of the user's education. */
export function showEducationExpDialog(page: PageContext): Promise<unknown> {
  const options = { barrierDismissible: false, form: "education" };
  return DialogUtil.showBottomDialog(() => <EducationExpDialog />, page, options);
}

/**
 * The chosen school doesn't come back through this call. The notifier takes it from the host's
 * select_school_callback event, which it listens for from its init on.
 */
const openSchoolList = (page: PageContext) => {
  const options = { schoolType: "COLLEGE", showBaseTitle: true } as const;
  void MrvPageRouter.open(page, "ME_REGISTER_SELECT_SCHOOL", options);
};

function EducationExpDialog() {
  const page = usePageContext();
  const finish = useFinish();
  const notifier = useOwned((page) => new EducationExpNotifier(page));
  useNotifier(notifier);
  // Needed beside the notifier: whatever the user hasn't changed is read from userResume each
  // time, so the rows have to follow that too, for instance when a save loads the resume again.
  useNotifier(userResume);

  const chooseTime = async () => {
    const time = await showTimeSlotPicker("入学时间", notifier.schoolTime, page);
    // When the picker yields no time, the setter isn't called, since even an unchanged time would
    // count as a change in isSavable.
    if (time) notifier.setSchoolTime(time);
  };
  // The chips have to keep the order of educationLevels, because a tap gives only an index, which
  // setEducation looks up there. Comparing levels by identity works since the notifier takes its
  // level from that same array. Before a level is chosen, hasSchoolList is undefined, so the
  // school is typed.
  return (
    <SheetFrame
      title="教育经历"
      closePositionId="822316121433"
      footer={
        <FinishedButton
          text="保存"
          isEnabled={notifier.isSavable}
          onTap={() => finish(() => notifier.save())}
          positionId="822316121432"
        />
      }
    >
      <FieldRow label="学历">
        <TagView
          tags={educationLevels.map((level) => ({
            title: level.label,
            answerId: "",
            selected: level === notifier.level,
            custom: false,
          }))}
          onTap={(index) => notifier.setEducation(index)}
          chipClass={css.level}
        />
      </FieldRow>
      <FieldRow label="学校">
        {notifier.level?.hasSchoolList ? (
          <ChoiceBox value={notifier.schoolName ?? ""} placeholder="请输入" onTap={() => openSchoolList(page)} />
        ) : (
          <UKKeyboardActions>
            <BoxedTextField
              value={notifier.schoolName ?? ""}
              onChange={(text) => notifier.setSchool(text)}
              maxLength={20}
              placeholder="请输入"
              label="学校"
            />
          </UKKeyboardActions>
        )}
      </FieldRow>
      <FieldRow label="入学时间">
        <ChoiceBox value={notifier.timeText} onTap={chooseTime} />
      </FieldRow>
    </SheetFrame>
  );
}
