import { bool, int, list, record, textOrNull } from "#json/record";
import type { TitleInfoBean } from "../../records";

export class CompanyServiceEntity extends record({ iconUrl: textOrNull, name: textOrNull }) {}

export const publishCompanyFields = {
  companyId: textOrNull,
  publisherLogo: textOrNull,
  publisherName: textOrNull,
  orgIcon: textOrNull,
  personalIcon: textOrNull,
  officialIcon: textOrNull,
  logoDescUrlType1: textOrNull,
  logoDescUrlType2: textOrNull,
  publisherType: int,
  companyLabelType: int,
  /** The operator itself publishes the job. */
  isOfficialAccount: bool,
  /** The publisher has a home page. */
  isTXCAuthCompany: bool,
  serviceList: list(CompanyServiceEntity),
  publisherType1Title: textOrNull,
  publisherType2Title: textOrNull,
};

/** Values of `publisherType`. */
export const enterprise = 1;
export const person = 2;

/** Who has published the job. */
export class PublishCompanyEntity extends record(publishCompanyFields) {}

/** A person never has a home page to open. */
export function isClickable({ isTXCAuthCompany, publisherType, companyId }: PublishCompanyEntity): boolean {
  return isTXCAuthCompany && publisherType !== person && Boolean(companyId);
}

/** The component's title: one for this kind of publisher wins over the common one. */
export function titleOf(
  { publisherType, publisherType1Title, publisherType2Title }: PublishCompanyEntity,
  titleInfo: TitleInfoBean | null,
): string {
  const ownTitles: Record<number, string | null> = { [enterprise]: publisherType1Title, [person]: publisherType2Title };
  return ownTitles[publisherType] || titleInfo?.title || "";
}
