import { useRef } from "preact/hooks";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { useSelectedInMiddle } from "#kit/tabs/selected_tab";
import { useNotifier } from "#platform/change_notifier";
import { TrackerContainer } from "#tracking/tracker_container";
import type { MajorHostPageProvider } from "./major_host_page_provider";
import css from "./platform_tab_view.module.css";

interface Props {
  host: MajorHostPageProvider;
  /** Whether it is the copy that stays under the bar. */
  isPinned?: boolean;
  isShown?: boolean;
}

/** The streaming platforms in a row; a tap lists the jobs of one. */
export function PlatformTabView({ host, isPinned = false, isShown = true }: Props) {
  const row = useRef<HTMLDivElement>(null);
  const platforms = useNotifier(host, ({ data }) => data)?.detailList ?? [];
  const jobs = useNotifier(host.jobs);
  const selectedIndex = jobs?.choice.index ?? 0;
  useSelectedInMiddle(row, selectedIndex, isShown && platforms.length > 0);
  return (
    <div ref={row} class={`${css.tabs} ${isPinned ? "" : css.rounded}`} hidden={!isShown}>
      {platforms.map(({ loginImage, brandName, tagIds }, index) => (
        <TrackerContainer
          key={index}
          event={{ positionId: `22001002${1001 + index}` }}
          canExpose={() => jobs?.state !== "onLoading"} // the header comes once more, with the jobs
          onTap={() => void host.jobs?.choose({ index, tagIds })}
          class={`${css.tab} ${index === selectedIndex ? css.selected : ""}`}
        >
          <UKCachedNetworkImage url={loginImage} class={css.logo} />
          {brandName}
        </TrackerContainer>
      ))}
    </div>
  );
}
