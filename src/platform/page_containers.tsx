import { type ComponentChildren, render } from "preact";
import { isIOS } from "./device";
import { reportError } from "./errors";
import { ChannelError, noteReturn } from "./method_channel";
import { beginSlide, type Container, containers, drawWhatIsSeen, endSlide, leaving, topPage } from "./open_pages";
import { OverlayView } from "./overlay";
import "./page_containers.css";
import { PageContext, PageContextProvider, pageContainerChannel } from "./page_context";
import { aside, inPlace, listenToEdgeSwipes } from "./page_motion";
import { atMost } from "./time";

export interface RouteSettings {
  name: string;
  arguments: unknown;
}

export interface PageRoute {
  view: ComponentChildren;
  /** Settles when the page's code is there and the page can draw itself. */
  ready: Promise<void>;
  /** Whether the page only shows a pop-up: what lies below stays to be seen, and nothing slides. */
  isPopUp?: boolean;
}

/** Turns a request of the host into a page, or into nothing for a name that has no page. */
type RouteFactory = (settings: RouteSettings, uniqueId: string) => PageRoute | null;

type ContainerCall = Record<string, unknown>;

let createRoute: RouteFactory = () => null;
let tellFirstPage: () => void;

/** Settles when the first page stands: from then on there is time for other work. */
export const firstPage = new Promise<void>((resolve) => {
  tellFirstPage = resolve;
});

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
  open: (call) => open(String(call.uniqueId ?? ""), String(call.name ?? ""), call.arguments ?? null, isAnimated(call)),
  close: (call) => close(String(call.uniqueId), isAnimated(call)),
  show: ({ uniqueId }) => setShown(String(uniqueId), true),
  hide: ({ uniqueId }) => setShown(String(uniqueId), false),
  back: ({ uniqueId }) => {
    containers.get(String(uniqueId))?.page.back();
    return true;
  },
  foreground: () => tellAll("onForeground"),
  background: () => tellAll("onBackground"),
};

const isAnimated = ({ animated }: ContainerCall) => animated !== false;

/** How long a page waits for its code before it comes without it, in ms. */
const patience = 150;

async function open(uniqueId: string, name: string, pageArguments: unknown, animated: boolean): Promise<boolean> {
  const route = createRoute({ name, arguments: pageArguments }, uniqueId);
  if (!route) return false;
  void close(uniqueId, false); // a host that opens its pages anew after a restart may use an id again
  const top = [...containers.values()].pop();
  const element = document.createElement("section");
  element.className = "page-container";
  const container: Container = {
    page: new PageContext(uniqueId, name, pageArguments),
    element,
    isPopUp: route.isPopUp === true,
    slide: null,
    below: top?.page.isShown ? top : null,
  };
  containers.set(uniqueId, container);
  document.body.append(element);
  const slides = animated && !container.isPopUp;
  if (isIOS()) leadBackBySwipe(container, slides);
  if (slides) beginSlide(container, aside);
  await atMost(patience, route.ready); // a page that comes soon is drawn once, with its content
  if (container.page.isAlive) draw(container, route.view);
  if (slides) await enter(container);
  await route.ready;
  tellFirstPage();
  return true;
}

function draw({ page, element }: Container, view: ComponentChildren): void {
  render(
    <PageContextProvider value={page}>
      {view}
      <OverlayView overlay={page.overlay} />
    </PageContextProvider>,
    element,
  );
}

async function enter(container: Container): Promise<void> {
  const { page, slide } = container;
  if (page.isAlive) await slide?.moveTo(inPlace);
  if (page.isAlive) endSlide(container);
}

async function close(uniqueId: string, animated: boolean): Promise<boolean> {
  const container = containers.get(uniqueId);
  if (!container) return true;
  const { page, element, isPopUp } = container;
  const isSeen = page.isShown;
  containers.delete(uniqueId);
  for (const other of containers.values()) if (other.below === container) other.below = container.below;
  leaveField(element);
  if (isSeen) page.tell("onPageHide");
  page.end();
  if (animated && isSeen && !isPopUp) {
    leaving.add(container);
    element.dataset.leaving = "";
    await (container.slide ?? beginSlide(container, inPlace)).moveTo(aside);
    leaving.delete(container);
  }
  render(null, element);
  element.remove();
  endSlide(container);
  return true;
}

function setShown(uniqueId: string, isShown: boolean): boolean {
  const container = containers.get(uniqueId);
  if (!container || container.page.isShown === isShown) return true;
  const { page, element } = container;
  if (isShown) {
    containers.delete(uniqueId);
    containers.set(uniqueId, container);
  } else {
    leaveField(element);
  }
  page.tell(isShown ? "onPageShow" : "onPageHide");
  noteReturn(isShown);
  drawWhatIsSeen();
  return true;
}

/** Takes the keyboard away with the page that it was for. */
function leaveField(element: HTMLElement): void {
  if (element.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
}

function tellAll(event: "onForeground" | "onBackground"): boolean {
  for (const { page } of containers.values()) page.tell(event);
  if (topPage()?.isShown) noteReturn(event === "onForeground"); // else the user is still on the host's screen
  return true;
}

/**
 * On iOS a swipe from the left edge draws the page aside; Android's own gesture comes as the system's back action. What
 * came without motion, such as a tab, can't be drawn away. Over each page the swipe closes a pop-up or a loading box,
 * which an iPhone's user couldn't leave otherwise.
 */
function leadBackBySwipe(container: Container, canBeDrawn: boolean): void {
  const { page, element } = container;
  const stay = async () => {
    await container.slide?.moveTo(inPlace);
    if (page.isAlive) endSlide(container);
  };
  listenToEdgeSwipes(element, {
    canBegin: () => page.isShown && !container.slide && (canBeDrawn || page.overlay.takesBack),
    onBegin() {
      if (!page.overlay.takesBack) beginSlide(container, inPlace);
    },
    onMove: (distance) => container.slide?.put(distance),
    async onEnd(leadsBack) {
      if (!container.slide) {
        if (leadsBack) page.overlay.back();
        return;
      }
      if (!leadsBack) return stay();
      if (page.takesBack) {
        void stay();
        return page.back();
      }
      await container.slide.moveTo(aside);
      const isClosed = await page.pop({ animated: false }).catch(reportError);
      if (!isClosed) await stay();
    },
  });
}
