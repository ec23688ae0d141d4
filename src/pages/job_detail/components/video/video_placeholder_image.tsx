import { UKCachedNetworkImage } from "#kit/cached_image";
import css from "./video.module.css";

/** A video's cover, over its frames. */
export function VideoPlaceholderImage({ url }: { url: string | null }) {
  return url ? <UKCachedNetworkImage url={url} fit="fill" useDefaultPlaceholder={false} class={css.cover} /> : null;
}
