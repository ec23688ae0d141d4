import type { ComponentChildren } from "preact";
import css from "./component_container.module.css";

export interface ComponentFrame {
  /** Above the content; there is no title row without one. */
  title?: string | null;
  subTitle?: string | null;
  /** Whether the content runs to the edges of the screen. */
  isWide?: boolean;
  /** Room around title and content, as CSS writes it. */
  innerSpace?: string;
  background?: string;
}

type Props = ComponentFrame & { children: ComponentChildren };

/** The frame that most components of a job's page share. */
export function ComponentContainer({ title, subTitle, isWide, innerSpace, background, children }: Props) {
  return (
    <section class={isWide ? css.wide : css.container} style={{ background, padding: innerSpace }}>
      {title && (
        <div class={css.titleRow}>
          <h2>{title}</h2>
          {subTitle && <span>{subTitle}</span>}
        </div>
      )}
      {children}
    </section>
  );
}
