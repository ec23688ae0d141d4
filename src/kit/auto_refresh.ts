import { useEffect, useRef } from "preact/hooks";
import { AcmPlugin } from "#bridge/settings_plugins";
import { jsonToMapWithStringKey } from "#json/json_safety";
import { isIOS } from "#platform/device";
import { reportError } from "#platform/errors";
import { usePageContext, usePageObserver } from "#platform/page_context";

/** Seconds after which a page counts as stale, unless the remote configuration says otherwise. */
const usualInterval = 30;

/** Refreshes a page when the user comes back to it after a while. */
export function useAutoRefresh(readyToRefresh: () => void): void {
  const state = useRef({ hiddenAt: Date.now(), interval: usualInterval }).current;
  useEffect(() => {
    AcmPlugin.getValue("refreshPage", "", { dataId: "jobConfig", group: "miniAPP" }).then((value) => {
      const seconds = jsonToMapWithStringKey(value)[isIOS() ? "iOS_page" : "Android_page"];
      if (Number.isInteger(seconds)) state.interval = seconds as number;
    }, reportError);
  }, []);
  const page = usePageContext();
  const noteLeaving = () => {
    state.hiddenAt = Date.now();
  };
  usePageObserver({
    onPageHide: noteLeaving,
    onBackground: () => page.isShown && noteLeaving(),
    onPageShow() {
      if (Date.now() - state.hiddenAt > state.interval * 1000) readyToRefresh();
    },
  });
}
