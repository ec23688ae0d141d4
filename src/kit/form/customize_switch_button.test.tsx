/*
 * Renders the switch twice into one root, so the second pass updates the mounted component and the
 * new `value` has to replace the state it already holds.
 */
import { render } from "preact";
import { expect, test } from "vitest";
import { fakeHost } from "#platform/fake_host";
import { PageContext, PageContextProvider } from "#platform/page_context";
import { CustomizeSwitchButton } from "./customize_switch_button";

test("a switch shows the state that its owner has learnt since", async () => {
  fakeHost();
  const root = document.createElement("div");
  const context = new PageContext("1", "", null);
  for (const value of [false, true]) {
    render(
      <PageContextProvider value={context}>
        <CustomizeSwitchButton value={value} onChanged={() => {}} label="" />
      </PageContextProvider>,
      root,
    );
    // Polled, since the effect that copies `value` into the state runs after `render` has
    // returned.
    await expect.poll(() => root.querySelector("button")?.getAttribute("aria-checked")).toBe(String(value));
  }
  render(null, root);
});
