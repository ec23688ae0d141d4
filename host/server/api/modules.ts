/*
 * Builds the two general endpoints through which a page fetches many pieces of content in one
 * request. Each takes a JSON list of ids with parameters, looks up the answer for each id in the
 * table handed in, and calls it with those parameters and the session.
 */
import type { Answer, Answers } from "../answer";

interface RequestedGroup {
  groupId: number;
  bizParam?: Record<string, string>;
}

interface RequestedModule {
  moduleId: string;
  bizParam: Record<string, string> | null;
}

/** One item of a module's answer. */
export function item(componentName: string, data: unknown, main = false): object {
  // The data goes in as JSON text, so the receiver parses it a second time.
  return { componentName, main, dataJson: JSON.stringify(data) };
}

/** The two endpoints that bring the content of many features together. */
export function moduleAnswers(groups: Record<number, Answer>, modules: Record<string, Answer>): Answers {
  return {
    "/plate/general/module/list": ({ param }, session) =>
      (JSON.parse(param ?? "[]") as RequestedGroup[]).flatMap(({ groupId, bizParam = {} }) => {
        const answer = groups[groupId];
        // An unknown group is left out, and the others are still answered.
        if (!answer) return [];
        // Each group carries an envelope of its own, turned into text, inside the answer to the
        // whole request.
        const envelope = { code: 4000, success: true, msg: "", data: answer(bizParam, session) };
        return [{ groupId, dataJson: JSON.stringify(envelope) }];
      }),

    "/plate/general/module/collection": ({ param }, session) =>
      Object.fromEntries(
        (JSON.parse(param ?? "[]") as RequestedModule[]).flatMap(({ moduleId, bizParam }) => {
          // Answers are keyed by module id, so if a module is asked for twice, the later answer
          // replaces the earlier one. Null parameters become an empty form.
          const answer = modules[moduleId];
          return answer ? [[moduleId, answer(bizParam ?? {}, session)]] : [];
        }),
      ),
  };
}
