import css from "./font_price.module.css";

/** A price in red; what follows its "/", the unit, is smaller. */
export function FontPrice({ text }: { text: string }) {
  const [amount = "", unit] = text.split("/");
  if (unit === undefined) return <span class={css.plain}>{text}</span>;
  return (
    <span class={css.price}>
      {amount}/<small>{unit}</small>
    </span>
  );
}
