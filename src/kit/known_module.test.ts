/*
 * Sends three overlapping requests for one module group and answers them from last to first. Each
 * calls expectAnswer before it fetches, which fixes its rank by sending order.
 */
import { expect, test } from "vitest";
import { fakeServer } from "#http/fake_server";
import { fetchModules, ModuleParam } from "#http/module_api";
import { KnownModule } from "./known_module";

test("whichever request was sent last brings the group, unless it comes without", async () => {
  const answers: ((coins?: number) => void)[] = [];
  fakeServer(
    () =>
      new Promise((resolve) =>
        answers.push((data) =>
          resolve({ success: true, data: [{ groupId: 1119, dataJson: JSON.stringify({ data }) }] }),
        ),
      ),
  );
  const coins = new KnownModule(new ModuleParam(1119, Number));
  const ask = async () => {
    const take = coins.expectAnswer();
    take(await fetchModules([coins.param]));
  };
  const requests = [ask(), ask(), ask()];
  await expect.poll(() => answers.length).toBe(3);
  // Without an argument the data is left out of the JSON, so this newest answer claims no rank and
  // 1340 can still be taken.
  answers[2]?.();
  answers[1]?.(1340);
  await requests[1];
  answers[0]?.(1310);
  await Promise.all(requests);
  expect(coins.value).toBe(1340);
});
