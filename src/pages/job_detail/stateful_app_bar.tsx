import { HostBridgePlugin, waitsForUser } from "#bridge/host_bridge_plugin";
import { NotificationCenter } from "#bridge/notification_center";
import { HostSharePlugin } from "#bridge/page_plugins";
import { serverErrorText, userMessageOf } from "#http/request_error";
import { jsonToString } from "#json/json_safety";
import { AssetImage } from "#kit/asset_image";
import { BackButton } from "#kit/back_button";
import { isLogin, toLogin } from "#kit/login";
import { useOpening, useSingleAction } from "#kit/single_action";
import { UKToast } from "#kit/toast";
import { useNotifier } from "#platform/change_notifier";
import { Dropped, reportError } from "#platform/errors";
import { anywhere, usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { JobService } from "./service";
import css from "./stateful_app_bar.module.css";
import type { WorkDetailPageNotifier } from "./work_detail_page_notifier";
import { WorkDetailPageProvider } from "./work_detail_page_provider";

interface Props {
  job: WorkDetailPageNotifier;
  title: string;
  /** Dark icons and the title; light icons alone on a bar that lies over a picture. */
  isDark: boolean;
  color?: string;
}

const looks = {
  dark: {
    collect: "images/common/ic_not_collect_black.webp",
    share: "images/common/ic_share_dark.webp",
    more: "images/common/more_navigation_black.png",
  },
  light: {
    collect: "images/common/ic_not_collect_white.png",
    share: "images/common/ic_share_white.png",
    more: "images/common/more_navigation.png",
  },
};

/** The top bar of a job's page: back, title, favourite, share and the host's menu. */
export function StatefulAppBar({ job, title, isDark, color }: Props) {
  const { globalDataBean: globalData } = useNotifier(job);
  const page = usePageContext();
  const jobPage = useProvided(WorkDetailPageProvider);
  const icons = isDark ? looks.dark : looks.light;
  const isCollected = globalData.hasFavorite === true;

  const changeFavorite = async () => {
    if (!(await isLogin())) return toLogin(page);
    const { success, data, msg } = await (isCollected
      ? JobService.cancelCollect.envelope({ partJobFavoriteId: globalData.partJobFavoriteId })
      : JobService.addCollect.envelope({ businessId: globalData.partJobId, type: "PART_JOB" }));
    UKToast.show(msg || (success ? "" : serverErrorText), success ? page : anywhere);
    if (!success) return;
    NotificationCenter.sendEvent("partJob_collection_changed_notification", {
      partJobId: globalData.partJobId,
      hasFavorite: !isCollected,
      partJobFavoriteId: isCollected ? (globalData.partJobFavoriteId ?? "") : jsonToString(data),
    });
  };
  const { run: collect } = useSingleAction(() =>
    changeFavorite().catch((error) => {
      reportError(error);
      if (error instanceof Dropped) return;
      UKToast.show(userMessageOf(error), anywhere);
      jobPage.onPageRefreshCall(job.partJobId); // the server may have done it
    }),
  );
  // The host answers when the user has done with its sheet, or never.
  const share = useOpening(() => HostSharePlugin.detailShare(page, JSON.stringify(globalData)));
  const showMore = useOpening(() => HostBridgePlugin.invokeMethod("showJumpTab", undefined, waitsForUser(page)));

  return (
    <header class={`${css.bar} ${isDark ? "" : css.light}`} style={{ background: color }}>
      <BackButton class={css.back} />
      <h1 class={css.title}>{isDark && title}</h1>
      {!globalData.seckillInfo && (
        <>
          <button type="button" aria-label="收藏" aria-pressed={isCollected} onClick={() => void collect()}>
            <AssetImage name={isCollected ? "images/common/ic_collected.png" : icons.collect} />
          </button>
          <button type="button" aria-label="分享" onClick={() => void share()}>
            <AssetImage name={icons.share} />
          </button>
        </>
      )}
      <button type="button" aria-label="更多" onClick={() => void showMore()}>
        <AssetImage name={icons.more} />
      </button>
    </header>
  );
}
