import { type ComponentChildren, type ComponentType, Fragment } from "preact";
import type { JsonMap } from "#json/json_safety";
import { textForm } from "#json/text_form";
import { UKHostErrorPage } from "#kit/host_error_page";
import { ErrorBoundary } from "#platform/error_boundary";
import { reportError } from "#platform/errors";
import { urgent } from "#platform/lazy_code";
import type { PageRoute, RouteSettings } from "#platform/page_containers";
import { harmlessArguments } from "./harmless_arguments";
import { LazyPageView } from "./lazy_page";
import { routeTable } from "./route_table";

/** The latest request for a page, for crash reports. */
export const currentParams: JsonMap = {};

/** The page for a request of the host, or nothing for a name that the module doesn't have. A monitor is put around it. */
export function createPageRoute(
  settings: RouteSettings,
  uniqueId: string,
  Monitor: ComponentType<{ pageName: string; children: ComponentChildren }> = Fragment,
): PageRoute | null {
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
      <Monitor pageName={name}>
        <LazyPageView page={page} />
      </Monitor>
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
