import { listOf } from "#json/record";
import { AssetImage } from "#kit/asset_image";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { type IconContentEntity, iconContent } from "../icon_content_entity";
import css from "./job_answer_question.module.css";

function WorkQuestionComponentView({ entity: questions }: ComponentAnalyzeEntity<IconContentEntity[]>) {
  return (
    <div class={css.strip}>
      {questions.map(({ name, content }, index) => (
        <div key={index} class={css.question}>
          <h3>
            <AssetImage name={`images/job_detail/question_${(index % 2) + 1}.png`} />
            {name}
          </h3>
          <p>
            <span class={css.answer}>{content}</span>
          </p>
        </div>
      ))}
    </div>
  );
}

export const jobAnswerQuestion: ComponentKind<IconContentEntity[]> = {
  read({ list }) {
    const questions = (listOf(iconContent)(list) ?? []).filter(({ content }) => content);
    return questions.length > 0 ? questions : null;
  },
  view: WorkQuestionComponentView,
  frame: () => ({ isWide: true }),
};
