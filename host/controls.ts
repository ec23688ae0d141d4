import { find, make } from "./dom";
import { type Network, networks, type Platform, phoneSizes } from "./settings";
import type { StandInHost } from "./stand_in_host";

/** The phone's buttons and settings above it, and its size and status bar. */
export function showControls(host: StandInHost): void {
  const { settings } = host;
  const bar = find("#controls");
  const button = (text: string, onclick: () => void) => make("button", { textContent: text, onclick });

  bar.append(
    button("◁ Back", () => void host.pages.back()),
    button("Hide", () => host.pages.setTopShown(false)),
    button("Show", () => host.pages.setTopShown(true)),
    button("Background", () => void host.setForeground(false)),
    button("Foreground", () => void host.setForeground(true)),
    button("Reload", () => host.reload()),
    makeChoice(["android", "ios"], settings.platform, (platform) => host.setPlatform(platform as Platform)),
    makeChoice(
      phoneSizes.map(({ width, height }) => `${width} × ${height}`),
      `${settings.size.width} × ${settings.size.height}`,
      (size) => {
        settings.set("width", String(Number.parseInt(size, 10)));
        drawPhone(host);
        host.reload();
      },
    ),
    makeChoice(["logged in", "logged out"], settings.isLoggedIn ? "logged in" : "logged out", (state) =>
      host.setLoggedIn(state === "logged in"),
    ),
    makeChoice(networks, settings.network, (network) => host.setNetwork(network as Network)),
  );
  drawPhone(host);
}

function makeChoice(choices: string[], chosen: string, choose: (choice: string) => void): HTMLSelectElement {
  const options = choices.map((text) => make("option", { textContent: text, selected: text === chosen }));
  const select = make("select", {}, ...options);
  select.onchange = () => choose(select.value);
  return select;
}

function drawPhone(host: StandInHost): void {
  const { width, height, statusBarHeight } = host.settings.size;
  const phone = find("#phone");
  phone.style.width = `${width}px`;
  phone.style.height = `${height}px`;
  phone.style.setProperty("--status-bar-height", `${statusBarHeight}px`);
  find("#clock").textContent = new Date().toTimeString().slice(0, 5);
  host.onStatusBar = (icons) => {
    find("#status-bar").dataset.icons = icons;
  };
}
