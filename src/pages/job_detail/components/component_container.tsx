import type { ComponentChildren } from "preact";
import css from "./component_container.module.css";

interface Props {
  /** Above the content; there is no title row without one. */
  title?: string | null;
  subTitle?: string | null;
  /** Room around the title, as CSS writes it. */
  titleInsets?: string;
  /** Room around title and content. */
  innerSpace?: string;
  margin?: string;
  background?: string;
  children: ComponentChildren;
}

/** The frame that most components of a job's page share. */
export function ComponentContainer({
  title,
  subTitle,
  titleInsets,
  innerSpace = "0 8px 8px",
  margin,
  background,
  children,
}: Props) {
  return (
    <section style={{ margin, background, padding: innerSpace }}>
      {title && <TitleComponent title={title} subTitle={subTitle} insets={titleInsets} />}
      {children}
    </section>
  );
}

interface TitleProps {
  title: string;
  subTitle?: string | null;
  insets?: string;
}

export function TitleComponent({ title, subTitle, insets = "12px 0 12px 8px" }: TitleProps) {
  return (
    <div class={css.titleRow}>
      <h2 style={{ padding: insets }}>{title}</h2>
      {subTitle && <span>{subTitle}</span>}
    </div>
  );
}
