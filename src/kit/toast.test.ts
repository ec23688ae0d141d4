import { expect, test } from "vitest";
import { PageContext } from "#platform/page_context";
import { UKToast } from "./toast";

test("a toast outlives its page, whatever that page still has to say", () => {
  const page = new PageContext("1", "page", null);
  UKToast.show("保存成功", page);
  page.isAlive = false;
  UKToast.show("", page);
  UKToast.show("服务器错误", page);
  expect(document.body.textContent).toBe("保存成功");
});
