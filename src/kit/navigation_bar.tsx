import type { ComponentChildren } from "preact";
import { AssetImage } from "./asset_image";
import { UKBaseConfig } from "./config";
import css from "./navigation_bar.module.css";

interface Props {
  title?: string;
  background?: string;
  titleColor?: string;
  backImageNamed?: string;
  onBack?: () => void;
  /** In place of the back button. */
  leading?: ComponentChildren;
  /** In place of the title. */
  middle?: ComponentChildren;
  trailing?: ComponentChildren;
}

/** The top bar of a page, with room for the status bar above it. */
export function UKNavigationBar({
  title = "",
  background,
  titleColor,
  backImageNamed = UKBaseConfig.navigationBarBackImage,
  onBack = UKBaseConfig.backAction,
  leading,
  middle,
  trailing,
}: Props) {
  return (
    <header class={css.bar} style={{ background }}>
      <div class={css.toolbar}>
        <div class={css.side}>
          {leading ?? (
            <button type="button" class={css.back} aria-label="返回" onClick={() => onBack()}>
              <AssetImage name={backImageNamed} />
            </button>
          )}
        </div>
        <div class={css.middle}>
          {middle ?? (
            <h1 class={css.title} style={{ color: titleColor }}>
              {title}
            </h1>
          )}
        </div>
        <div class={`${css.side} ${css.trailing}`}>{trailing}</div>
      </div>
    </header>
  );
}
