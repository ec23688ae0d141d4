/*
 * Shows the kit's dialogs, sheets, full-page route, toast and loading display, each opened from a
 * row of the page. Every opener passes on the same page context, which ties what it opens to this
 * page. What comes back takes one of two ways: dialog callbacks append to one state value, while
 * the route's awaited result replaces another, and the rows show both.
 */
import { useState } from "preact/hooks";
import { UKDialogRoute } from "#kit/dialog_route";
import { DialogUtil, type PopUpOptions } from "#kit/dialog_util";
import { UKLoadingHUD } from "#kit/loading_hud";
import { UKToast } from "#kit/toast";
import { UKDialog } from "#kit/uk_dialog";
import type { Layer } from "#platform/overlay";
import { usePageContext } from "#platform/page_context";
import { DemoPage, OpenRow, Samples } from "./demo_page";
import css from "./dialogs_demo.module.css";

const message = "关闭微信通知后，将无法使用微信接收面试通知等重要消息，确定要关闭吗？";

/** Everything that lies over a page. */
export function DialogsDemo() {
  const page = usePageContext();
  const [answer, setAnswer] = useState("");
  const [result, setResult] = useState("");

  // Answers pile up in the row: confirming and then, in a second dialog, cancelling leaves 确错. The
  // updates start from the old value because the callbacks were created in the render that opened
  // the dialog.
  const ask = () =>
    UKDialog.show(
      {
        title: "友情提示",
        message,
        confirmTitle: "确定",
        confirmEvent: { positionId: "815528772245" },
        onConfirm: () => setAnswer((old) => `${old}确`),
        cancelTitle: "点错了",
        onCancel: () => setAnswer((old) => `${old}错`),
      },
      page,
    );
  // Without text the message is undefined, and with no cancel title the confirm button is the one
  // way out named here.
  const tell = (title: string, text?: string) => UKDialog.show({ title, message: text, confirmTitle: "知道了" }, page);
  const askAtLength = () =>
    UKDialog.show(
      {
        title: "您当前关闭了通知权限",
        message: message.repeat(16),
        confirmTitle: "立即开启",
        cancelTitle: "暂不开启",
        showClose: true,
      },
      page,
    );
  // Neither result is awaited, so the second dialog is opened while the first is still waiting for
  // its answer.
  const stack = () => {
    void tell("下面的对话框");
    void tell("上面的对话框", "返回键一次只关一个");
  };
  const openSheet = (options: PopUpOptions) =>
    DialogUtil.showBottomDialog((layer) => <Sheet layer={layer} />, page, options);
  // A tap on the card's button yields "closed". A null or undefined result, with no value handed
  // over, becomes "left".
  const openRoute = async () =>
    setResult((await UKDialogRoute.show<string>((layer) => <Card layer={layer} />, page)) ?? "left");
  const wait = () => {
    // The call returns the function that takes the display away again, so it has to be kept for
    // the timer.
    const hideLoading = UKLoadingHUD.show(page);
    setTimeout(hideLoading, 2000);
  };
  return (
    <DemoPage title="Dialogs, sheets, toasts">
      <Samples title="UKDialog">
        <OpenRow title="Two buttons" value={answer} onTap={ask} />
        <OpenRow title="One button" onTap={() => tell("更新信息提示", "保存失败")} />
        <OpenRow title="Long text, icon to close" onTap={askAtLength} />
        <OpenRow title="Two dialogs" onTap={stack} />
      </Samples>
      <Samples title="DialogUtil">
        <OpenRow title="Sheet that can be dragged" onTap={() => openSheet({ enableDrag: true })} />
        <OpenRow
          title="Sheet that waits for its button"
          onTap={() => openSheet({ barrierDismissible: false, needPop: false })}
        />
      </Samples>
      <Samples title="UKDialogRoute">
        <OpenRow title="View over the whole page" value={result} onTap={openRoute} />
      </Samples>
      <Samples title="UKToast, UKLoadingHUD">
        <OpenRow title="Toast" onTap={() => UKToast.show("设置提醒成功", page)} />
        <OpenRow title="Loading for 2 seconds" onTap={wait} />
      </Samples>
    </DemoPage>
  );
}

/**
 * Closes through its layer, which is why the same content also serves the sheet opened with
 * barrierDismissible false.
 */
function Sheet({ layer }: { layer: Layer }) {
  return (
    <div class={css.sheet}>
      <p>{message.repeat(20)}</p>
      <button type="button" onClick={() => layer.close()}>
        关闭
      </button>
    </div>
  );
}

/** A tap on the card is no tap beside it. */
function Card({ layer }: { layer: Layer<string> }) {
  // The button's handler runs before the click bubbles to the card, so stopping it there doesn't
  // keep the button from closing the layer.
  return (
    <div class={css.card} onClick={(event) => event.stopPropagation()}>
      <button type="button" onClick={() => layer.close("closed")}>
        关闭
      </button>
    </div>
  );
}
