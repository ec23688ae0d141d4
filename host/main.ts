import "#platform/older_web_views";
import { showControls } from "./controls";
import { find, make } from "./dom";
import { accompanyJobPage } from "./job_page";
import { showLog } from "./log_view";
import { showPageList } from "./page_list";
import { StandInHost } from "./stand_in_host";

declare global {
  interface Window {
    /** Called by a small script in the module's page, before all of its own scripts. */
    carryModule(module: Window & typeof globalThis): void;
    /** For browser tests, and for the console. */
    standInHost: StandInHost;
  }
}

const host = new StandInHost();
window.standInHost = host;
window.carryModule = (module) => host.carry(module);

showControls(host);
accompanyJobPage(host);
showPageList(host);
if (host.settings.showsLog) {
  showLog(host.log);
  followRequests();
}

function followRequests(): void {
  const requests = new EventSource(`${host.apiAddress}/host/requests`);
  // The server may have been started anew, and knows nothing then.
  requests.onopen = () => host.setNetwork(host.settings.network);
  requests.onmessage = ({ data }) => {
    const { name, form, answer, hasFailed } = JSON.parse(data);
    host.log.add("request", name, form, { answer, hasFailed });
  };
}

/** Loads the module into the phone, and opens the page that the address names. */
async function loadModule(): Promise<void> {
  await host.setNetwork(host.settings.network);
  // The gallery is the module with a page for each widget of the kit.
  const isGallery = new URLSearchParams(location.search).has("gallery");
  find("#phone").prepend(make("iframe", { src: isGallery ? "/host/gallery/" : "/", id: "module" }));
  const { page } = host.settings;
  if (page) await host.open(page.name, page.arguments);
}

loadModule();
