import type { ComponentType } from "preact";
import { useEffect, useState } from "preact/hooks";
import { ActivityIndicator } from "#kit/activity_indicator";
import { UKEmptyPage } from "#kit/empty_page";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import css from "./lazy_page.module.css";

/** A page finds what the host opened it with by `usePageArguments`. */
export type PageView = ComponentType;

/** A page whose code is loaded when it is first needed, or earlier when there is time. */
export class LazyPage {
  view: PageView | null = null;
  #loading: Promise<PageView> | null = null;

  constructor(
    private readonly fetchView: () => Promise<PageView>,
    /** A page that only shows a pop-up over the host's page: nothing of its own covers that while it loads. */
    readonly isPopUp = false,
  ) {}

  load(): Promise<PageView> {
    this.#loading ??= this.fetchView().then(
      (view) => {
        this.view = view;
        return view;
      },
      (error) => {
        this.#loading = null;
        throw error;
      },
    );
    return this.#loading;
  }
}

/** Draws the page at once when its code is there; else waits for it, and offers to try again without it. */
export function LazyPageView({ page }: { page: LazyPage }) {
  // The view that was drawn with, since the code may arrive between the first drawing and its effect.
  const [View, setView] = useState(() => page.view);
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  useEffect(() => {
    if (View) return;
    setFailed(false);
    page.load().then(
      (view) => setView(() => view),
      () => setFailed(true),
    );
  }, [page, attempt]);

  if (View) return <View />;
  if (page.isPopUp && !hasFailed) return null;
  return (
    <PageFrame bar={<UKNavigationBar />} background="white">
      <div class={css.body}>
        {hasFailed ? (
          <UKEmptyPage state="error" retry={() => setAttempt(attempt + 1)} />
        ) : (
          <ActivityIndicator radius={20} />
        )}
      </div>
    </PageFrame>
  );
}
