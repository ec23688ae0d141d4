import type { ComponentChildren } from "preact";
import { UKNavigationBar } from "../../src/kit/navigation_bar";
import css from "./demo_page.module.css";

/** A page of the gallery: samples under headings. */
export function DemoPage({ title, children }: { title: string; children: ComponentChildren }) {
  return (
    <div class={css.page}>
      <UKNavigationBar title={title} />
      <main class={css.content}>{children}</main>
    </div>
  );
}

export function Samples({ title, children }: { title: string; children: ComponentChildren }) {
  return (
    <section class={css.samples}>
      <h2>{title}</h2>
      {children}
    </section>
  );
}

/** A row that opens something and shows what came of it. */
export function OpenRow({ title, value, onTap }: { title: string; value?: string; onTap: () => void }) {
  return (
    <button type="button" class={css.row} onClick={onTap}>
      <span>{title}</span>
      <output>{value}</output>
    </button>
  );
}
