import { boolOrNull, idOrNull, int, intOrNull, list, object, record, text, textOrNull } from "#json/record";
import { UserImagesBean } from "#profile/records";

export class CompanyVO extends record({ companyLogo: textOrNull, companyName: textOrNull }) {}

/** A field of the resume that the employer wants to know. */
export class ResumeOption extends record({
  /** Stands in an empty field. */
  desc: textOrNull,
  key: textOrNull,
  title: textOrNull,
  /** What the resume holds already; of fields with choices also what is chosen here. */
  value: textOrNull,
  /** What the user enters here for name, sex and birthday. */
  locationValue: textOrNull,
  /** The label among the answers that are known. */
  titleDesc: text,
}) {}

export class RecruitmentProblemOptions extends record({
  check: boolOrNull,
  id: idOrNull,
  optionTitle: textOrNull,
}) {}

/** A question of the employer. */
export class RecruitmentProblem extends record({
  description: textOrNull,
  id: idOrNull,
  multipleDescription: textOrNull,
  prompt: textOrNull,
  recruitmentProblemOptions: list(RecruitmentProblemOptions),
  title: textOrNull,
  /** 1 takes one answer, any other several. */
  type: intOrNull,
  weights: intOrNull,
}) {}

/** One thing that the employer wants: a field of the resume, an answer, or pictures. */
export class ResumeOptionVOS extends record({
  resumeOption: object(ResumeOption),
  recruitmentProblem: object(RecruitmentProblem),
  userImageList: list(UserImagesBean),
  resumeType: intOrNull,
  weight: intOrNull,
}) {}

/** What the employer wants to know of somebody who has applied. */
export class ApplyHelperEntity extends record({
  companyVO: object(CompanyVO),
  resumeOptionVOS: list(ResumeOptionVOS),
  complete: int,
}) {}
