import { find, make } from "./dom";
import { loginDelays, networks, phoneSizes, type Settings } from "./settings";
import type { StandInHost } from "./stand_in_host";

interface Choice {
  options: readonly string[];
  read(settings: Settings): string;
  choose(option: string, host: StandInHost): void;
}

const choices: Choice[] = [
  {
    options: ["android", "ios"],
    read: ({ platform }) => platform,
    choose: (platform, host) => host.setPlatform(platform === "ios" ? "ios" : "android"),
  },
  {
    options: phoneSizes.map(({ width, height }) => `${width} × ${height}`),
    read: ({ size }) => `${size.width} × ${size.height}`,
    choose: (size, host) => {
      host.settings.set("width", String(Number.parseInt(size, 10)));
      host.reload();
    },
  },
  {
    options: ["logged in", "logged out"],
    read: ({ isLoggedIn }) => (isLoggedIn ? "logged in" : "logged out"),
    choose: (state, host) => host.setLoggedIn(state === "logged in"),
  },
  {
    options: loginDelays.map((delay) => `login ${delay} ms late`),
    read: ({ loginDelay }) => `login ${loginDelay} ms late`,
    choose: (option, { settings }) => settings.set("loginDelay", option.split(" ")[1] ?? null),
  },
  {
    options: networks.map((network) => `${network} network`),
    read: ({ network }) => `${network} network`,
    choose: (option, host) => {
      const network = networks.find((name) => option.startsWith(name));
      if (network) void host.setNetwork(network);
    },
  },
  {
    options: ["mobile data", "Wi-Fi"],
    read: ({ isOnWifi }) => (isOnWifi ? "Wi-Fi" : "mobile data"),
    choose: (option, { settings }) => settings.set("wifi", option === "Wi-Fi" ? "yes" : null),
  },
];

/** The phone's buttons and settings above it, its size and its status bar. */
export function showControls(host: StandInHost): void {
  const button = (text: string, onclick: () => void) => make("button", { textContent: text, onclick });
  const selects = choices.map(({ options, choose }) => {
    const select = make("select", {}, ...options.map((text) => make("option", { textContent: text })));
    select.onchange = () => choose(select.value, host);
    return select;
  });
  find("#controls").append(
    button("◁ Back", () => void host.pages.back()),
    button("Hide", () => host.pages.setTopShown(false)),
    button("Show", () => host.pages.setTopShown(true)),
    button("Background", () => void host.setForeground(false)),
    button("Foreground", () => void host.setForeground(true)),
    button("Reload", () => host.reload()),
    button("Next time of day", () => void passTime(host)),
    ...selects,
  );

  let room = Number.POSITIVE_INFINITY;
  const draw = () => {
    for (const [index, select] of selects.entries()) select.value = choices[index]?.read(host.settings) ?? "";
    drawPhone(host.settings, room);
  };
  host.settings.onChange = draw;
  new ResizeObserver(([main]) => {
    room = main?.contentRect.height ?? room;
    draw();
  }).observe(find("main"));
  host.onStatusBar = (icons) => {
    find("#status-bar").dataset.icons = icons;
  };
  draw();
}

/** The early check-in goes from the evening to the morning, the noon and the next evening. */
async function passTime(host: StandInHost): Promise<void> {
  await fetch(`${host.apiAddress}/sample/next_time_of_day`, { method: "POST" });
  host.reload();
}

/** Draws the phone in the height that there is for it, smaller than it is when the window is too low. */
function drawPhone({ size: { width, height, statusBarHeight }, isOnWifi }: Settings, room: number): void {
  const scale = Math.min(1, room / height);
  const phone = find("#phone");
  Object.assign(phone.style, {
    width: `${width}px`,
    height: `${height}px`,
    transform: scale < 1 ? `scale(${scale})` : "",
    margin: `0 ${width * (scale - 1)}px ${height * (scale - 1)}px 0`, // a transformed box keeps its old place
  });
  phone.style.setProperty("--status-bar-height", `${statusBarHeight}px`);
  find("#reception").textContent = `${isOnWifi ? "Wi-Fi" : "5G"} ▮▮▮ 86%`;
  find("#clock").textContent = new Date().toTimeString().slice(0, 5);
}
