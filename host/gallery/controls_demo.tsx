/*
 * Renders a gallery page of buttons, switches, texts that unfold and a text field, grouped under
 * sample headings. Three pieces of state drive it: a tap count shown in the first button's title,
 * a switch value that also enables the second button, and the field's text. The other samples take
 * fixed input, picked to reach both the ordinary case and the edge of a widget.
 */
import { useState } from "preact/hooks";
import { ActivityIndicator } from "#kit/activity_indicator";
import { Amount } from "#kit/amount";
import { BackButton } from "#kit/back_button";
import { BtnAnimateTypeCWidget } from "#kit/btn_animate_type_c_widget";
import { UKBaseButton, UKButton } from "#kit/button";
import { CloseGlyph } from "#kit/form/sheet_frame";
import { CustomIcon } from "#kit/icon";
import { PushTipsWidget } from "#kit/push_tips_widget";
import { ShowMoreText } from "#kit/show_more_text";
import { UKSwitch } from "#kit/switch";
import { TextField } from "#kit/text_field";
import { UKKeyboardActions } from "#kit/uk_keyboard_actions";
import { wait } from "#platform/time";
import arrowGlyph from "../../images/iconfont/58891_arrow_right.svg?raw";
import css from "./controls_demo.module.css";
import { DemoPage, Samples } from "./demo_page";

/**
 * The family emoji is one visible sign made of four emoji and three zero-width joiners, 11 UTF-16
 * units in all, so cutting this text by string index could split it. The line break puts a forced
 * break into the text as well.
 */
const longText =
  "工作内容：在商场门口派发宣传单，向路过的顾客介绍新店活动🎉。要求形象好、爱笑👨‍👩‍👧‍👦，能站着工作。\n每天结束后当场结算，包一顿午餐🍱，有经验的同学优先，周末两天都能来的更好。";

/** What takes a tap or a text, and the texts that unfold. */
export function ControlsDemo() {
  const [count, setCount] = useState(0);
  const [isOn, setIsOn] = useState(true);
  const [text, setText] = useState("");
  // Raises the count at once and then stays pending for about 2000 ms. Nothing here turns away a
  // second tap, so the limit named in the heading rests on UKButton and the promise it gets back.
  const countFor2Seconds = async () => {
    // Works from the latest count, so a call from an earlier render still adds 1 instead of
    // writing back an old number.
    setCount((old) => old + 1);
    await wait(2000);
  };
  // Inside the amounts' callback, text is the sample string and hides the field's state of the
  // same name.
  return (
    <DemoPage title="Buttons, texts, fields">
      <Samples title="Buttons: one tap in 2 seconds counts; the switch enables the second">
        <UKButton class={css.large} title={`立即报名 ${count}`} onTap={countFor2Seconds} />
        <UKButton class={css.large} title="提交" isEnabled={isOn} />
        <UKButton class={`${css.large} ${css.red}`} title="放弃排队" />
        <div class={css.row}>
          <UKBaseButton>
            查看全部
            <CustomIcon glyph={arrowGlyph} size="14px" />
          </UKBaseButton>
          <ActivityIndicator />
          <UKSwitch isOn={isOn} onChange={setIsOn} label="提交" />
        </div>
      </Samples>
      <Samples title="Ways out, in the colour of the text around them">
        {["", css.dark].map((ground) => (
          <div key={ground} class={`${css.row} ${ground}`}>
            <BackButton />
            <CloseGlyph />
          </div>
        ))}
      </Samples>
      <Samples title="A button that breathes">
        <BtnAnimateTypeCWidget>
          <UKButton class={css.large} title="立即联系" />
        </BtnAnimateTypeCWidget>
      </Samples>
      <Samples title="Banners for notifications">
        <PushTipsWidget acmKey="PUSH_GUIDE_VIEW_ACM_OTHER" tipsKey="PUSH_GUIDE_VIEW_MINE_COLLECT" />
        <PushTipsWidget acmKey="PUSH_GUIDE_VIEW_ACM_FOUND" tipsKey="PUSH_GUIDE_VIEW_MINE" isDark />
      </Samples>
      <Samples title="Amounts: with enough room, and written smaller without">
        {["1,280金币", "123,456,789金币"].map((text) => (
          <div key={text} class={css.amount}>
            <Amount text={text} room={120} />
          </div>
        ))}
      </Samples>
      <Samples title="Texts that unfold">
        <ShowMoreText class={css.text} text={longText} moreText="展开" maxLines={3} moreClass={css.more} expandable />
        <ShowMoreText class={css.text} text={"👨‍👩‍👧‍👦".repeat(99)} moreText="更多" maxLines={2} expandable />
        <ShowMoreText class={css.text} text="一句话就说完了。" moreText="展开" maxLines={3} expandable />
      </Samples>
      <Samples title="A field of at most 10 characters, on iOS with a bar over the keyboard">
        <UKKeyboardActions>
          <TextField value={text} onChange={setText} maxLength={10} placeholder="请输入" />
        </UKKeyboardActions>
      </Samples>
    </DemoPage>
  );
}
