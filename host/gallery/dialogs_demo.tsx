import { useState } from "preact/hooks";
import { UKDialogRoute } from "../../src/kit/dialog_route";
import { UKToast } from "../../src/kit/toast";
import { UKDialog } from "../../src/kit/uk_dialog";
import { usePageContext } from "../../src/platform/page_context";
import { TrackerEvent } from "../../src/tracking/tracker_event";
import { DemoPage, OpenRow, Samples } from "./demo_page";

const message = "关闭微信通知后，将无法使用微信接收面试通知等重要消息，确定要关闭吗？";

export function DialogsDemo() {
  const page = usePageContext();
  const [answer, setAnswer] = useState("");
  const [routeResult, setRouteResult] = useState("");

  const ask = () =>
    UKDialog.show(
      {
        title: "友情提示",
        message,
        confirmTitle: "确定",
        confirmEvent: new TrackerEvent({ positionId: "815528772245" }),
        onConfirm: () => setAnswer((old) => `${old}确`),
        cancelTitle: "点错了",
        onCancel: () => setAnswer((old) => `${old}错`),
      },
      page,
    );
  const stack = () => {
    UKDialog.show({ title: "下面的对话框", confirmTitle: "知道了" }, page);
    UKDialog.show({ title: "上面的对话框", message: "返回键一次只关一个", confirmTitle: "知道了" }, page);
  };
  const openRoute = async () => {
    const result = await UKDialogRoute.show<string>(
      (layer) => (
        <div
          style={{ placeSelf: "center", padding: "40px", background: "white", borderRadius: "12px" }}
          onClick={(event) => event.stopPropagation()}
        >
          <button type="button" onClick={() => layer.close("卡片上的按钮")}>
            关闭
          </button>
        </div>
      ),
      page,
    );
    setRouteResult(result ?? "卡片外");
  };
  return (
    <DemoPage title="对话框">
      <Samples title="UKDialog">
        <OpenRow title="两个按钮" value={answer} onTap={ask} />
        <OpenRow
          title="一个按钮"
          onTap={() => UKDialog.show({ title: "更新信息提示", message: "保存失败", confirmTitle: "知道了" }, page)}
        />
        <OpenRow
          title="关闭图标，长文字"
          onTap={() =>
            UKDialog.show(
              {
                title: "您当前关闭了通知权限",
                message: message.repeat(16),
                confirmTitle: "立即开启",
                cancelTitle: "暂不开启",
                showClose: true,
              },
              page,
            )
          }
        />
        <OpenRow title="两个叠在一起" onTap={stack} />
      </Samples>
      <Samples title="UKDialogRoute">
        <OpenRow title="整页的弹层" value={routeResult} onTap={openRoute} />
      </Samples>
      <Samples title="UKToast">
        <OpenRow title="一句话" onTap={() => UKToast.show("设置提醒成功", page)} />
      </Samples>
    </DemoPage>
  );
}
