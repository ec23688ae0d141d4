import type { JsonMap } from "#json/json_safety";
import { textForm } from "#json/text_form";
import { UKHostErrorPage } from "#kit/host_error_page";
import { ErrorBoundary } from "#platform/error_boundary";
import { reportError } from "#platform/errors";
import { urgent } from "#platform/lazy_code";
import type { PageRoute, RouteSettings } from "#platform/page_containers";
import { BaseOVIXWidget } from "./frame_rate_monitor";
import { harmlessArguments } from "./harmless_arguments";
import { LazyPageView } from "./lazy_page";
import { routeTable } from "./route_table";

/** The latest request for a page, for crash reports. */
export const currentParams: JsonMap = {};

/** The page for a request of the host, or nothing for a name that the module doesn't have. */
export function createPageRoute(settings: RouteSettings, uniqueId: string): PageRoute | null {
  const { name, arguments: pageArguments } = settings;
  currentParams.route = name;
  currentParams.params = harmlessArguments(pageArguments);

  if (name === "error_page") {
    const view = <UKHostErrorPage message={`发生错误${name}${uniqueId}${textForm(pageArguments)}`} />;
    return { view, ready: Promise.resolve() };
  }
  const page = Object.hasOwn(routeTable, name) ? routeTable[name] : null;
  if (!page) return null;

  const view = (
    <ErrorBoundary onError={reportError} fallback={() => <PageNotFound />}>
      <BaseOVIXWidget pageName={name}>
        <LazyPageView page={page} />
      </BaseOVIXWidget>
    </ErrorBoundary>
  );
  const ready = urgent(page.load()).then(
    () => {},
    () => {}, // the page itself says that it could not be loaded
  );
  return { view, ready, isPopUp: page.isPopUp };
}

function PageNotFound() {
  return <UKHostErrorPage message="页面不存在,点击返回" />;
}
