import { find, make } from "./dom";
import { pages, type Sample } from "./pages";
import type { StandInHost } from "./stand_in_host";

/** The pages beside the phone, by feature. A click closes what is open and opens the page, so that it stands alone. */
export function showPageList(host: StandInHost): void {
  const opened = host.settings.page?.name;
  const groups = Object.entries(pages).map(([feature, samples]) => {
    const rows = Object.entries(samples).flatMap(([name, list]) => list.map((sample) => makeRow(host, name, sample)));
    const open = opened !== undefined && opened in samples;
    return make("details", { open }, make("summary", { textContent: feature }), ...rows);
  });
  const gallery = makeButton("Widgets of the kit", "gallery/all", () =>
    location.assign("?gallery=yes&page=gallery/all"),
  );
  find("#page-list").append(...groups, gallery);
  find<HTMLInputElement>("#page-search").oninput = ({ target }) => {
    const wanted = (target as HTMLInputElement).value.toLowerCase();
    for (const group of groups) {
      const rows = [...group.querySelectorAll("button")];
      for (const row of rows) row.hidden = !row.textContent.toLowerCase().includes(wanted);
      group.hidden = rows.every((row) => row.hidden);
      group.open = wanted !== "";
    }
  };
}

function makeRow(host: StandInHost, name: string, { title, arguments: pageArguments = null }: Sample): HTMLElement {
  const open = async () => {
    host.settings.set("page", name);
    host.settings.set("arguments", pageArguments === null ? null : JSON.stringify(pageArguments));
    await host.pages.closeAll();
    await host.open(name, pageArguments);
  };
  return makeButton(title, name, open);
}

function makeButton(title: string, name: string, onclick: () => void): HTMLElement {
  return make("button", { onclick }, make("b", { textContent: title }), make("small", { textContent: name }));
}
