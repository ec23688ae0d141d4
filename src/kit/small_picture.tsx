import type { ComponentProps } from "preact";
import { UKCachedNetworkImage } from "./cached_image";

/** A mark beside words, from the network. One that is missing or lost has nothing in its place. */
export function SmallPicture(props: ComponentProps<typeof UKCachedNetworkImage>) {
  return props.url ? <UKCachedNetworkImage useDefaultPlaceholder={false} {...props} /> : null;
}
