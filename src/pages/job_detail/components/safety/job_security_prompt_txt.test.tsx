import { render } from "preact";
import { expect, test } from "vitest";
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
  const page = document.createElement("div");
  render(<View componentCode="" titleInfo={null} entity={entity!} isFlat={false} />, page);
  expect(page.querySelector("p")?.textContent).toBe(content);
  expect([...page.querySelectorAll("b")].map((words) => words.textContent)).toEqual(standingOut);
});
