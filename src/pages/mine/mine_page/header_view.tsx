import { useFact } from "#kit/known";
import { loginState } from "#kit/login";
import { px } from "#kit/screen_util";
import { descriptionOf, nameOf } from "./account_texts";
import { Avatar } from "./avatar";
import { Entry } from "./entry";
import { account } from "./facts";
import css from "./header_view.module.css";

/** Who is logged in; a tap leads to the resume. */
export function MineHeaderView() {
  const isLogin = useFact(loginState);
  const user = useFact(account);
  const description = isLogin === false ? "" : descriptionOf(user);
  return (
    <Entry class={css.header} positionId="814212850000" jumpKey="USER_MINE_RESUME_PAGE" needsLogin>
      <Avatar size={px(62)} class={css.avatar} />
      <div class={css.texts}>
        <h1>{isLogin === false ? "登录/注册" : nameOf(user)}</h1>
        {description && <p>{description}</p>}
      </div>
    </Entry>
  );
}
