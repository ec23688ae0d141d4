/*
 * Opens a full-page route that shows one picture on black, with a back button that closes it.
 * Passing `setHeadImg` switches it from a plain preview to a choice of avatar: the title changes
 * and a footer button appears. That button hands the same `url` back to the caller, which does the
 * saving; nothing is saved here.
 */
import { BackButton } from "#kit/back_button";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { UKDialogRoute } from "#kit/dialog_route";
import { useClose } from "#kit/dialog_util";
import { FinishedButton } from "#kit/form/finished_button";
import { useStatusBarIcons } from "#kit/status_bar_icons";
import type { PageContext } from "#platform/page_context";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./picture_preview_dialog.module.css";

interface Props {
  url: string;
  /** Offers to make the picture the avatar. */
  setHeadImg?: (url: string) => void;
}

/** Shows one picture over the whole page. */
export function showPicturePreviewDialog(options: Props, page: PageContext): Promise<unknown> {
  return UKDialogRoute.show(() => <PicturePreviewDialog {...options} />, page, {
    autoDismiss: false,
    background: "black",
  });
}

/**
 * Shared by the container and the explicit click in `choose`, so both report the same position.
 */
const event = { positionId: "822316081423" };

function PicturePreviewDialog({ url, setHeadImg }: Props) {
  const close = useClose();
  useStatusBarIcons("light");
  const choose = () => {
    HostTrackerPlugin.addClick(event);
    setHeadImg?.(url);
    // The dialog closes without waiting for the save: `setHeadImg` returns nothing here, so a
    // refusal can't keep it open.
    close();
  };
  return (
    <TrackerContainer event={event} class={css.preview}>
      <header class={css.bar}>
        <BackButton class={css.back} label="关闭" onBack={close} />
        <h2>{setHeadImg ? "设置头像" : "预览"}</h2>
      </header>
      <UKCachedNetworkImage class={css.picture} url={url} fit="contain" style={{ backgroundSize: "100% auto" }} eager />
      {setHeadImg && (
        <footer class={css.footer}>
          <FinishedButton text="设为头像" onTap={choose} />
        </footer>
      )}
    </TrackerContainer>
  );
}
