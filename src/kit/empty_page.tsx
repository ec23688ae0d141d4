import { useMemo } from "preact/hooks";
import { hasConnection } from "#platform/device";
import { AssetImage } from "./asset_image";
import { UKBaseConfig } from "./config";
import css from "./empty_page.module.css";
import { px } from "./screen_util";

/** A notice that takes the place of a page's content. */
export interface UKEmptyPageInfo {
  icon: string;
  title?: string;
  subtitle: string;
  /** There is a button only with a title. */
  buttonTitle?: string;
  action?: () => void;
}

/** The four standard notices; a page may replace any of them, and sets what their buttons do. */
export class UKEmptyPageModel {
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
  };
  noNetworkInfo: UKEmptyPageInfo = {
    icon: UKBaseConfig.emptyNoNetworkImage,
    title: "网络君已失联",
    subtitle: "Nobnob提醒,请检查下你的网络设置哦",
    buttonTitle: "重新加载",
  };
  toLoginInfo: UKEmptyPageInfo = {
    icon: UKBaseConfig.emptyNoDataImage,
    subtitle: "你尚未登录",
    buttonTitle: "立即登录",
  };
}

interface ContainerProps {
  info: UKEmptyPageInfo;
  /** Room below the notice, so that it stands a little above the middle of the page. */
  bottom?: string;
}

export function UKEmptyPageContainer({ info, bottom = px(85) }: ContainerProps) {
  return (
    <div class={css.page} style={{ "--bottom": bottom }}>
      {info.icon && <AssetImage class={css.icon} name={info.icon} />}
      {info.title && <p class={css.title}>{info.title}</p>}
      {info.subtitle && <p class={css.subtitle}>{info.subtitle}</p>}
      {info.buttonTitle && (
        <button type="button" class={css.button} onClick={() => info.action?.()}>
          {info.buttonTitle}
        </button>
      )}
    </div>
  );
}

interface Props {
  /** Whether there is nothing, or whether it could not be loaded. */
  state: "noData" | "error";
  retry?: () => void;
}

/** The notice that fits a state and the device's connection, for places without a provider that knows them. */
export function UKEmptyPage({ state, retry }: Props) {
  const { buttonTitle, ...notice } = useMemo(() => {
    const { noDataInfo, serviceErrorInfo, noNetworkInfo } = new UKEmptyPageModel();
    if (!hasConnection()) return noNetworkInfo;
    return state === "noData" ? noDataInfo : serviceErrorInfo;
  }, [state]);
  return <UKEmptyPageContainer info={{ ...notice, buttonTitle: retry && buttonTitle, action: retry }} />;
}
