import eruda from "eruda";
import { render } from "preact";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import { TrackerInfoInspector } from "#tracking/tracking_inspector";

const inspectorName = "TrackInfo";

/** An in-page console with tools for the module's developers, behind a button that floats over the pages. */
export function showDebugPanel(): void {
  eruda.init();
  const panel = eruda.get();
  let layer: HTMLElement | null = null;

  panel.add({
    name: inspectorName,
    init: () => {},
    show() {
      layer = document.createElement("div");
      document.body.append(layer);
      render(<TrackerInfoInspector onLongPress={upload} />, layer);
      panel.hide();
    },
    hide() {
      if (!layer) return;
      render(null, layer);
      layer.remove();
      layer = null;
    },
  });
  // The inspector needs the whole screen; whoever opens the panel again is done with it.
  panel.on("show", () => {
    if (layer) panel.showTool("console");
  });
}

function upload(event: Parameters<typeof HostTrackerPlugin.uploadOrrin>[0]): void {
  void HostTrackerPlugin.uploadOrrin(event);
}
