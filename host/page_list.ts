import { find, make } from "./dom";
import { pages, type Sample } from "./pages";
import type { StandInHost } from "./stand_in_host";

/** The pages beside the phone. A click closes what is open and opens the page, so that it stands alone. */
export function showPageList(host: StandInHost): void {
  const rows = Object.entries(pages).flatMap(([name, samples]) => samples.map((sample) => makeRow(host, name, sample)));
  rows.push(makeButton("Widgets of the kit", "gallery/all", () => location.assign("?gallery=yes&page=gallery/all")));
  find("#page-list").append(...rows);
  const search = find<HTMLInputElement>("#page-search");
  search.oninput = () => {
    const wanted = search.value.toLowerCase();
    for (const row of rows) row.hidden = !row.textContent.toLowerCase().includes(wanted);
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
