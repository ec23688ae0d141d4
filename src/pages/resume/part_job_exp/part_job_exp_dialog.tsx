import addGlyph from "#images/iconfont/58906_add.svg?raw";
import { DialogUtil } from "#kit/dialog_util";
import { CustomizeSwitchButton } from "#kit/form/customize_switch_button";
import { FinishedButton } from "#kit/form/finished_button";
import { SheetFrame } from "#kit/form/sheet_frame";
import { useFinish } from "#kit/form/use_finish";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import type { PageContext } from "#platform/page_context";
import { useOwned } from "#platform/provide";
import type { UserSchoolPracticesBean } from "#profile/records";
import { userResume } from "#profile/user_resume";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./part_job_exp_dialog.module.css";
import { PartJobExpNotifier } from "./part_job_exp_notifier";
import { PracticeFields } from "./practice_fields";

/** Adds jobs that the user has had, or changes the one that he has tapped. */
export function showPartJobExpDialog(page: PageContext, tapped?: UserSchoolPracticesBean): Promise<unknown> {
  const form = tapped ? `job ${tapped.userSchoolPracticeId}` : "new jobs";
  const options = { barrierDismissible: false, form };
  return DialogUtil.showBottomDialog(() => <PartJobExpDialog tapped={tapped} />, page, options);
}

function PartJobExpDialog({ tapped }: { tapped?: UserSchoolPracticesBean }) {
  const finish = useFinish();
  const notifier = useOwned((page) => new PartJobExpNotifier(page, tapped));
  useNotifier(notifier);
  useNotifier(userResume);
  const { edited, entries } = notifier;

  const save = <FinishedButton text="保存" onTap={() => finish(() => notifier.save())} positionId="822316131434" />;
  return (
    <SheetFrame
      title="兼职经历"
      closePositionId="822316131435"
      footer={
        edited ? (
          <div class={css.actions}>
            <DeleteButton onTap={() => finish(() => notifier.deleteExpService(edited))} />
            {save}
          </div>
        ) : (
          save
        )
      }
    >
      {entries.map((entry, index) => (
        <PracticeFields key={entry.key} entry={entry} number={index + 1} notifier={notifier} />
      ))}
      {entries.length === 0 && <p class={css.full}>最多可添加五条兼职/工作经历，您已达上限</p>}
      {notifier.canAdd && <AddButton onTap={() => notifier.addExp()} />}
      {!edited && (
        <div class={css.live}>
          是否有直播经验
          <CustomizeSwitchButton
            value={notifier.hasLiveExperience}
            onChanged={(isOn) => notifier.setLiveExp(isOn)}
            label="是否有直播经验"
          />
        </div>
      )}
    </SheetFrame>
  );
}

function AddButton({ onTap }: { onTap: () => void }) {
  return (
    <TrackedButton event={{ positionId: "822316131437" }} onTap={onTap} class={css.add}>
      <CustomIcon glyph={addGlyph} size={px(14)} />
      添加经历
    </TrackedButton>
  );
}

function DeleteButton({ onTap }: { onTap: () => void }) {
  return (
    <TrackedButton event={{ positionId: "822316131438" }} onTap={onTap} class={css.delete}>
      删除
    </TrackedButton>
  );
}
