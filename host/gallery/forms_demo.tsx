/*
 * Shows form rows, choices, tags, switches and saving sheets, with short, long and missing values.
 * Two stand-alone functions play the server: one succeeds after a delay, the other fails with a
 * message. Sheets and the save button receive them as functions and start them when needed. The
 * tags and the short text keep their state in the component, so what the user picks comes back
 * into the next render.
 */
import { useState } from "preact/hooks";
import { RequestError } from "#http/request_error";
import { CustomizeSwitchButton } from "#kit/form/customize_switch_button";
import { ChoiceBox, FieldRow } from "#kit/form/field_row";
import { Fields } from "#kit/form/fields";
import { FinishedButton } from "#kit/form/finished_button";
import { showInputAlert } from "#kit/form/input_alert_view";
import { TagView } from "#kit/form/tag_view";
import { usePageContext } from "#platform/page_context";
import { wait } from "#platform/time";
import { DemoPage, OpenRow, Samples } from "./demo_page";
import css from "./demo_page.module.css";
import { SampleField, showSampleSheet } from "./sample_sheet";

const school = "浙江工商大学杭州商学院（桐庐校区）外国语言与国际交流学院";
const story = "在奶茶店做了两个暑假，会做全部饮品，也带过新来的同学。\n周末和晚上都有空。";
/**
 * The selection refers to these by position, so a new order changes which tag starts out selected.
 */
const tags = ["会做饮品", "开朗", "可以站着工作，也可以搬运不太重的东西", "有健康证"];

const save = () => wait(2000);
/**
 * Rejects after about a second instead of at once, so the saving state can be seen before the
 * error arrives.
 */
async function refuse(): Promise<void> {
  await wait(1000);
  throw new RequestError(500, "输入文字存在敏感词，请重新输入");
}

/** What the user fills in, and the sheets that save it. */
export function FormsDemo() {
  const page = usePageContext();
  // Holds indexes into tags; 1 selects the second one, 开朗.
  const [chosen, setChosen] = useState([1]);
  const [word, setWord] = useState("");
  // Toggles one index and builds a new array, since changing the old one in place would not count
  // as a new state. From [1], a tap on 3 gives [1, 3], and a tap on 1 then gives [3].
  const choose = (index: number) =>
    setChosen(chosen.includes(index) ? chosen.filter((other) => other !== index) : [...chosen, index]);
  // The check accepts any text. A null or undefined result keeps the present word, whereas an
  // empty string would replace it.
  const askForWord = async () => {
    const question = { title: "添加标签", subject: "标签", maxLength: 6, check: async () => true };
    setWord((await showInputAlert(question, page)) ?? word);
  };
  // The selected flag of each tag is worked out anew from chosen on every render. The second
  // switch answers false after a second, which stands for a refused change.
  return (
    <DemoPage title="Forms and their sheets">
      <Samples title="Texts: none yet, a long one, several lines">
        <FieldRow label="姓名" note="姓名关系到劳务合同，本年度还可修改 1 次">
          <SampleField />
        </FieldRow>
        <FieldRow label="学校">
          <SampleField text={school} />
        </FieldRow>
        <FieldRow label="经历">
          <SampleField text={story} isMultiline />
        </FieldRow>
      </Samples>
      <Samples title="Choices: none yet, a long one, one that can't be changed">
        <ChoiceBox value="" onTap={() => {}} />
        <ChoiceBox value={school} onTap={() => {}} />
        <ChoiceBox value="已认证" />
      </Samples>
      <Samples title="Tags">
        <TagView
          tags={tags.map((title, index) => ({ title, answerId: "", selected: chosen.includes(index), custom: false }))}
          onTap={choose}
          chipClass={css.chip}
        />
      </Samples>
      <Samples title="Switches: a change of the second is refused">
        <div class={css.row}>
          匿名报名
          <CustomizeSwitchButton label="匿名报名" value onChanged={() => {}} />
        </div>
        <div class={css.row}>
          公开简历
          <CustomizeSwitchButton label="公开简历" value={false} onChanged={() => wait(1000).then(() => false)} />
        </div>
      </Samples>
      <Samples title="Fields rest while they are saved">
        <Fields>
          <SampleField text="周末都有空" />
          <ChoiceBox value="本科" onTap={() => {}} />
        </Fields>
        <FinishedButton text="保存" onTap={() => page.overlay.during(save)} />
        <FinishedButton text="保存" isEnabled={false} />
      </Samples>
      <Samples title="Sheets">
        <OpenRow title="Sheet that is saved" onTap={() => showSampleSheet({ save }, page)} />
        <OpenRow title="Sheet that is refused" onTap={() => showSampleSheet({ save: refuse }, page)} />
        <OpenRow title="Sheet higher than the screen" onTap={() => showSampleSheet({ save, rowCount: 12 }, page)} />
        <OpenRow title="One short text" value={word} onTap={askForWord} />
      </Samples>
    </DemoPage>
  );
}
