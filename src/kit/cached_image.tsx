import type { CSSProperties } from "preact";
import { useEffect, useState } from "preact/hooks";
import { listen } from "#platform/listen";
import { assetUrl } from "./asset_image";
import css from "./cached_image.module.css";
import { UKBaseConfig } from "./config";

interface Props {
  url: string | null | undefined;
  /** CSS lengths; without them the class or the surroundings give the size. */
  width?: string;
  height?: string;
  fit?: "cover" | "contain" | "fill";
  alignment?: string;
  /** An asset shown in place of the picture; the kit's own when `useDefaultPlaceholder` stays on. */
  placeholderImage?: string;
  useDefaultPlaceholder?: boolean;
  /** Pictures load when they come near the screen; one that stands there at once needs no such wait. */
  eager?: boolean;
  class?: string;
  style?: CSSProperties;
  onTap?: () => void;
}

/**
 * A picture from the network, with a placeholder while it loads and when it can't be loaded. It tries again when the
 * network is back.
 */
export function UKCachedNetworkImage({
  url,
  width,
  height,
  fit = "cover",
  alignment,
  placeholderImage,
  useDefaultPlaceholder = true,
  eager = false,
  class: extra = "",
  style,
  onTap,
}: Props) {
  const [shown, setShown] = useState<{ url?: string; isLoaded: boolean }>({ isLoaded: false });
  const placeholder = useDefaultPlaceholder ? UKBaseConfig.imagePlaceholder : placeholderImage;
  const hasPicture = Boolean(url);
  const hasFailed = shown.url === url && !shown.isLoaded;
  const isShown = hasPicture && shown.isLoaded; // the last picture stays until the next one is there
  useEffect(() => {
    if (hasFailed) return listen(window, "online", () => setShown({ isLoaded: false }));
  }, [hasFailed]);
  /**
   * A large photo takes a moment to be decoded. If its placeholder left before, or another frame waited for it to be
   * drawn, there would be a hole in the page.
   */
  const show = async (picture: HTMLImageElement) => {
    await picture.decode().catch(() => {}); // it is drawn in any case
    setShown({ url: url ?? undefined, isLoaded: true });
  };
  return (
    <span
      class={`${css.image} ${useDefaultPlaceholder && !isShown ? css.placeholder : ""} ${extra}`}
      style={{
        width,
        height,
        backgroundImage: placeholder && !isShown ? `url("${assetUrl(placeholder)}")` : undefined,
        ...style,
      }}
      onClick={onTap}
      data-tap={onTap ? "" : undefined}
    >
      {hasPicture && !hasFailed && (
        <img
          src={url ?? undefined}
          alt=""
          loading={eager ? "eager" : "lazy"}
          decoding="sync"
          draggable={false}
          style={{ objectFit: fit, objectPosition: alignment, visibility: isShown ? undefined : "hidden" }}
          onLoad={({ currentTarget }) => void show(currentTarget)}
          onError={() => setShown({ url: url ?? undefined, isLoaded: false })}
        />
      )}
    </span>
  );
}
