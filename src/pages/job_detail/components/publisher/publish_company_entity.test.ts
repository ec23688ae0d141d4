/*
 * Checks how a publisher's type and fields decide its title and whether its home page can be
 * opened.
 */
import { expect, test } from "vitest";
import { TitleInfoBean } from "../../records";
import { isClickable, PublishCompanyEntity, titleOf } from "./publish_company_entity";

const titles = { publisherType1Title: "enterprise", publisherType2Title: "person" };

// A type sent as the string "2" is read as a number. An empty title of its own falls back to the
// common one, as does a type without any, such as 3, which can still have a home page.
test.each([
  [{ publisherType: 1, ...titles }, "enterprise", true],
  [{ publisherType: "2", ...titles }, "person", false],
  [{ publisherType: 1, ...titles, publisherType1Title: "" }, "common", true],
  [{ publisherType: 3, ...titles }, "common", true],
  [{ publisherType: 1, isTXCAuthCompany: false }, "common", false],
  [{ publisherType: 1, companyId: "" }, "common", false],
])("the publisher %j has a title, and perhaps a home page", (widgetInfo, title, hasHomePage) => {
  // The row is spread last, so it overrides the defaults that allow a home page.
  const publisher = PublishCompanyEntity.fromJson({ isTXCAuthCompany: true, companyId: 7, ...widgetInfo });
  expect(titleOf(publisher, new TitleInfoBean({ title: "common" }))).toBe(title);
  expect(isClickable(publisher)).toBe(hasHomePage);
});
