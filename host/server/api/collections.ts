import type { Answer, Answers } from "../answer";
import { sampleJobPage } from "./samples/jobs";

/** A page of sample jobs, each module with jobs of its own. */
const jobs =
  (firstId: number): Answer =>
  (form) => [item("jobItem", sampleJobPage(form, 20, firstId))];

/** Item lists by module id; the form is the module's business parameters. One line for each feature. */
const modules: Record<string, Answer> = { "12": jobs(1101), "13": jobs(1201), "14": jobs(1301) };

interface RequestedModule {
  moduleId: string;
  bizParam: Record<string, string> | null;
}

/** One item of a module's answer. */
export function item(componentName: string, data: unknown, main = false): object {
  return { componentName, main, dataJson: JSON.stringify(data) };
}

export const collections: Answers = {
  "/plate/general/module/collection": ({ param }, session) =>
    Object.fromEntries(
      (JSON.parse(param ?? "[]") as RequestedModule[]).flatMap(({ moduleId, bizParam }) => {
        const answer = modules[moduleId];
        return answer ? [[moduleId, answer(bizParam ?? {}, session)]] : [];
      }),
    ),
};
