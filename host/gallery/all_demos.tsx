import { routeTable } from "../../src/app/route_table";
import { pageContainerChannel } from "../../src/platform/page_context";
import { DemoPage, OpenRow, Samples } from "./demo_page";

const folder = "gallery/";

/** The way to every page of the gallery. */
export function AllDemos() {
  const names = Object.keys(routeTable).filter((name) => name.startsWith(folder) && name !== "gallery/all");
  return (
    <DemoPage title="组件">
      <Samples title="Widgets of the kit">
        {names.map((name) => (
          <OpenRow
            key={name}
            title={name.slice(folder.length).replaceAll("_", " ")}
            value="›"
            onTap={() => void pageContainerChannel.invoke("push", { name, arguments: {} })}
          />
        ))}
      </Samples>
    </DemoPage>
  );
}
