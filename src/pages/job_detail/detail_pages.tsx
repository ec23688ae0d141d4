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
  return <DetailPage job={job} title={title} barColor={color} />;
}

/** The header's pictures reach up under the bar, which is clear until they have scrolled away. */
export function SliverDetailPage(props: Props) {
  return <DetailPage {...props} class={`${css.underBar} ${css.sliver}`} barColor="white" headColor="transparent" />;
}

/** One white sheet below the dark head card of a famous enterprise, and who signs up just now. */
export function FamousEnterprisesPage(props: Props) {
  return (
    <DetailPage {...props} class={`${css.underBar} ${css.famous}`} barColor="white" headColor={headCardColor} isFlat />
  );
}

interface DetailProps extends Props {
  class?: string;
  barColor: string | undefined;
  /** Of the bar, with light icons, as long as the page's head lies under it. */
  headColor?: string;
  isFlat?: boolean;
}

function DetailPage({ job, title, class: variant = "", barColor, headColor, isFlat }: DetailProps) {
  const [scroll] = useState(() => new JobScrollController(job));
  const isDark = useNotifier(scroll, ({ isBarOpaque }) => !headColor || isBarOpaque);
  const isInView = useNotifier(job, (notifier) => notifier.isInView);
  useStatusBarIcons(isInView ? (isDark ? "dark" : "light") : null);
  return (
    <div class={`${css.page} ${variant}`}>
      <StatefulAppBar job={job} title={title} isDark={isDark} color={isDark ? barColor : headColor} />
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
