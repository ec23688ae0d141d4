import { useState } from "preact/hooks";
import { NotificationCenter } from "#bridge/notification_center";
import { jsonToMapWithStringKey, jsonToString, parseJson } from "#json/json_safety";
import { AssetImage } from "#kit/asset_image";
import { UKBaseButton } from "#kit/button";
import { DialogUtil } from "#kit/dialog_util";
import { Fields } from "#kit/form/fields";
import { FinishedButton } from "#kit/form/finished_button";
import { saveAndTell } from "#kit/form/save_and_tell";
import { CloseGlyph } from "#kit/form/sheet_frame";
import { useFinish } from "#kit/form/use_finish";
import { useSingleAction } from "#kit/single_action";
import { UKToast } from "#kit/toast";
import { type PageContext, usePageContext } from "#platform/page_context";
import type { DiffResumeEntity } from "../records";
import { ResumeService } from "../service";
import css from "./sync_resume_confirm_dialog.module.css";

interface Props {
  /** Rows that the user takes over are marked in this list. */
  seSameDiffList: DiffResumeEntity[];
  /** Runs after each change of the resume. */
  onChanged?: () => void;
  /** Runs when the close glyph is tapped. */
  onClose?: () => void;
  closePositionId?: string;
  confirmPositionId?: string;
  confirmAllPositionId?: string;
}

/** Shows where the cloud resume differs from the resume, and lets the user take over each field or all. */
export function showSyncResumeConfirmDialog(props: Props, page: PageContext): Promise<unknown> {
  return DialogUtil.showBottomDialog(() => <SyncResumeConfirmDialog {...props} />, page, { barrierDismissible: false });
}

function SyncResumeConfirmDialog({
  seSameDiffList,
  onChanged,
  onClose,
  closePositionId = "822316161444",
  confirmPositionId = "822316161445",
  confirmAllPositionId = "822316161443",
}: Props) {
  const page = usePageContext();
  const finish = useFinish();
  const confirmAll = async () => {
    const outcome = await takeOver(seSameDiffList, page, "同步成功");
    onChanged?.();
    return outcome !== "lost"; // the user can try again
  };
  return (
    <section class={css.sheet}>
      <AssetImage class={css.background} name="images/mine/resume_sync_top_bg.webp" />
      <header class={css.header}>
        <h2>一键同步最新信息</h2>
        <CloseGlyph onClose={onClose} positionId={closePositionId} />
      </header>
      <p class={css.source}>
        <AssetImage name="images/mine/resume_sync_icon.png" />
        来自支付宝芝麻工作证云简历服务
      </p>
      <Fields>
        <ul class={css.rows}>
          {seSameDiffList.map((row, index) => (
            <DifferenceRow key={index} row={row} positionId={confirmPositionId} onChanged={onChanged} />
          ))}
        </ul>
      </Fields>
      <footer class={css.footer}>
        <FinishedButton text="一键确认" onTap={() => finish(confirmAll)} positionId={confirmAllPositionId} />
      </footer>
    </section>
  );
}

interface RowProps {
  row: DiffResumeEntity;
  positionId: string;
  onChanged?: () => void;
}

function DifferenceRow({ row, positionId, onChanged }: RowProps) {
  const page = usePageContext();
  const [isConfirmed, setConfirmed] = useState(row.confirmed);
  const { run: confirm } = useSingleAction(async () => {
    if (row.confirmed) return;
    if ((await takeOver([row], page)) !== "saved") return;
    row.confirmed = true;
    setConfirmed(true);
    onChanged?.();
  });
  return (
    <li class={css.row}>
      <h3>{row.resumeColumnDes}</h3>
      <p class={css.current}>
        {shownValue(row, row.currentValue)}
        <small>替换为</small>
      </p>
      <p class={css.third}>{shownValue(row, row.thirdValue)}</p>
      <UKBaseButton
        event={{ positionId }}
        onTap={confirm}
        class={`${css.confirm} ${isConfirmed ? css.confirmed : css.unconfirmed}`}
      >
        {isConfirmed ? "已确认" : "确认"}
      </UKBaseButton>
    </li>
  );
}

/** Takes rows over into the resume; a failure is told to the user. */
async function takeOver(rows: DiffResumeEntity[], page: PageContext, done = "") {
  const save = () => ResumeService.saveDiffResumeData({ seSameParam: JSON.stringify(rows) });
  const showRefusal = () => UKToast.show("同步失败", page);
  const outcome = await saveAndTell(save, page, { done, showRefusal });
  if (outcome === "saved") NotificationCenter.sendEvent("userResumeInfoDidChange");
  return outcome;
}

const education = 3;

function shownValue({ resumeColumn, resumeType }: DiffResumeEntity, value: string | null): string {
  if (value === null) return "";
  if (resumeColumn === "sex") return value === "MALE" ? "男" : "女";
  if (resumeType === education) return jsonToString(jsonToMapWithStringKey(parseJson(value)).schoolName);
  return value;
}
