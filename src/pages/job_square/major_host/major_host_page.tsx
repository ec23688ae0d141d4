import type { ComponentChildren } from "preact";
import { useRef } from "preact/hooks";
import { UKListView } from "#kit/list/list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { useNotifier } from "#platform/change_notifier";
import { useListen } from "#platform/listen";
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

function MajorHostFrame({ host, children }: { host: MajorHostPageProvider; children: ComponentChildren }) {
  const body = useRef<HTMLDivElement>(null);
  const isHeaderInView = useNotifier(host, (provider) => provider.isHeaderInView);
  useListen(
    body,
    "scroll",
    ({ target }) => {
      const scroller = host.jobs?.scroller;
      if (scroller && target === scroller) host.setHeaderInView(scroller.scrollTop <= headerDistance);
    },
    { capture: true, passive: true },
  );
  const bar = (
    <div class={css.bar}>
      <UKNavigationBar title={isHeaderInView ? "" : "大平台主播"} />
      <PlatformTabView host={host} isPinned isShown={!isHeaderInView} />
    </div>
  );
  return (
    <PageFrame bar={bar} icons={isHeaderInView ? "light" : "dark"}>
      <div ref={body} class={css.body}>
        {children}
      </div>
    </PageFrame>
  );
}
