/*
 * Builds the shared frame of the success pages: navigation bar, notice banner and the list under
 * them. Callers supply two functions, one that creates the first row and one that derives the look
 * from the application. `ApplicationPage` hands over the application, a `SuccessListProvider` is
 * created around its title, and `SuccessFrame` draws the bar and background from what `useLook`
 * returns. The look is held back during a load, so the frame doesn't change colors halfway.
 */
import type { ComponentChildren } from "preact";
import { useRef } from "preact/hooks";
import successGlyph from "#images/iconfont/58975_success.svg?raw";
import type { ApplyResultEntity } from "#jobs/application_records";
import { useAutoRefresh } from "#kit/auto_refresh";
import { CustomIcon } from "#kit/icon";
import { UKListView } from "#kit/list/list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { px } from "#kit/screen_util";
import { useNotifier } from "#platform/change_notifier";
import type { PageContext } from "#platform/page_context";
import { ApplicationPage } from "../application_page";
import { NoticeTipBannerView } from "./notice_tip_banner_view";
import { SuccessListProvider } from "./success_list_provider";
import css from "./success_page.module.css";
import type { SuccessTitle } from "./success_title";

/** The top of a success page. */
export interface SuccessLook {
  /** Whether the bar says that the application went out, in white on blue. */
  isOnBlue?: boolean;
  title?: string;
  /**
   * Any CSS background for the whole page. When it is set, the bar turns transparent to let it
   * show through; without it the bar takes the page's own background color.
   */
  background?: string;
  /** Pixels between the bar and the outcome. */
  gap?: number;
}

/**
 * Plain blue down to 20% of the height, then a blend to white at 40% and to the page's background
 * at 70%. The light icons and the white title need the blue behind the bar.
 */
export const onBlue: SuccessLook = {
  isOnBlue: true,
  background: "linear-gradient(#1277ff, #1277ff 20%, white 40%, var(--page-background) 70%)",
  gap: 12,
};

interface Props {
  createTitle: (application: ApplyResultEntity, page: PageContext) => SuccessTitle;
  /**
   * Runs at each drawing of the frame, even when its result is then dropped, so it must be free of
   * side effects.
   */
  lookOf: (application: ApplyResultEntity) => SuccessLook;
}

/** The frame of all pages that tell that an application went out: its outcome, and jobs like it. */
export function SuccessPage({ createTitle, lookOf }: Props) {
  return (
    <ApplicationPage>
      {(application) => (
        <UKListView
          create={(page) => new SuccessListProvider(page, createTitle(application, page))}
          frame={(content, provider) => (
            <SuccessFrame provider={provider} lookOf={lookOf}>
              {content}
            </SuccessFrame>
          )}
        />
      )}
    </ApplicationPage>
  );
}

interface FrameProps extends Pick<Props, "lookOf"> {
  provider: SuccessListProvider;
  children: ComponentChildren;
}

function SuccessFrame({ provider, lookOf, children }: FrameProps) {
  useAutoRefresh(() => void provider.onlyRequest());
  const { isOnBlue, title, background, gap = 0 } = useLook(provider, lookOf);
  return (
    <PageFrame
      background={background}
      icons={isOnBlue ? "light" : "dark"}
      bar={
        <>
          <UKNavigationBar
            title={title}
            background={background ? "transparent" : "var(--page-background)"}
            middle={isOnBlue ? <SuccessTitleText /> : undefined}
          />
          <NoticeTipBannerView />
        </>
      }
    >
      <div class={css.content} style={{ paddingTop: px(gap) }}>
        {children}
      </div>
    </PageFrame>
  );
}

/** What the server says of the application changes the page's look when its outcome comes, and not before. */
function useLook(provider: SuccessListProvider, lookOf: Props["lookOf"]): SuccessLook {
  const isLoading = useNotifier(provider, ({ state }) => state === "onLoading");
  // The entity is changed in place, so its identity tells nothing of new values. Listening to the
  // head is what brings a new drawing.
  const { resultEntity } = useNotifier(provider.head);
  // `useRef` keeps the value of the first drawing, so there is a look even while the first load
  // runs.
  const latest = useRef(lookOf(resultEntity));
  // `loadDetail` notifies as soon as the server's fields are in, with the load still under way.
  // That drawing keeps the old look, and the first one after loading takes the new.
  if (!isLoading) latest.current = lookOf(resultEntity);
  return latest.current;
}

function SuccessTitleText() {
  return (
    <h1 class={css.title}>
      <CustomIcon glyph={successGlyph} size={px(16)} />
      报名成功
    </h1>
  );
}
