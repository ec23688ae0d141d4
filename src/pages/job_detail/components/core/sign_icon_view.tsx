import { UKCachedNetworkImage } from "#kit/cached_image";
import { px } from "#kit/screen_util";
import type { ApplyUsersBean, CoreEntity } from "./core_entity";
import css from "./sign_icon_view.module.css";

const mostAvatars = 5;

interface Props {
  entity: CoreEntity;
  /** Above the line when it has faces. */
  gap?: string;
}

/** How many have signed up, and the faces of the latest. */
export function SignUpLine({ entity: { applyUsers, entryCount }, gap = px(12) }: Props) {
  const hasFaces = Boolean(applyUsers?.length);
  return (
    <div class={css.line} data-has-faces={hasFaces || undefined} style={{ marginTop: hasFaces ? gap : undefined }}>
      {applyUsers && hasFaces && <SignIconView applyUsers={applyUsers} />}
      已有{entryCount ?? 0}人报名
    </div>
  );
}

function SignIconView({ applyUsers }: { applyUsers: ApplyUsersBean[] }) {
  return (
    <span class={css.faces}>
      {applyUsers.slice(0, mostAvatars).map(({ logoUrl }, index) => (
        <UKCachedNetworkImage key={index} url={logoUrl} class={css.face} />
      ))}
    </span>
  );
}
