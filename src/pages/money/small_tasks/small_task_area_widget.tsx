import { openWebPage } from "#activity/open_web_page";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import arrowGlyph from "#images/iconfont/58962_arrow_right_small.svg?raw";
import { jsonToId } from "#json/json_safety";
import { AssetImage, assetUrl } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { useFact } from "#kit/known";
import { px } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { isAndroid } from "#platform/device";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import { TrackerModuleData } from "#tracking/tracker_event";
import { smallTasks } from "../modules";
import type { SmallTaskEntity } from "../records";
import css from "./small_task_area.module.css";

const smallTaskBusiness = 2;

/** Small tasks that pay money, and the way to all of them. Only Android's app has them. */
export function SmallTaskAreaWidget() {
  const page = usePageContext();
  const smallTaskList = useFact(smallTasks)?.results ?? [];
  const openCenter = useOpening(() => openWebPage(HostMineInfoPlugin.getSmallTaskUrl(), page, { canZoom: false }));
  if (!isAndroid() || smallTaskList.length === 0) return null;
  return (
    <section class={css.area}>
      <header class={css.top}>
        <h2>做任务赚佣金</h2>
        <TrackerContainer event={{ positionId: "MRV101711691008" }} onTap={openCenter} class={css.all}>
          查看全部
          <CustomIcon glyph={arrowGlyph} size={px(12)} />
        </TrackerContainer>
      </header>
      {smallTaskList.map((task, index) => (
        <SmallTask key={task.taskBaseId} task={task} index={index} />
      ))}
      <TrackerContainer event={{ positionId: "MRV101711691010" }} onTap={openCenter} class={css.bottom}>
        <AssetImage name="images/makeMoney/make_money_small_task_list_bottom_bg.png" alt="更多任务等你来做" />
      </TrackerContainer>
    </section>
  );
}

function SmallTask({ task, index }: { task: SmallTaskEntity; index: number }) {
  const page = usePageContext();
  const { taskBaseId, logoUrl, name, quantity, applyCnt, salaryDesc } = task;
  const moduleData = new TrackerModuleData({ businessId: jsonToId(taskBaseId), businessType: smallTaskBusiness });
  const open = useOpening(() => MrvPageRouter.open(page, "USER_TASK_DETAIL_PAGE", { taskBaseId }));
  return (
    <TrackerContainer
      event={{ positionId: "MRV101711691009", distinctFields: { index }, moduleData }}
      onTap={open}
      class={css.task}
    >
      <UKCachedNetworkImage url={logoUrl} class={css.logo} />
      <div class={css.texts}>
        <h3>{name}</h3>
        剩余：{quantity - applyCnt}份
      </div>
      <div
        class={css.salary}
        style={{ backgroundImage: `url("${assetUrl("images/makeMoney/make_money_bt_shape.png")}")` }}
      >
        <span>{salaryDesc}</span>
      </div>
    </TrackerContainer>
  );
}
