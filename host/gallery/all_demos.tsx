import { pageContainerChannel } from "#platform/page_context";
import { DemoPage, OpenRow, Samples } from "./demo_page";

interface Demo {
  title: string;
  name: string;
  params?: object;
}

const demos: Record<string, Demo[]> = {
  Widgets: [
    { title: "Buttons, texts, fields", name: "gallery/controls" },
    { title: "Forms and their sheets", name: "gallery/forms" },
    { title: "Pictures and icons", name: "gallery/pictures" },
    { title: "Dialogs, sheets, toasts", name: "gallery/dialogs" },
    { title: "Wheel pickers", name: "gallery/pickers" },
    { title: "Card deck, carousels, countdown", name: "gallery/motion" },
    { title: "Job cards, tags, banners", name: "gallery/jobs" },
    { title: "Labels of jobs", name: "gallery/labels" },
    { title: "Parts of the resume", name: "gallery/resume" },
  ],
  "Pages and lists": [
    { title: "Load states", name: "gallery/states" },
    { title: "List", name: "gallery/list" },
    { title: "List in two columns", name: "gallery/list", params: { columns: 2 } },
    { title: "List without rows", name: "gallery/list", params: { pages: 0 } },
    { title: "List for users", name: "gallery/list", params: { needsLogin: true } },
    { title: "2,000 job cards", name: "gallery/job_list" },
    { title: "Page with a picture at its top", name: "gallery/picture_page" },
    { title: "Tabs that stay at the top", name: "gallery/tabs" },
    { title: "Tabs over scrollers", name: "gallery/tab_lists" },
    { title: "A page that doesn't exist", name: "error_page" },
  ],
};

/** The way to every page of the gallery. */
export function AllDemos() {
  return (
    <DemoPage title="Widgets of the kit">
      {Object.entries(demos).map(([title, pages]) => (
        <Samples key={title} title={title}>
          {pages.map(({ title, name, params = {} }) => (
            <OpenRow
              key={title}
              title={title}
              value="›"
              onTap={() => void pageContainerChannel.invoke("push", { name, arguments: params })}
            />
          ))}
        </Samples>
      ))}
    </DemoPage>
  );
}
