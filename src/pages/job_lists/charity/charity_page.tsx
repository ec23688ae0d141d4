import { MrvPageRouter } from "#bridge/mrv_page_router";
import type { JumpResourceBean } from "#jobs/jump_resource";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { Carousel } from "#kit/carousel";
import { UKEmptyPageContainer } from "#kit/empty_page";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { UKPageView } from "#kit/page/page_view";
import { PushTipsWidget } from "#kit/push_tips_widget";
import { useOpening } from "#kit/single_action";
import { PinnedTabs } from "#kit/tabs/pinned_tabs";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { useProvided } from "#platform/provide";
import { TrackerContainer } from "#tracking/tracker_container";
import { CharityModel } from "./charity_model";
import css from "./charity_page.module.css";
import type { PageResourcesBean, ResourcesBean } from "./records";

/** The operator's public-welfare projects, in groups. */
export function CharityPage() {
  return (
    <UKPageView
      create={(page) => new CharityModel(page)}
      frame={(content, model) => (
        <PageFrame
          background="white"
          bar={
            <>
              <UKNavigationBar title="Morvi公益" trailing={<PastEvents model={model} />} />
              <div class={css.tips}>
                <PushTipsWidget acmKey="PUSH_GUIDE_VIEW_ACM_FOUND" tipsKey="PUSH_GUIDE_VIEW_FOUND_PUBLIC_WELFARE" />
              </div>
            </>
          }
        >
          {content}
        </PageFrame>
      )}
    >
      {({ data, tabs }) => {
        const groups = data?.resources ?? [];
        return (
          <>
            <Banner resources={data?.fouces ?? []} />
            <PinnedTabs
              controller={tabs}
              barClass={css.tabs}
              tabs={groups.map(({ title }, index) => (
                <TrackerContainer key={index} event={{ positionId: `10141002${1001 + index}` }}>
                  {title}
                </TrackerContainer>
              ))}
            >
              {(index) => <CharityFragment group={groups[index]} listIndex={index} />}
            </PinnedTabs>
          </>
        );
      }}
    </UKPageView>
  );
}

/** Leads to the past events of the selected tab. */
function PastEvents({ model }: { model: CharityModel }) {
  useNotifier(model);
  const index = useNotifier(model.tabs, (tabs) => tabs.index);
  const target = model.data?.resources?.[index]?.jumpResource;
  const open = useJump();
  return (
    <TrackerContainer
      class={css.past}
      event={{ positionId: `1014${1101 + index}1101` }}
      onTap={() => target && void open(target)}
    >
      往期回顾
    </TrackerContainer>
  );
}

function Banner({ resources }: { resources: ResourcesBean[] }) {
  const open = useJump();
  if (resources.length === 0) return null;
  return (
    <Carousel class={css.banner} autoplayDelay={3000} turningTime={1000} dots={css.dots}>
      {resources.map((resource, index) => (
        <TrackerContainer
          key={index}
          class={css.picture}
          event={{ positionId: `10141001${1001 + index}` }}
          onTap={() => void open(resource)}
        >
          <UKCachedNetworkImage url={resource.image} />
        </TrackerContainer>
      ))}
    </Carousel>
  );
}

function CharityFragment({ group, listIndex }: { group: PageResourcesBean | undefined; listIndex: number }) {
  const { emptyPageModel } = useProvided(CharityModel);
  if (!group?.resources?.length) return <UKEmptyPageContainer info={emptyPageModel.noDataInfo} />;
  return (
    <div class={css.grid}>
      {group.resources.map((resource, index) => (
        <CharityItem key={index} resource={resource} index={index} listIndex={listIndex} />
      ))}
    </div>
  );
}

interface ItemProps {
  resource: ResourcesBean;
  index: number;
  listIndex: number;
}

function CharityItem({ resource, index, listIndex }: ItemProps) {
  const open = useJump();
  return (
    <TrackerContainer
      class={css.item}
      event={{ positionId: "101411001200", distinctFields: { index, listIndex } }}
      onTap={() => void open(resource)}
    >
      <UKCachedNetworkImage url={resource.image} class={css.card} />
      <h2>{resource.title}</h2>
      <p>{resource.subTitle}</p>
    </TrackerContainer>
  );
}

/** Opens what a resource leads to. */
function useJump() {
  const page = usePageContext();
  return useOpening(({ jumpKey, param }: Pick<JumpResourceBean, "jumpKey" | "param">) =>
    MrvPageRouter.openByUniversalJump(page, { jumpKey, param, jumpParam: null }),
  );
}
