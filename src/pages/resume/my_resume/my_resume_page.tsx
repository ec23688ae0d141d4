import backGlyph from "#images/iconfont/58931_back.svg?url";
import { UKBaseConfig } from "#kit/config";
import { CustomIcon } from "#kit/icon";
import { UKPageView } from "#kit/page/page_view";
import { useDarkStatusBar } from "#kit/status_bar_util";
import { useNotifier } from "#platform/change_notifier";
import css from "./my_resume_page.module.css";
import { MyResumePageView } from "./my_resume_page_view";
import type { MyResumePageViewNotifier } from "./my_resume_page_view_notifier";
import { MyResumeProvider } from "./my_resume_provider";

/** The user's resume: its score, what it lacks, and a sheet to edit each part. */
export function MyResumePage() {
  useDarkStatusBar();
  return (
    <UKPageView
      create={(page) => new MyResumeProvider(page)}
      frame={(content, { notifier }) => (
        <div class={css.page}>
          {content}
          <NavigationBar notifier={notifier} />
        </div>
      )}
    >
      {(provider) => provider.data && <MyResumePageView resume={provider.data} />}
    </UKPageView>
  );
}

/** Lies over the resume, and gets a ground as soon as that scrolls under it. */
function NavigationBar({ notifier }: { notifier: MyResumePageViewNotifier }) {
  const alpha = useNotifier(notifier, ({ navigationBarAlpha }) => navigationBarAlpha);
  return (
    <header class={css.bar}>
      <div class={css.barGround} style={{ opacity: alpha }} />
      <button type="button" class={css.back} aria-label="返回" onClick={() => UKBaseConfig.backAction()}>
        <CustomIcon glyph={backGlyph} size="20px" />
      </button>
      <h1 class={css.title}>我的简历</h1>
    </header>
  );
}
