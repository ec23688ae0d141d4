import type { CSSProperties } from "preact";

/** The file of an asset. All artwork is drawn as SVG, whatever ending the asset's name has. */
export function assetUrl(name: string): string {
  return name.replace(/\.(png|jpe?g|gif|webp)$/, ".svg");
}

interface Props {
  name: string;
  class?: string;
  style?: CSSProperties;
}

/** A picture of the module itself; nothing for an empty name. */
export function AssetImage({ name, ...attributes }: Props) {
  return name ? <img src={assetUrl(name)} alt="" draggable={false} {...attributes} /> : null;
}
