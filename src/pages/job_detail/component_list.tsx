import { Component } from "preact";
import { useEffect, useRef, useState } from "preact/hooks";
import { ActivityIndicator } from "#kit/activity_indicator";
import { useNotifier } from "#platform/change_notifier";
import { ErrorBoundary } from "#platform/error_boundary";
import { reportError } from "#platform/errors";
import css from "./component_list.module.css";
import { ComponentContainer } from "./components/component_container";
import type { ComponentItem } from "./components/component_manager";
import { loadFurtherComponents } from "./components/component_table";
import { useGradual } from "./gradual";
import type { JobScrollController } from "./scroll_controller";
import type { WorkDetailPageNotifier } from "./work_detail_page_notifier";

interface Props {
  job: WorkDetailPageNotifier;
  scroll: JobScrollController;
  /** Whether all components but the first stand on one white sheet. */
  isFlat?: boolean;
}

/** How many components fill any screen. A job that waits beside it needs no more. */
const firstScreen = 5;

/** A job's components, one under the other. */
export function ComponentList({ job, scroll, isFlat = false }: Props) {
  const scroller = useRef<HTMLDivElement>(null);
  const listData = useNotifier(job, (notifier) => notifier.listData);
  const hidesHeader = useNotifier(job, ({ headerImageUrl }) => headerImageUrl !== ""); // it stands behind the core card
  const isInView = useNotifier(job, (notifier) => notifier.isInView);
  useEffect(() => (scroller.current ? scroll.attach(scroller.current) : undefined), [scroll]);

  // Nothing is drawn below a component whose code is still on its way: it would be pushed down.
  const missing = listData.findIndex(({ kind }) => kind === null);
  const ready = missing < 0 ? listData : listData.slice(0, missing);
  const drawn = useGradual(isInView ? ready.length : firstScreen, isInView ? firstScreen : undefined);
  return (
    <div ref={scroller} class={css.list} data-scroller data-first={listData[0]?.componentCode}>
      {ready.slice(0, drawn).map((item, index) => (
        <ComponentView
          key={item.id}
          item={item}
          isFlat={item.componentCode === elevatorCode || (isFlat && index > 0)}
          isHidden={hidesHeader && index === 0}
        />
      ))}
      {missing >= 0 && drawn >= missing && <FurtherComponents isFlat={isFlat} />}
    </div>
  );
}

const elevatorCode = "job_detail_elevator";

interface ViewProps {
  item: ComponentItem;
  isFlat: boolean;
  isHidden: boolean;
}

/** Stays as it is while the list around it changes. A component that fails to draw shows nothing. */
class ComponentView extends Component<ViewProps> {
  override shouldComponentUpdate({ item, isFlat, isHidden }: ViewProps): boolean {
    return item !== this.props.item || isFlat !== this.props.isFlat || isHidden !== this.props.isHidden;
  }

  override render({ item, isFlat, isHidden }: ViewProps) {
    return (
      <div class={item.componentCode === elevatorCode ? css.elevator : css.component}>
        {!isHidden && (
          <ErrorBoundary onError={reportError} fallback={() => null}>
            <FramedView {...item} isFlat={isFlat} />
          </ErrorBoundary>
        )}
      </div>
    );
  }
}

function FramedView({ kind, ...component }: ComponentItem) {
  if (!kind) return null;
  const { view: View, frame } = kind;
  if (frame === null) return <View {...component} />;
  return (
    <ComponentContainer {...component.titleInfo} {...frame?.(component)}>
      <View {...component} />
    </ComponentContainer>
  );
}

/** Brings the code of the components further down, and offers to try again when it doesn't come. */
function FurtherComponents({ isFlat }: { isFlat: boolean }) {
  const [hasFailed, setFailed] = useState(false);
  const load = () => {
    setFailed(false);
    loadFurtherComponents().catch(() => setFailed(true));
  };
  useEffect(load, []);
  return (
    <div class={`${css.further} ${isFlat ? css.sheet : ""}`}>
      {hasFailed ? (
        <button type="button" onClick={load}>
          加载失败,点击重试
        </button>
      ) : (
        <ActivityIndicator />
      )}
    </div>
  );
}
