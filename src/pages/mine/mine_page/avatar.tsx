import { UKCachedNetworkImage } from "#kit/cached_image";
import { useFact } from "#kit/known";
import { account } from "./facts";

interface Props {
  /** A CSS length. */
  size: string;
  class?: string;
}

/** The user's picture; the same figure for users without one and for nobody. */
export function Avatar({ size, class: extra }: Props) {
  const headImg = useFact(account)?.headImg;
  return (
    <UKCachedNetworkImage
      class={extra}
      url={headImg}
      width={size}
      height={size}
      style={{ borderRadius: "50%" }}
      useDefaultPlaceholder={false}
      placeholderImage="images/mine/mine_defaut_head_icon.png"
      eager
    />
  );
}
