import type { RefObject } from "preact";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import triangleGlyph from "#images/iconfont/58896_triangle_down.svg?raw";
import locationGlyph from "#images/iconfont/58982_location.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { useFact } from "#kit/known";
import { px } from "#kit/screen_util";
import { useOpening } from "#kit/single_action";
import { useNotifier } from "#platform/change_notifier";
import { usePageContext } from "#platform/page_context";
import { HostTrackerPlugin } from "#tracking/host_tracker_plugin";
import css from "./square_bar.module.css";
import type { SquarePageProvider } from "./square_page_provider";

/** The page as a whole is tracked with the address that it shows. */
export const pageEvent = ({ address: { value: jobSquareAddress } }: SquarePageProvider) => ({
  pointId: "6240",
  positionId: "839930440000",
  distinctFields: jobSquareAddress ? { jobSquareAddress } : null,
});

interface Props {
  square: SquarePageProvider;
  /** The picture behind the bar while there is a flash sale. */
  ground: RefObject<HTMLImageElement | null>;
}

/** The page's title, and the address around which its jobs lie. */
export function SquareBar({ square, ground }: Props) {
  const page = usePageContext();
  const address = useFact(square.address);
  const hasSeckill = useNotifier(square, (provider) => provider.seckill !== null);
  const chooseAddress = useOpening(() => {
    HostTrackerPlugin.addClick(pageEvent(square));
    return MrvPageRouter.open(page, "USER_SELECT_ADDRESS", { tabIndex: 1 });
  });
  return (
    <header class={css.bar}>
      <AssetImage ref={ground} name="images/jobSquare/square_title_bg.webp" class={css.ground} hidden={!hasSeckill} />
      <h1 class={css.title}>兼职广场</h1>
      <button type="button" class={css.address} onClick={chooseAddress}>
        <CustomIcon glyph={locationGlyph} size={px(14)} />
        <span>{address === "" ? "选择地址" : address}</span>
        <CustomIcon glyph={triangleGlyph} size={px(10)} />
      </button>
    </header>
  );
}
