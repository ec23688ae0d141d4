import type { ComponentProps } from "preact";
import { useNotifier } from "#platform/change_notifier";
import { PageFrame } from "./page_frame";
import type { AnyPageProvider } from "./page_view";

type Props = Omit<ComponentProps<typeof PageFrame>, "icons"> & { provider: AnyPageProvider };

/** The frame of a page whose data comes with a dark picture at its top. Until then, and in its place, the ground is pale. */
export function PictureFrame({ provider, ...frame }: Props) {
  const hasPicture = useNotifier(provider, ({ state }) => state === "onNormal");
  return <PageFrame {...frame} icons={hasPicture ? "light" : "dark"} />;
}
