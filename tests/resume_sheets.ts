import type { Locator } from "@playwright/test";
import type { HostDriver } from "./stand_in_host";

/** Opens the resume and taps something on it; gives the sheet. */
export async function openSheet(host: HostDriver, text: string): Promise<Locator> {
  await host.page.evaluate(() => {
    const today = new Date();
    const day = `${today.getFullYear()}-${today.getMonth() + 1}-${today.getDate()}`;
    window.standInHost.storage.set("baseInfoDialogTime", day); // its prompt would cover the page
  });
  const page = await host.open("mine/my_resume");
  return tapSection(page, text);
}

export async function tapSection(page: Locator, text: string): Promise<Locator> {
  await page
    .getByText(text, { exact: true })
    .or(page.getByLabel(text, { exact: true }))
    .first()
    .click();
  return page.getByRole("dialog");
}
