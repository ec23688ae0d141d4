import { useState } from "preact/hooks";
import arrowGlyph from "../../images/iconfont/58891_arrow_right.svg?url";
import { BtnAnimateTypeCWidget } from "../../src/kit/btn_animate_type_c_widget";
import { UKBaseButton, UKButton } from "../../src/kit/button";
import { FontPrice } from "../../src/kit/font_price";
import { CustomIcon } from "../../src/kit/icon";
import { PushTipsWidget } from "../../src/kit/push_tips_widget";
import { ShowMoreText } from "../../src/kit/show_more_text";
import { TextField } from "../../src/kit/text_field";
import { UKKeyboardActions } from "../../src/kit/uk_keyboard_actions";
import css from "./controls_demo.module.css";
import { DemoPage, Samples } from "./demo_page";

const longText =
  "工作内容：在商场门口派发宣传单，向路过的顾客介绍新店活动🎉。要求形象好、爱笑👨‍👩‍👧‍👦，能站着工作。\n每天结束后当场结算，包一顿午餐🍱，有经验的同学优先，周末两天都能来的更好。";

export function ControlsDemo() {
  const [count, setCount] = useState(0);
  const [isEnabled, setIsEnabled] = useState(false);
  const [text, setText] = useState("");
  const arrow = <CustomIcon glyph={arrowGlyph} size="14px" />;
  const count2s = async () => {
    setCount((old) => old + 1);
    await new Promise((resolve) => setTimeout(resolve, 2000));
  };
  return (
    <DemoPage title="按钮和文字">
      <Samples title="按钮">
        <UKButton class={css.large} title={`一次只做一件事：${count}`} onPressed={count2s} />
        <UKButton class={css.large} title="提交" isEnabled={isEnabled} />
        <UKButton class={`${css.large} ${css.red}`} title="自己的颜色" onPressed={() => setIsEnabled(!isEnabled)} />
        <div class={css.row}>
          <UKBaseButton image={arrow}>左图</UKBaseButton>
          <UKBaseButton image={arrow} align="leftTextRightImage">
            右图
          </UKBaseButton>
          <UKBaseButton image={arrow} align="topImageBottomText">
            上图
          </UKBaseButton>
          <UKBaseButton image={arrow} align="topTextBottomImage">
            下图
          </UKBaseButton>
          <UKBaseButton>没有图</UKBaseButton>
        </div>
      </Samples>
      <Samples title="呼吸的按钮">
        <BtnAnimateTypeCWidget>
          <UKButton class={css.large} title="立即联系" />
        </BtnAnimateTypeCWidget>
      </Samples>
      <Samples title="开启通知">
        <PushTipsWidget acmKey="PUSH_GUIDE_VIEW_ACM_OTHER" tipsKey="PUSH_GUIDE_VIEW_MINE_COLLECT" />
        <PushTipsWidget acmKey="PUSH_GUIDE_VIEW_ACM_FOUND" tipsKey="PUSH_GUIDE_VIEW_MINE" isDark />
      </Samples>
      <Samples title="价格">
        <FontPrice text="120/天" />
        <FontPrice text="面议" />
      </Samples>
      <Samples title="展开全文">
        <ShowMoreText class={css.text} text={longText} moreText="展开" maxLines={3} moreClass={css.more} expandable />
        <ShowMoreText class={css.text} text={"👨‍👩‍👧‍👦".repeat(99)} moreText="更多" maxLines={2} expandable />
        <ShowMoreText class={css.text} text="一句话就说完了。" moreText="展开" maxLines={3} expandable />
      </Samples>
      <Samples title="键盘上的“完成”（iOS）">
        <UKKeyboardActions>
          <TextField value={text} onChange={setText} placeholder="请输入" />
        </UKKeyboardActions>
      </Samples>
    </DemoPage>
  );
}
