import { type ComponentChildren, render } from "preact";
import { ChannelError } from "./method_channel";
import { OverlayView } from "./overlay";
import "./page_containers.css";
import { PageContext, PageContextProvider, pageContainerChannel } from "./page_context";

export interface RouteSettings {
  name: string;
  arguments: unknown;
}

export interface PageRoute {
  view: ComponentChildren;
  /** Settles when the page's code is there and the page can draw itself. */
  ready: Promise<void>;
}

/** Turns a request of the host into a page, or into nothing for a name that has no page. */
export type RouteFactory = (settings: RouteSettings, uniqueId: string) => PageRoute | null;

interface Container {
  page: PageContext;
  element: HTMLElement;
}

type ContainerCall = Record<string, unknown>;

/** The open pages, the latest shown last. */
const containers = new Map<string, Container>();
let createRoute: RouteFactory = () => null;
let tellFirstPage: () => void;

/** Settles when the first page stands: from then on there is time for other work. */
export const firstPage = new Promise<void>((resolve) => {
  tellFirstPage = resolve;
});

/** The module's page that lies on top, also while a native page covers it; null when none is open. */
export function topPage(): PageContext | null {
  return [...containers.values()].at(-1)?.page ?? null;
}

/** Lets the host open pages from now on. */
export function startPageContainers(routeFactory: RouteFactory): void {
  createRoute = routeFactory;
  pageContainerChannel.handle((method, argument) => {
    const call = typeof argument === "object" && argument !== null ? (argument as ContainerCall) : {};
    const handler = handlers[method];
    if (!handler) throw new ChannelError("notImplemented", `page_container.${method}`);
    return handler(call);
  });
  pageContainerChannel.send("ready");
}

const handlers: Record<string, (call: ContainerCall) => boolean | Promise<boolean>> = {
  open: (call) => open(String(call.uniqueId ?? ""), String(call.name ?? ""), call.arguments ?? null),
  close: ({ uniqueId }) => close(String(uniqueId)),
  show: ({ uniqueId }) => setShown(String(uniqueId), true),
  hide: ({ uniqueId }) => setShown(String(uniqueId), false),
  back: ({ uniqueId }) => {
    containers.get(String(uniqueId))?.page.back();
    return true;
  },
  foreground: () => tellAll("onForeground"),
  background: () => tellAll("onBackground"),
};

async function open(uniqueId: string, name: string, pageArguments: unknown): Promise<boolean> {
  const route = createRoute({ name, arguments: pageArguments }, uniqueId);
  if (!route) return false;
  close(uniqueId); // a host that opens its pages anew after a restart may use an id again
  const page = new PageContext(uniqueId, name, pageArguments);
  const element = document.createElement("section");
  element.className = "page-container";
  document.body.append(element);
  containers.set(uniqueId, { page, element });
  render(
    <PageContextProvider value={page}>
      {route.view}
      <OverlayView overlay={page.overlay} />
    </PageContextProvider>,
    element,
  );
  await route.ready;
  tellFirstPage();
  return true;
}

function close(uniqueId: string): boolean {
  const container = containers.get(uniqueId);
  if (!container) return true;
  const { page, element } = container;
  containers.delete(uniqueId);
  if (page.isShown) page.tell("onPageHide");
  page.isAlive = false;
  page.overlay.closeAll();
  render(null, element);
  element.remove();
  return true;
}

function setShown(uniqueId: string, isShown: boolean): boolean {
  const container = containers.get(uniqueId);
  if (!container || container.page.isShown === isShown) return true;
  const { page, element } = container;
  if (isShown) {
    containers.delete(uniqueId);
    containers.set(uniqueId, container);
  }
  if (!isShown && element.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
  element.style.visibility = isShown ? "" : "hidden";
  page.tell(isShown ? "onPageShow" : "onPageHide");
  return true;
}

function tellAll(event: "onForeground" | "onBackground"): boolean {
  for (const { page } of containers.values()) page.tell(event);
  return true;
}
