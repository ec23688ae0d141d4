import type { CSSProperties, Ref, TargetedEvent } from "preact";

/** The file of an asset. All artwork is drawn as SVG, whatever ending the asset's name has. */
export function assetUrl(name: string): string {
  return name.replace(/\.(png|jpe?g|gif|webp)$/, ".svg");
}

/**
 * The same as a bitmap, which the build makes for the screens of phones: for each SVG the browser sets up a document,
 * and a cheap phone feels it. What moves stays a drawing, and so do all on tablets, where bitmaps would look soft.
 */
function bitmapOf(name: string): string | undefined {
  const isDrawn = name.endsWith(".gif") || innerWidth >= 600;
  return import.meta.env.PROD && !isDrawn ? `${assetUrl(name).replace(".svg", ".webp")} 3x` : undefined;
}

interface Props {
  name: string;
  /** What the picture says. It can be read when the picture is lost. */
  alt?: string;
  class?: string;
  style?: CSSProperties;
  hidden?: boolean;
  ref?: Ref<HTMLImageElement>;
}

/** Words in place of a lost picture, as large as it was. */
function drawWords(words: string, color: string): string {
  const size = `viewBox="0 0 ${14 * words.length + 14} 28" font-size="14" font-family="sans-serif"`;
  const text = `<text x="50%" y="19" text-anchor="middle" fill="${color}">${words}</text>`;
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${text}</svg>`;
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`;
}

/** Browsers put a torn picture in the place of a lost one. */
function replaceLost({ currentTarget: picture }: TargetedEvent<HTMLImageElement>): void {
  if (picture.alt && !picture.src.startsWith("data:")) {
    picture.srcset = "";
    picture.src = drawWords(picture.alt, getComputedStyle(picture).color);
  } else {
    picture.style.visibility = "hidden";
  }
}

const show = ({ currentTarget: picture }: TargetedEvent<HTMLImageElement>) => {
  picture.style.visibility = "";
};

/** A picture of the module itself; nothing for an empty name. */
export function AssetImage({ name, alt = "", ...attributes }: Props) {
  if (!name) return null;
  return (
    <img
      src={assetUrl(name)}
      srcset={bitmapOf(name)}
      alt={alt}
      draggable={false}
      onLoad={show}
      onError={replaceLost}
      {...attributes}
    />
  );
}
