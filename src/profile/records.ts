import { KeyValue } from "#json/key_value";
import { boolOrNull, idOrNull, intOrNull, list, numOrNull, object, record, textOrNull } from "#json/record";

/** A job preference: what the user chose in one group. */
export class UserPreferencesBean extends record({
  id: idOrNull,
  preferenceDesc: textOrNull,
  content: textOrNull,
  preferenceId: idOrNull,
  cityArea: textOrNull,
}) {}

export class TagClassIdVOBean extends record({ tagId: idOrNull, tagName: textOrNull, select: boolOrNull }) {}

/** The one education entry. An end year of "-1" means "up to now", an end month of "-1" that there is none. */
export class UserEducationBean extends record({
  userEducationId: idOrNull,
  schoolId: idOrNull,
  schoolType: object(KeyValue),
  educationType: object(KeyValue),
  schoolName: textOrNull,
  startYear: textOrNull,
  startMonth: textOrNull,
  endYear: textOrNull,
  endMonth: textOrNull,
}) {}

/** A photo. `deleteIconVisible` is only used by the pictures of an application. */
export class UserImagesBean extends record({
  userImageId: idOrNull,
  imageMin: textOrNull,
  imageMax: textOrNull,
  deleteIconVisible: boolOrNull,
}) {}

export class UserTagsBean extends record({
  name: textOrNull,
  select: boolOrNull,
  tagType: object(KeyValue),
  userId: idOrNull,
  userTagId: idOrNull,
}) {}

const practiceFields = {
  endTime: textOrNull,
  enterpriseName: textOrNull,
  positionName: textOrNull,
  practiceDesc: textOrNull,
  practiceType: textOrNull,
  startTime: textOrNull,
  userSchoolPracticeId: idOrNull,
};

/** A job the user has had. Times are "2021.09" or "至今"; an entry has no id before it is saved. */
export class UserSchoolPracticesBean extends record(practiceFields) {}

export class SocialPracticesBean extends record(practiceFields) {}

/** A professional skill (type 0) or a skill certificate (type 1). */
export class UserCertificatesBean extends record({
  name: textOrNull,
  type: intOrNull,
  userCertificateId: idOrNull,
}) {}

export class TaskScoreBean extends record({
  baseDataScore: textOrNull,
  certificatesScore: textOrNull,
  educationsScore: textOrNull,
  headScore: textOrNull,
  introductionScore: textOrNull,
  mailScore: textOrNull,
  schoolPractice: textOrNull,
  socialPractice: textOrNull,
  zmScore: textOrNull,
}) {}

/** The user's answer to a question about the wanted job. */
export class UserProblemOptions extends record({
  problemId: idOrNull,
  title: textOrNull,
  type: intOrNull,
  answerContent: textOrNull,
}) {}

export class EducationType extends record({ key: textOrNull, value: textOrNull }) {}

/** The user's whole resume. */
export class MyResumeDetailEntity extends record({
  userPreferences: list(UserPreferencesBean),
  name: textOrNull,
  displayName: textOrNull,
  /** Its key is "MALE", "FEMALE" or, when not given, "OTHER". */
  sex: object(KeyValue),
  headImg: textOrNull,
  tagClassIdVO: list(TagClassIdVOBean),
  userEducation: object(UserEducationBean),
  userImages: list(UserImagesBean),
  mobile: textOrNull,
  zmScore: numOrNull,
  userTags: list(UserTagsBean),
  userSchoolPractices: list(UserSchoolPracticesBean),
  partJobPractices: list(UserSchoolPracticesBean),
  socialPractices: list(SocialPracticesBean),
  userCertificates: list(UserCertificatesBean),
  userId: idOrNull,
  userPreferencesV1: list(UserPreferencesBean),
  authenticated: boolOrNull,
  profession: numOrNull,
  birthday: textOrNull,
  openResume: numOrNull,
  taskScore: object(TaskScoreBean),
  /** 1 when the user has worked as a live-stream host. */
  hasAnchorExperience: numOrNull,
  /** The share of job seekers, in percent, whose resume is worse. */
  competitive: intOrNull,
  resumePercent: intOrNull,
  perfectResume: boolOrNull,
  age: intOrNull,
  professionName: textOrNull,
  wechatContact: textOrNull,
  userProblemOptions: list(UserProblemOptions),
  email: textOrNull,
  preferenceCityId: idOrNull,
  namePrompt: textOrNull,
  birthdayPrompt: textOrNull,
  sexPrompt: textOrNull,
  nameResidueTime: intOrNull,
  sexResidueTime: intOrNull,
  birthdayResidueTime: intOrNull,
  /** How often name, sex and birthday may still be changed once they are given. */
  authResidueTime: intOrNull,
  authResiduePrompt: textOrNull,
  authResume: boolOrNull,
  /** Whether applying anonymously is offered. */
  anonymSwitch: boolOrNull,
  isAnonym: intOrNull,
  headImgIsEmpty: boolOrNull,
  educationType: object(EducationType),
  qqContact: textOrNull,
}) {}

/** One field in which the cloud resume differs. Both values of an education (type 3) are JSON texts. */
export class DiffResumeEntity extends record({
  resumeColumn: textOrNull,
  resumeColumnDes: textOrNull,
  resumeType: intOrNull,
  currentValue: textOrNull,
  thirdValue: textOrNull,
}) {
  /** Whether the user has taken over the cloud value; known only here. */
  confirmed = false;
}

/** How the cloud resume compares with the resume. `isSame` tells whether both name the same person. */
export class DiffInfoEntity extends record({
  accountId: idOrNull,
  seSameDiffList: list(DiffResumeEntity),
  userId: idOrNull,
  isSame: boolOrNull,
  authResidueTime: intOrNull,
  authResiduePrompt: textOrNull,
}) {}
