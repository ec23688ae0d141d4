import { useState } from "preact/hooks";
import { useStatusBarIcons } from "#kit/status_bar_icons";
import { useNotifier } from "#platform/change_notifier";
import { Provide } from "#platform/provide";
import { ComponentList } from "./component_list";
import { SignBroadcast } from "./components/core/sign_broadcast";
import css from "./detail_pages.module.css";
import { JobScrollController } from "./scroll_controller";
import { StatefulAppBar } from "./stateful_app_bar";
import type { WorkDetailPageNotifier } from "./work_detail_page_notifier";

/** Behind the head card of a famous enterprise, whose lines scroll away under the bar. */
const headCardColor = "#15172f";

interface Props {
  job: WorkDetailPageNotifier;
  title: string;
}

/** The components on the page's ground, below a bar of their own. */
export function NormalDetailPage({ job, title, color }: Props & { color?: string }) {
  const [scroll] = useState(() => new JobScrollController(job));
  const headerImageUrl = useNotifier(job, (notifier) => notifier.headerImageUrl);
  const isInView = useNotifier(job, (notifier) => notifier.isInView);
  useStatusBarIcons(isInView ? "dark" : null);
  return (
    <div class={css.page}>
      <StatefulAppBar job={job} title={title} isDark color={color} />
      <Provide of={scroll}>
        <ComponentList job={job} scroll={scroll} hidesHeader={headerImageUrl !== ""} />
      </Provide>
    </div>
  );
}

/** The header's pictures reach up under the bar, which is clear until they have scrolled away. */
export function SliverDetailPage(props: Props) {
  return <PageUnderBar {...props} class={css.sliver} barColor="transparent" />;
}

/** One white sheet below the dark head card of a famous enterprise, and who signs up just now. */
export function FamousEnterprisesPage(props: Props) {
  return <PageUnderBar {...props} class={css.famous} barColor={headCardColor} isFlat />;
}

interface UnderBarProps extends Props {
  class?: string;
  /** Of the bar while it has light icons. */
  barColor: string;
  isFlat?: boolean;
}

function PageUnderBar({ job, title, class: variant, barColor, isFlat }: UnderBarProps) {
  const [scroll] = useState(() => new JobScrollController(job));
  const isBarOpaque = useNotifier(scroll, (controller) => controller.isBarOpaque);
  const isInView = useNotifier(job, (notifier) => notifier.isInView);
  useStatusBarIcons(isInView ? (isBarOpaque ? "dark" : "light") : null);
  return (
    <div class={`${css.page} ${css.underBar} ${variant}`}>
      <StatefulAppBar job={job} title={title} isDark={isBarOpaque} color={isBarOpaque ? "white" : barColor} />
      <Provide of={scroll}>
        <ComponentList job={job} scroll={scroll} isFlat={isFlat} />
      </Provide>
      {isFlat && (
        <div class={css.broadcast}>
          <SignBroadcast />
        </div>
      )}
    </div>
  );
}
