import type { ComponentChildren } from "preact";
import { UKListView } from "#kit/list/list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { useBarFade } from "#kit/page/bar_fade";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { useNotifier } from "#platform/change_notifier";
import { HeaderItemView } from "./header_item_view";
import { headerDistance } from "./major_anchor_provider";
import css from "./major_host_page.module.css";
import { MajorHostPageProvider } from "./major_host_page_provider";
import { PlatformTabView } from "./platform_tab_view";
import { MajorHostArguments } from "./records";

/** Jobs for live-stream hosts, by streaming platform. */
export function MajorHostPage() {
  const { tagIds } = usePageArguments(MajorHostArguments);
  return (
    <UKPageView
      create={(page) => new MajorHostPageProvider(page, tagIds)}
      frame={(content, host) => <MajorHostFrame host={host}>{content}</MajorHostFrame>}
    >
      {(host) => <UKListView create={() => host.jobs!} header={() => <HeaderItemView host={host} />} />}
    </UKPageView>
  );
}

/** The coloured header is there from the first moment on; once there are jobs, it scrolls away with them. */
function MajorHostFrame({ host, children }: { host: MajorHostPageProvider; children: ComponentChildren }) {
  const hasHeader = useNotifier(host, ({ state }) => state === "onLoading" || state === "onNormal");
  const jobs = useNotifier(host, (provider) => provider.jobs);
  const hasJobs = useNotifier(jobs)?.state === "onNormal";
  return (
    <PageFrame
      bar={
        <>
          <UKNavigationBar title="大平台主播" titleFadesIn={hasHeader} />
          <PinnedPlatforms host={host} />
        </>
      }
      icons={hasHeader ? "light" : "dark"}
      fadeStart={headerDistance}
      fadeDistance={headerDistance + 0.1}
    >
      <div class={css.body}>
        {hasHeader && !hasJobs && <HeaderItemView host={host} />}
        <div class={css.jobs}>{children}</div>
      </div>
    </PageFrame>
  );
}

/** The platforms stay to be chosen from when the header has left. */
function PinnedPlatforms({ host }: { host: MajorHostPageProvider }) {
  const isShown = useBarFade((opacity) => opacity === 1);
  return <PlatformTabView host={host} isPinned isShown={isShown} />;
}
