/*
 * Lists the prizes of the raffle with picture, name and description, under a hint that leads to
 * the user's own prizes. It asks no server: the list arrives as JSON text in the page's arguments,
 * put there by the page that opens this one, and is parsed on each render.
 */
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { parseJson } from "#json/json_safety";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { UKEmptyPage } from "#kit/empty_page";
import { UKNavigationBar } from "#kit/navigation_bar";
import { usePageArguments } from "#kit/page/page_arguments";
import { PageFrame } from "#kit/page/page_frame";
import { useOpening } from "#kit/single_action";
import { usePageContext } from "#platform/page_context";
import { TrackedButton } from "#tracking/tracker_container";
import css from "./award_all_list_page.module.css";
import { AllListData, AwardAllListArguments } from "./records";

/** All prizes that the raffle holds. */
export function AwardAllListPage() {
  const page = usePageContext();
  const { data } = usePageArguments(AwardAllListArguments);
  // The raffle machine sends the form `{"data":[…]}`, so the list is one level down. When it holds
  // no list, the empty array brings up the "noData" state below.
  const prizes = AllListData.fromJson(parseJson(data)).data ?? [];
  const openMine = useOpening(() => MrvPageRouter.open(page, "USER_MINE_AWARD_PAGE"));
  return (
    <PageFrame bar={<UKNavigationBar title="全部奖品" />}>
      <div class={css.page}>
        <div class={css.hint}>
          <span>抽奖获得的实物和券已放入「我的奖品」</span>
          <TrackedButton event={{ positionId: "827719761745" }} onTap={openMine}>
            查看
          </TrackedButton>
        </div>
        {prizes.length === 0 && (
          <div class={css.empty}>
            <UKEmptyPage state="noData" />
          </div>
        )}
        {prizes.map(({ name, desc, image }, index) => (
          <article key={index} class={css.prize}>
            <UKCachedNetworkImage class={css.picture} url={image} />
            <div>
              <h2>{name}</h2>
              <p>{desc}</p>
            </div>
          </article>
        ))}
      </div>
    </PageFrame>
  );
}
