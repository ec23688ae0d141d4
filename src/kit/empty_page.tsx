import { useEffect, useState } from "preact/hooks";
import { ChangeNotifier, useNotifier } from "../platform/change_notifier";
import { hasConnection } from "../platform/device";
import { AssetImage } from "./asset_image";
import { UKBaseConfig } from "./config";
import css from "./empty_page.module.css";

/** A notice that takes the place of a page's content. */
export interface UKEmptyPageInfo {
  icon: string;
  title?: string;
  subtitle: string;
  /** There is a button only with a title. */
  buttonTitle?: string;
  buttonColor?: string;
  action?: () => void;
}

export type UKPageLoadState = "init" | "noData" | "hasData" | "error";

/** The four standard notices; a page may replace any of them, and sets what their buttons do. */
export class UKEmptyPageModel extends ChangeNotifier {
  noDataInfo: UKEmptyPageInfo = {
    icon: UKBaseConfig.emptyNoDataImage,
    title: "空空如也",
    subtitle: "咦～肿么什么都没有TAT",
  };
  serviceErrorInfo: UKEmptyPageInfo = {
    icon: UKBaseConfig.emptyServiceErrorImage,
    title: "服务器君累趴下啦",
    subtitle: "稍等一下，马上起来QAQ",
    buttonTitle: "重新加载",
    buttonColor: UKBaseConfig.themeColor,
  };
  noNetworkInfo: UKEmptyPageInfo = {
    icon: UKBaseConfig.emptyNoNetworkImage,
    title: "网络君已失联",
    subtitle: "Nobnob提醒,请检查下你的网络设置哦",
    buttonTitle: "重新加载",
    buttonColor: UKBaseConfig.themeColor,
  };
  toLoginInfo: UKEmptyPageInfo = {
    icon: UKBaseConfig.emptyNoDataImage,
    subtitle: "你尚未登录",
    buttonTitle: "立即登录",
    buttonColor: UKBaseConfig.themeColor,
  };

  constructor(public state: UKPageLoadState = "init") {
    super();
  }

  updateState(state: UKPageLoadState): void {
    this.state = state;
    this.notifyListeners();
  }
}

interface ContainerProps {
  info: UKEmptyPageInfo;
  /** Room below the notice, so that it stands a little above the middle of the page. */
  bottom?: string;
}

export function UKEmptyPageContainer({ info, bottom = "85px" }: ContainerProps) {
  return (
    <div class={css.page} style={{ paddingBottom: bottom }}>
      {info.icon && <AssetImage class={css.icon} name={info.icon} />}
      {info.title && <p class={css.title}>{info.title}</p>}
      {info.subtitle && <p class={css.subtitle}>{info.subtitle}</p>}
      {info.buttonTitle && (
        <button
          type="button"
          class={css.button}
          style={{ background: info.buttonColor }}
          onClick={() => info.action?.()}
        >
          {info.buttonTitle}
        </button>
      )}
    </div>
  );
}

/** Shows the notice that fits the model's state and the device's connection. */
export function UKEmptyPage({ pageModel }: { pageModel: UKEmptyPageModel }) {
  useNotifier(pageModel);
  const [isConnected, setConnected] = useState<boolean | null>(null);
  const { version } = pageModel;
  useEffect(() => {
    let isCurrent = true;
    // A failed check counts as a connection: a blank page would help nobody.
    hasConnection()
      .catch(() => true)
      .then((answer) => isCurrent && setConnected(answer));
    return () => {
      isCurrent = false;
    };
  }, [version]);

  const info = noticeFor(pageModel, isConnected);
  return info && <UKEmptyPageContainer info={info} />;
}

function noticeFor(model: UKEmptyPageModel, isConnected: boolean | null): UKEmptyPageInfo | null {
  if (model.state === "init" || model.state === "hasData") return null;
  if (isConnected === false) return model.noNetworkInfo;
  if (model.state === "noData") return model.noDataInfo;
  return isConnected === null ? null : model.serviceErrorInfo;
}
