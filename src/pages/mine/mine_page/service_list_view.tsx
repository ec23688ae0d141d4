import { AssetImage } from "#kit/asset_image";
import { useFact } from "#kit/known";
import { px } from "#kit/screen_util";
import { isIOS } from "#platform/device";
import { useProvided } from "#platform/provide";
import { Entry } from "./entry";
import { recruiterSide } from "./facts";
import { MineBaseProvider } from "./mine_base_provider";
import card from "./mine_page.module.css";
import { configServiceList } from "./service_list";
import css from "./service_list_view.module.css";

/** Everything else that the tab leads to. */
export function MineServiceListView() {
  const tab = useProvided(MineBaseProvider);
  const hasRecruiterSide = useFact(recruiterSide) || isIOS();
  return (
    <section class={`${card.card} ${css.services}`} style={{ marginTop: isIOS() ? px(12) : px(8) }}>
      <h2 class={card.title}>更多服务</h2>
      <div class={css.grid}>
        {configServiceList(hasRecruiterSide).map(({ title, icon, positionId, needsLogin, onTap }) => (
          <Entry
            key={title}
            class={css.service}
            positionId={positionId}
            needsLogin={needsLogin}
            onOpen={() => onTap(tab)}
          >
            <AssetImage name={icon} />
            {title}
          </Entry>
        ))}
      </div>
    </section>
  );
}
