import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { du } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./common_job_item_view.module.css";
import type { DefaultJobItemViewModel } from "./default_job_item_view_model";
import { JobLabelRow } from "./job_labels";

interface Props {
  viewModel: DefaultJobItemViewModel;
}

/** The card that shows a job in lists; a tap opens the job. Thousands of them scroll by: it has few elements. */
export function CommonJobItemView({ viewModel }: Props) {
  const page = usePageContext();
  const { margin, padding, trackerEvent, onTap, title, salary, labels, showLabels } = viewModel;
  return (
    <TrackerContainer
      event={trackerEvent}
      onTap={() => onTap(page)}
      class={css.card}
      style={{ margin, padding, background: backgroundOf(viewModel) }}
    >
      {viewModel.showDescription && <Description viewModel={viewModel} />}
      <div class={css.heading}>
        <span class={css.title}>{title}</span>
        <span class={css.salary}>{salary}</span>
      </div>
      {showLabels && <JobLabelRow labels={labels} spacing={6} class={css.labels} />}
      <Publisher viewModel={viewModel} />
    </TrackerContainer>
  );
}

/** The tint behind the description fades out over the card's upper left corner. */
function backgroundOf({ gradient, showDescriptionBg, descriptionBgColor }: DefaultJobItemViewModel): string {
  const ground = gradient ?? "white";
  if (!showDescriptionBg || !descriptionBgColor) return ground;
  return `radial-gradient(farthest-side at 0 0, ${descriptionBgColor}, #fff0) 0 0 / ${du(90, 90)} no-repeat, ${ground}`;
}

function Description({ viewModel: { descriptionText, descriptionIcon, onDescriptionTap } }: Props) {
  const page = usePageContext();
  const tap = (event: MouseEvent) => {
    if (!onDescriptionTap) return;
    event.stopPropagation();
    onDescriptionTap(page);
  };
  return (
    <div
      class={css.description}
      style={{ backgroundImage: `url("${descriptionIcon}")` }}
      onClick={tap}
      data-tap={onDescriptionTap ? "" : undefined}
    >
      <span>{descriptionText}</span>
    </div>
  );
}

function Publisher({ viewModel }: Props) {
  const { showPublisher, publisherName, publisherIdentifyIcon, addressText, showButton, buttonSize } = viewModel;
  const size = { width: du(buttonSize.width), height: du(28), lineHeight: du(28) };
  return (
    <div class={css.publisher}>
      <PublisherIcon viewModel={viewModel} />
      <div class={css.texts}>
        {viewModel.isVirtualJob && <div class={css.name}>品质优选·热门推荐</div>}
        {!viewModel.isVirtualJob && showPublisher && (
          <div class={css.name} style={{ backgroundImage: `url("${publisherIdentifyIcon}")` }}>
            {publisherName}
          </div>
        )}
        {addressText && <div class={css.address}>{addressText}</div>}
      </div>
      <span class={`${css.button} ${showButton ? css.apply : ""}`} style={size}>
        {showButton && "立即报名"}
      </span>
    </div>
  );
}

function PublisherIcon({ viewModel }: Props) {
  const { isVirtualJob, jobEntity, publisherLogo, publisherName, publisherIconColor } = viewModel;
  if (isVirtualJob) return <AssetImage name="images/partJob/job_virtual_icon.png" class={css.logo} />;
  if (!jobEntity.companyType?.value) return null;
  if (publisherLogo) return <UKCachedNetworkImage url={publisherLogo} class={css.logo} />;
  const letter = Array.from(publisherName)[0] ?? (jobEntity.isPersonal ? "个" : "企");
  return (
    <span class={css.logo} style={{ background: publisherIconColor }}>
      {letter}
    </span>
  );
}
