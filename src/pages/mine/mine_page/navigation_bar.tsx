import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { AssetImage } from "#kit/asset_image";
import { useFact } from "#kit/known";
import { loginState } from "#kit/login";
import { useBarFade } from "#kit/page/bar_fade";
import { px } from "#kit/screen_util";
import { nameOf } from "./account_texts";
import { Avatar } from "./avatar";
import { Entry, EntryButton } from "./entry";
import { account } from "./facts";
import { useMine } from "./mine_base_provider";
import css from "./navigation_bar.module.css";

/** Service and settings; once the header has been scrolled away, the user too. */
export function MineNavigationBar({ height }: { height: number }) {
  const showsUser = useBarFade((opacity) => opacity === 1);
  const isShowPushRed = useMine((tab) => tab.isShowPushRed);
  return (
    <header class={css.bar} style={{ height: `${height}px` }}>
      <div class={css.row}>
        {showsUser && <User />}
        <EntryButton
          label="客服"
          class={css.icon}
          positionId="814216000000"
          onOpen={HostMineInfoPlugin.openServiceCenter}
        >
          <AssetImage name="images/mine/mine_nav_service_icon.png" />
        </EntryButton>
        <EntryButton label="设置" class={css.icon} positionId="814216010000" jumpKey="USER_SETTING">
          <AssetImage name="images/mine/mine_nav_set_icon.png" />
          {isShowPushRed && <i class={css.dot} role="img" aria-label="有新提醒" />}
        </EntryButton>
      </div>
    </header>
  );
}

function User() {
  const isLogin = useFact(loginState);
  const user = useFact(account);
  return (
    <Entry class={css.user} positionId="" jumpKey="USER_MINE_RESUME_PAGE" needsLogin>
      <Avatar size={px(32)} />
      <span class={css.name}>{isLogin === false ? "登录/注册" : nameOf(user)}</span>
    </Entry>
  );
}
