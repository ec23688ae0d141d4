import { expect, test } from "vitest";
import { moduleDataToJson } from "#tracking/tracker_event";
import { ApplyOrderInfoEntity, ApplyResultEntity } from "./application_records";

test("an application travels as text and is tracked as its job", () => {
  const application = ApplyResultEntity.fromJson({
    mainPartJobId: 77,
    contactWay: "2",
    businessId: 1,
    bizShowConfig: { bizData: { appointmentDetail: { longitude: "120.1" } } },
  });
  const arrived = ApplyResultEntity.fromJson(JSON.parse(JSON.stringify(application)));
  expect(arrived).toEqual(application);
  expect(arrived.bizShowConfig?.bizData?.appointmentDetail?.longitude).toBe(120.1);
  expect(moduleDataToJson(arrived)).toMatchObject({ businessType: 1, businessId: 77 });
  expect(moduleDataToJson(ApplyOrderInfoEntity.fromJson({ partJobId: 8 }))).toMatchObject({ businessId: 8 });
});
