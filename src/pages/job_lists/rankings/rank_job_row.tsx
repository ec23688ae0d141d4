import { CommonJobItemView } from "#jobs/common_job_item_view";
import { DefaultJobItemViewModel } from "#jobs/default_job_item_view_model";
import type { JobEntity } from "#jobs/job_records";
import { AssetImage } from "#kit/asset_image";
import { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { du } from "#kit/screen_util";
import css from "./rank_job_row.module.css";
import type { RankListProvider } from "./rank_list_provider";

const podiumSize = 3;
const numberedPlaces = 10;

/** A job of a ranking: the first three stand on the podium, the next have a number, all others are plain cards. */
export class RankJobVideModel extends UKBaseItemAdapter {
  #card: DefaultJobItemViewModel | null = null;

  constructor(
    readonly data: JobEntity,
    private readonly list: RankListProvider,
  ) {
    super();
  }

  protected override createChildWidget() {
    this.#card ??= this.#createCard();
    const { index, data } = this;
    return (
      <div class={css.row}>
        <CommonJobItemView viewModel={this.#card} />
        {index < podiumSize && <Ribbon place={index} text={data.labelRankingAttachParams?.desc} />}
        {index >= podiumSize && index < numberedPlaces && <span class={css.number}>TOP{index + 1}</span>}
        <AssetImage
          name={`images/partJob/rank_${data.applyStatus ? "signed" : "sign"}_button.png`}
          alt={data.applyStatus ? "已报名" : "立即报名"}
          class={css.sign}
        />
      </div>
    );
  }

  #createCard(): DefaultJobItemViewModel {
    const { index, list } = this;
    const about = JSON.stringify({ labelId: list.labelId, rankingType: list.rankingType });
    const card = new DefaultJobItemViewModel(this.data, {
      positionId: "811710240000",
      distinctFields: { index, listIndex: list.tabs.index },
      remark: about,
      pageArgs: about,
    });
    card.showButton = false;
    card.showDescription = false;
    card.showDescriptionBg = false;
    card.buttonSize = { width: 96, height: 34 };
    if (index < podiumSize) {
      card.margin = du(index === 0 ? 23 : 20, 8, 0);
      card.padding = du(21, 0, 0);
      card.gradient = "linear-gradient(#ffeedd80, white 30%)";
    } else if (index < numberedPlaces) {
      card.margin = du(20, 8, 0);
      card.padding = du(6, 0, 0);
    }
    return card;
  }
}

/** What the ranking says of one of its best jobs, behind the medal. */
function Ribbon({ place, text }: { place: number; text: string | null | undefined }) {
  return (
    <>
      <div class={css.ribbon} style={{ top: du(place === 0 ? 23 : 20) }}>
        {text && (
          <>
            <AssetImage name="images/partJob/rank_hot_circle_icon.png" />
            <span class={css.ribbon_text}>{text}</span>
          </>
        )}
      </div>
      <AssetImage
        name={`images/partJob/rank_top${place + 1}_icon.png`}
        alt={`TOP${place + 1}`}
        class={css.badge}
        style={{ top: du(place === 0 ? 11 : 8) }}
      />
    </>
  );
}
