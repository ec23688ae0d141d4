import { useStatusBarIcons } from "#kit/status_bar_icons";
import { useNotifier } from "#platform/change_notifier";
import type { GlobalDataBean } from "./global_data";
import css from "./h5_detail_page.module.css";
import { StatefulAppBar } from "./stateful_app_bar";
import type { WorkDetailPageNotifier } from "./work_detail_page_notifier";

/** A job that the operator shows as a web page. */
export function H5DetailPage({ job, globalData }: { job: WorkDetailPageNotifier; globalData: GlobalDataBean }) {
  const { qualityUrl, qualityBackground } = globalData;
  const isInView = useNotifier(job, (notifier) => notifier.isInView);
  useStatusBarIcons(isInView ? "dark" : null);
  return (
    <div class={css.page}>
      <StatefulAppBar job={job} title="职位详情" isDark />
      <div class={css.web} style={{ backgroundImage: cssUrl(qualityBackground) }}>
        {isForeignPage(qualityUrl) && (
          // It may do what web pages do, but neither lead the module elsewhere nor open windows, which can replace it.
          <iframe
            src={qualityUrl}
            title="职位详情"
            sandbox="allow-scripts allow-same-origin allow-forms allow-modals"
          />
        )}
      </div>
    </div>
  );
}

function cssUrl(address: string | null): string | undefined {
  return isWebAddress(address) ? `url(${JSON.stringify(address)})` : undefined;
}

function isWebAddress(address: string | null): address is string {
  return /^https?:\/\//i.test(address ?? "");
}

/** A page from the module's own origin could reach into the module, and through it the host. */
function isForeignPage(address: string | null): address is string {
  try {
    return isWebAddress(address) && new URL(address).origin !== location.origin;
  } catch {
    return false; // no address that a browser understands
  }
}
