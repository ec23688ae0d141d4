/*
 * Shows one-line news in a vertical carousel beside a fixed icon, moving on after five seconds. A
 * tap follows the jump fields that the line itself carries.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { AssetImage } from "#kit/asset_image";
import { Carousel } from "#kit/carousel";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./information_view.module.css";
import type { InformationBean } from "./records";

/** News of one line each, which take turns. */
export function InformationView({ lines }: { lines: readonly InformationBean[] }) {
  // An empty list would leave a bar with the icon alone; topRows() adds this row only for at least
  // one line. The first line is tracked as 203610021001.
  const page = usePageContext();
  return (
    <div class={css.bar}>
      <AssetImage name="images/find/icon_information.png" alt="最新资讯" />
      <Carousel axis="y" autoplayDelay={5000} class={css.lines}>
        {lines.map((line, index) => (
          <TrackerContainer
            key={index}
            event={{ positionId: `20361002${1001 + index}` }}
            onTap={() => void MrvPageRouter.openByUniversalJump(page, line)}
            class={css.line}
          >
            {line.title}
          </TrackerContainer>
        ))}
      </Carousel>
    </div>
  );
}
