import { expect, test } from "vitest";
import { drawInPage } from "#platform/fake_page";
import { jobSecurityPromptTxt } from "./job_security_prompt_txt";

const View = jobSecurityPromptTxt.view;

test.each([
  ["先交钱的是诈骗，不要先交钱", "先交钱", ["先交钱", "先交钱"]],
  ["不要先交钱", "先交钱", ["先交钱"]],
  ["  先交钱  ", "先交钱", ["先交钱"]],
  ["不要(交)钱", "(交)", ["(交)"]],
  ["不要交钱", "充值", []],
  ["不要交钱", "", []],
])('the warning "%s" is shown as it was sent, with "%s" standing out', (content, styleText, standingOut) => {
  const entity = jobSecurityPromptTxt.read({ content, styleText, styleTextColor: "no colour" });
  const page = drawInPage(<View componentCode="" titleInfo={null} entity={entity!} isFlat={false} />);
  expect(page.querySelector("p")?.textContent).toBe(content);
  expect([...page.querySelectorAll("b")].map((words) => words.textContent)).toEqual(standingOut);
});
