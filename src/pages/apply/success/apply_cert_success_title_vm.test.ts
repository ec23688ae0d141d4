import { expect, test } from "vitest";
import { fakeServer } from "#http/fake_server";
import { ApplyResultEntity } from "#jobs/application_records";
import { setErrorReporter } from "#platform/errors";
import { PageContext } from "#platform/page_context";
import { ApplyCertSuccessTitleVm } from "./apply_cert_success_title_vm";

const config = (templateCode: string, templateContent?: object) => ({
  bizShowConfig: { bizCode: "professionCertification", templateConfig: { templateCode, templateContent } },
});
const ownWords = { hint: "请及时联系商家入职", button: "立即联系" };

test.each([
  [
    config("applySuccess", { tips: "t", actionBtnTitle: "b", actionBtnTips: "a" }),
    { hint: "t", button: "b", tip: "a" },
  ],
  [config("applySuccess"), { hint: "", button: "立即联系", tip: "报名成功率+41%" }],
  [{ ...config("applySuccess"), autoRefund: 1 }, { tip: "联系成功可退回报名费" }],
  [{ ...config("applySuccess"), autoRefund: 1, contactWay: 0 }, { tip: "报名成功率+41%" }],
  [config("applyFailed", { tips: "t", actionBtnTitle: "b" }), ownWords],
  [new Error(), ownWords],
])("an answer with %j is worded as %j", async (detail, texts) => {
  setErrorReporter(() => {});
  fakeServer(() => (detail instanceof Error ? detail : { success: true, data: detail }));
  const title = new ApplyCertSuccessTitleVm(new ApplyResultEntity(), new PageContext("1", "", null));
  await title.load().catch(() => {});
  expect(title.texts).toMatchObject(texts);
});
