import { expect, test } from "vitest";
import { SignDetailBean } from "./records";
import { buttonsOf, contactTitleOf } from "./sign_up_buttons";

const interview = { bizCode: "applyInterview", bizData: { offlineAppointmentStatus: 30 } };

test.each([
  [{ secondStatus: 30, partJob: { memberType: 1 }, showContact: true }, ["contact"]],
  [{ secondStatus: 40, partJob: { memberType: 0 }, showContact: "YES" }, ["cancel", "contact"]],
  [{ secondStatus: 23, showContact: true }, ["cancelUnpaid", "pay"]],
  [{ secondStatus: 25, showContact: true }, ["leaveQueue"]],
  [{ secondStatus: 50, showContact: false }, ["evaluate"]],
  [{ secondStatus: 50, evaluationStatus: 20, showContact: true }, ["contact"]],
  [{ secondStatus: 8, showContact: true }, []],
  [{ secondStatus: 30, showContact: false, bizShowConfig: interview }, ["signIn"]],
  [{ secondStatus: 30, showContact: true, bizShowConfig: interview }, ["contact", "signIn"]],
  [{ showContact: true }, []],
])("%j offers %j", (signUp, buttons) => {
  expect(buttonsOf(SignDetailBean.fromJson(signUp))).toEqual(buttons);
});

test.each([
  [{ partJobContactWay: 0 }, "立即沟通"],
  [{ partJobContactWay: "2" }, "联系商家"],
  [{}, "联系商家"],
  [{ partJobContactWay: 0, userApplyOrderVO: { payStatusV1: "20" } }, "待支付"],
])("the way of contact %j is called %s", (signUp, title) => {
  expect(contactTitleOf(SignDetailBean.fromJson(signUp))).toBe(title);
});
