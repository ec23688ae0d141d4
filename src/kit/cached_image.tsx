import type { CSSProperties } from "preact";
import { useEffect, useLayoutEffect, useRef, useState } from "preact/hooks";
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
  placeholderImage,
  useDefaultPlaceholder = true,
  eager = false,
  class: extra = "",
  style,
  onTap,
}: Props) {
  const picture = useRef<HTMLImageElement>(null);
  const [lostUrl, setLostUrl] = useState<string | null>(null);
  const [isLoaded, setLoaded] = useState(false);
  const placeholder = useDefaultPlaceholder ? UKBaseConfig.imagePlaceholder : placeholderImage;
  const hasPicture = Boolean(url) && url !== lostUrl;
  const isShown = hasPicture && isLoaded;
  const show = () => setLoaded(true);
  useEffect(() => {
    if (lostUrl) return listen(window, "online", () => setLostUrl(null));
  }, [lostUrl]);
  useLayoutEffect(() => {
    const { current } = picture;
    if (!current) setLoaded(false);
    else if (current.complete && current.naturalWidth > 0) show(); // a row that comes back has its pictures at once
  }, [url]);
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
      data-waiting={hasPicture && !isShown ? "" : undefined}
    >
      {hasPicture && (
        <img
          ref={picture}
          src={url ?? undefined}
          alt=""
          loading={eager ? "eager" : "lazy"}
          decoding="sync"
          draggable={false}
          style={{ objectFit: fit }}
          // A large photo takes a moment to be decoded; if its placeholder left before, there would be a hole in the page.
          onLoad={({ currentTarget }) => void currentTarget.decode().then(show, show)}
          onError={() => {
            setLostUrl(url ?? null);
            setLoaded(false);
          }}
        />
      )}
    </span>
  );
}
