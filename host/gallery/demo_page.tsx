import type { ComponentChildren } from "preact";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import css from "./demo_page.module.css";

/** A page of the gallery: samples under headings. */
export function DemoPage({ title, children }: { title: string; children: ComponentChildren }) {
  return (
    <PageFrame bar={<UKNavigationBar title={title} />}>
      <div class={css.content}>{children}</div>
    </PageFrame>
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
