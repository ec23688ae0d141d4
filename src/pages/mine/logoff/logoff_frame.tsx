import type { ComponentChildren } from "preact";
import { assetUrl } from "#kit/asset_image";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import css from "./logoff.module.css";

/** A step of cancelling the account: what it means, and a card to go on with. */
export function LogoffFrame({ notice, children }: { notice: string; children: ComponentChildren }) {
  return (
    <PageFrame bar={<UKNavigationBar title="账号注销" />} background="white">
      <div class={css.page} style={{ backgroundImage: `url("${assetUrl("images/mine/logoff_top_bg.webp")}")` }}>
        <p class={css.notice}>{notice}</p>
        <section class={css.card}>{children}</section>
      </div>
    </PageFrame>
  );
}
