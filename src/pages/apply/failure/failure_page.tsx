/*
 * Joins a failure heading with the list of other jobs in one page frame. `createHead` gets the
 * same page as the list provider it is handed to, so both share one page context. The WeChat offer
 * is a sibling of the list content, not one of its rows.
 */
import { UKListView } from "#kit/list/list_view";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import type { PageContext } from "#platform/page_context";
import type { ResultHead } from "../result_list_provider";
import { FailureListProvider } from "./failure_list_provider";
import { WechatNotificationView } from "./wechat_notification_view";

interface Props {
  createHead: (page: PageContext) => ResultHead;
}

/** The frame of all pages that tell that an application has failed: why, and other jobs. */
export function FailurePage({ createHead }: Props) {
  return (
    <UKListView
      create={(page) => new FailureListProvider(page, createHead(page))}
      frame={(content) => (
        <PageFrame bar={<UKNavigationBar background="var(--page-background)" />}>
          {content}
          <WechatNotificationView />
        </PageFrame>
      )}
    />
  );
}
