import addGlyph from "../../../../images/iconfont/58906_add.svg?url";
import { DialogUtil, useClose } from "../../../kit/dialog_util";
import { CustomIcon } from "../../../kit/icon";
import { useSingleAction } from "../../../kit/single_action";
import { useNotifier } from "../../../platform/change_notifier";
import { type PageContext, usePageContext } from "../../../platform/page_context";
import { useOwned } from "../../../platform/provide";
import { TrackerContainer } from "../../../tracking/tracker_container";
import { TrackerEvent } from "../../../tracking/tracker_event";
import type { PartJobExpOptions } from "../my_resume/resume_sheets";
import { CustomizeSwitchButton } from "../sheet/customize_switch_button";
import { FinishedButton } from "../sheet/finished_button";
import { SheetFrame } from "../sheet/sheet_frame";
import css from "./part_job_exp_dialog.module.css";
import { PartJobExpNotifier } from "./part_job_exp_notifier";
import { PracticeFields } from "./practice_fields";

export function showPartJobExpDialog(options: PartJobExpOptions, page: PageContext): Promise<unknown> {
  return DialogUtil.showBottomDialog(() => <PartJobExpDialog {...options} />, page, { barrierDismissible: false });
}

/** Adds jobs that the user has had, or changes one. */
function PartJobExpDialog(options: PartJobExpOptions) {
  const { hasLiveExperience, onSaved } = options;
  const page = usePageContext();
  const close = useClose();
  const notifier = useOwned(() => new PartJobExpNotifier(options, page));
  useNotifier(notifier);
  const { isEditing, entries } = notifier;

  const { run: finish } = useSingleAction(async (action: () => Promise<boolean>) => {
    if (!(await action())) return;
    onSaved();
    close();
  });
  const save = <FinishedButton text="保存" onTap={() => finish(() => notifier.save())} positionId="822316131434" />;
  const setLiveExp = async (isOn: boolean) => {
    const isTaken = await notifier.setLiveExp(isOn);
    if (isTaken) onSaved();
    return isTaken;
  };
  return (
    <SheetFrame
      title="兼职经历"
      closePositionId="822316131435"
      footer={
        isEditing ? (
          <div class={css.actions}>
            <DeleteButton onTap={() => finish(() => notifier.deleteExpService())} />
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
      {!isEditing && (
        <div class={css.live}>
          是否有直播经验
          <CustomizeSwitchButton value={hasLiveExperience} onChanged={setLiveExp} label="是否有直播经验" />
        </div>
      )}
    </SheetFrame>
  );
}

const addEvent = new TrackerEvent({ positionId: "822316131437" });

function AddButton({ onTap }: { onTap: () => void }) {
  return (
    <TrackerContainer event={addEvent} onTap={onTap}>
      <button type="button" class={css.add}>
        <CustomIcon glyph={addGlyph} size="14px" />
        添加经历
      </button>
    </TrackerContainer>
  );
}

const deleteEvent = new TrackerEvent({ positionId: "822316131438" });

function DeleteButton({ onTap }: { onTap: () => void }) {
  return (
    <TrackerContainer event={deleteEvent} onTap={onTap}>
      <button type="button" class={css.delete}>
        删除
      </button>
    </TrackerContainer>
  );
}
