import { HostNavigationPlugin } from "#bridge/page_plugins";
import { ApplyResultEntity, type BizShowConfig, TemplateContent } from "#jobs/application_records";
import { jsonToMapWithStringKeyNullable, parseJson } from "#json/json_safety";
import { any, intOrNull, record } from "#json/record";
import { readPageArguments } from "#kit/page/page_arguments";
import type { PageContext } from "#platform/page_context";

/** The `bizCode` of applications that need a professional certification. */
export const certificationCode = "professionCertification";

class ApplicationArguments extends record({ paramJson: any, removeIndex: intOrNull }) {}

/**
 * The application that a result page was opened with: as JSON text, or as the arguments themselves, which may also name
 * a page that the host is to drop from its stack. Null when the text is none of an application.
 */
export function readApplication(page: PageContext): ApplyResultEntity | null {
  const { paramJson, removeIndex } = readPageArguments(ApplicationArguments, page);
  if (paramJson === null) {
    if (removeIndex !== null) void HostNavigationPlugin.removeIndex(removeIndex);
    return readPageArguments(ApplyResultEntity, page);
  }
  const application = jsonToMapWithStringKeyNullable(parseJson(paramJson));
  return application && ApplyResultEntity.fromJson(application);
}

/** What the operator has switched on for the applicants of a job: 1 is on. */
export class ApplySwitchEntity extends record({
  resumePopup: intOrNull,
  confirmPopup: intOrNull,
  assistant: intOrNull,
  sesameCert: intOrNull,
  successStyle: intOrNull,
  processType: intOrNull,
  needComputer: intOrNull,
  cloudResume: intOrNull,
  plan: intOrNull,
}) {}

/** What the server has to say of an application's certification; null when it uses none of these templates. */
export function certificationTexts(config: BizShowConfig | null, ...templateCodes: string[]): TemplateContent | null {
  const { bizCode, templateConfig } = config ?? {};
  if (bizCode !== certificationCode || !templateCodes.includes(templateConfig?.templateCode ?? "")) return null;
  return templateConfig?.templateContent ?? new TemplateContent();
}
