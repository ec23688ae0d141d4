import { AssetImage } from "#kit/asset_image";
import css from "./ringing.module.css";

/** A picture from whose middle rings spread. Were they part of it, the page would be painted for each of their steps. */
export function Ringing({ name, class: extra }: { name: string; class: string | undefined }) {
  return (
    <span class={`${css.ringing} ${extra}`}>
      <AssetImage name={name} />
    </span>
  );
}
