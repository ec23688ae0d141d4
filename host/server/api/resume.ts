/*
 * Keeps one resume per session and answers the calls that read and change it. Forms carry text, so
 * saving converts it to the types of the resume, and lookups compare ids as text. Percentage, age
 * and display name aren't stored but worked out on each read, so they follow any change at once.
 * The cloud resume is a list of differences next to it; taking one over writes it into the resume
 * and strikes it off the list. The account record used elsewhere is built from the same state.
 */
import { sampleUser } from "../../sample_user";
import { type Answer, type Envelope, type Feature, type Form, refuse } from "../answer";
import { perSession, type Session } from "../session";
import { savedPreferences } from "./job_preference";
import { certificateCatalogue, cloudDifferences, makeResume, type SampleResume } from "./resume_data";

const badWords = ["微信群", "刷单", "赌博", "傻瓜"];
const hasBadWord = (text: string) => badWords.some((word) => text.includes(word));

const labels: Record<string, string> = {
  MALE: "男",
  FEMALE: "女",
  OTHER: "其他",
  DOCTOR: "博士",
  MASTER_DEGREE: "硕士",
  UNDERGRADUATE: "本科",
  COLLEGE: "专科",
  HIGH_SCHOOL: "高中/职高/技校",
};
/**
 * A key without a label stands for itself, so an unknown one is still shown as something.
 */
const keyValue = (key: string) => ({ key, value: labels[key] ?? key, selected: null });

/**
 * Each session needs a fresh resume because handlers edit it in place. The differences start out
 * as one shared list, which works because entries are removed by storing a filtered copy.
 */
const store = perSession(() => ({ resume: makeResume(), differences: cloudDifferences, isAuthorised: false }));

/**
 * Shared by all sessions and by education, experience and certificates alike; raised before use,
 * so the first new id is 8001.
 */
let lastId = 8000;

/** How the saved texts of the base data become fields of the resume. */
const baseFields: Record<string, (text: string) => unknown> = {
  name: String,
  sex: keyValue,
  birthday: String,
  professionName: String,
  // Empty text clears the profession; Number alone would turn it into 0.
  profession: (id) => (id ? Number(id) : null),
  headImg: String,
  isAnonym: Number,
  hasAnchorExperience: Number,
  email: String,
  qqContact: String,
  wechatContact: String,
};

/**
 * Only fields listed in the table above are taken; others in the form are ignored. The name is
 * checked before anything is written, so a refusal leaves the resume as it was.
 */
function saveBaseData(form: Form, session: Session): Envelope | null {
  if (hasBadWord(form.name ?? "")) return refuse("姓名含有违禁内容");
  const changes: Record<string, unknown> = {};
  for (const [field, read] of Object.entries(baseFields)) {
    // A field left out keeps its value, while an empty one overwrites it. That is how a page can
    // save a single field or clear it.
    if (form[field] !== undefined) changes[field] = read(form[field]);
  }
  Object.assign(store(session).resume, changes);
  return null;
}

function saveEducation(form: Form, session: Session): true {
  const { resume } = store(session);
  // Ids and types are split off because they need converting; the plain texts stay behind in the
  // rest.
  const { userEducationId, schoolId, educationType, schoolType, ...texts } = form;
  const education: Form = {};
  // Unlike the base data, a text missing here is stored as empty, so the form has to bring all
  // five.
  for (const field of ["schoolName", "startYear", "startMonth", "endYear", "endMonth"]) {
    education[field] = texts[field] ?? "";
  }
  // Old values come first and new ones override them. Without an id, or with 0, the entry gets a
  // new one. A type that isn't sent adds nothing, so the old type stays. It also works when there
  // was no education before, as spreading null gives no fields.
  resume.userEducation = {
    ...resume.userEducation,
    ...education,
    userEducationId: Number(userEducationId) || ++lastId,
    schoolId: Number(schoolId) || null,
    ...(educationType && { educationType: keyValue(educationType) }),
    ...(schoolType && { schoolType: keyValue(schoolType) }),
  };
  return true;
}

/** The server reckons these from the rest. */
function complete(resume: SampleResume, session: Session): object {
  const preferences = savedPreferences(session);
  const { name, sex, birthday, professionName, headImg, userEducation } = resume;
  const { partJobPractices, userCertificates, userImages, email, qqContact, wechatContact } = resume;
  // A sex of OTHER earns no points, just like none at all.
  const isSexGiven = sex !== null && sex.key !== "OTHER";
  // The points add up to 100, on which perfectResume relies, so a change to one has to be balanced
  // by another. The second row is all or nothing: a missing birthday costs the full 20.
  const parts = [
    [headImg, 10],
    [name && isSexGiven && birthday && professionName, 20],
    [userImages.length, 5],
    [preferences.userPreferences.length, 20],
    [partJobPractices.length, 15],
    [userEducation, 10],
    [userCertificates.some(({ type }) => type === 0), 7],
    [userCertificates.some(({ type }) => type === 1), 8],
    [email || qqContact || wechatContact, 5],
  ] as const;
  // A fresh resume has two pictures (5), one job (15), education (10), a skill (7) and a
  // certificate (8), which makes 45, or 65 once preferences are saved.
  const resumePercent = parts.reduce((sum, [isGiven, points]) => sum + (isGiven ? points : 0), 0);
  // Reads the digits at the start, so "2004-05" gives 2004; empty text gives NaN and the age
  // becomes null. The age is the difference of the years, whatever the month.
  const year = Number.parseInt(birthday, 10);
  return {
    ...resume,
    ...preferences,
    resumePercent,
    competitive: Math.round(resumePercent * 0.9),
    perfectResume: resumePercent === 100,
    headImgIsEmpty: !headImg,
    age: year ? new Date().getFullYear() - year : null,
    displayName: name || `用户${sampleUser.mobile.slice(-4)}`,
  };
}

/**
 * Makes a new list and leaves the given one alone. The ids in entries are numbers and those in
 * forms are text, hence the conversion. A value that matches nothing, or is undefined, removes
 * nothing.
 */
const without = <T, K extends keyof T>(entries: T[], key: K, value: unknown): T[] =>
  entries.filter((entry) => String(entry[key]) !== value);

/** What the cloud resume has that the resume hasn't taken over yet. */
function compare(session: Session): object {
  // Rows already taken over are gone from this list, so an empty one means there is nothing left
  // to offer.
  const { differences } = store(session);
  return {
    accountId: sampleUser.userId,
    userId: sampleUser.userId,
    isSame: true,
    authResidueTime: 1,
    authResiduePrompt: "本年度还可修改 1 次",
    seSameDiffList: differences,
  };
}

function takeOver(row: { resumeColumn: string; thirdValue: string }, session: Session): void {
  const state = store(session);
  // Struck off by column name, so each column should occur once in the list.
  state.differences = without(state.differences, "resumeColumn", row.resumeColumn);
  // Education comes as JSON and is merged field by field, so the cloud's school name replaces the
  // old one while years and ids stay. Other columns go through the normal saving of base data and
  // get the same conversions.
  if (row.resumeColumn === "education") Object.assign(state.resume.userEducation ?? {}, JSON.parse(row.thirdValue));
  else saveBaseData({ [row.resumeColumn]: row.thirdValue }, session);
}

/** The account record, as far as pages ask for it in a module group. */
export const account: Answer = (_form, session) => {
  // The fields after the spread override what complete returns, so their order matters: here an
  // empty birthday or profession name is null, while the resume itself gives empty text.
  const { resume, isAuthorised } = store(session);
  return {
    ...complete(resume, session),
    birthday: resume.birthday || null,
    professionName: resume.professionName || null,
    schoolName: resume.userEducation?.schoolName ?? null,
    userZmxyVO: { userId: sampleUser.userId, status: isAuthorised ? 1 : 0 },
  };
};

export const resume: Feature = {
  paths: {
    "/accountCenter/userResume/detail": (_form, session) => complete(store(session).resume, session),
    "/accountCenter/userResume/update/user/resume/base/data/v1": saveBaseData,
    "/accountCenter/userEducation/add/educationInfo": saveEducation,
    "/accountCenter/userEducation/update/educationInfo": saveEducation,

    "/accountCenter/userSchoolPractice/add/v2": ({ userSchoolPractices = "[]" }, session) => {
      const { partJobPractices } = store(session).resume;
      const added: typeof partJobPractices = JSON.parse(userSchoolPractices);
      // The whole batch is counted before any of it is stored: with four entries, adding one
      // passes, but adding two is refused and none is kept.
      if (partJobPractices.length + added.length > 5) return refuse("最多可添加五条兼职/工作经历");
      partJobPractices.push(...added.map((practice) => ({ ...practice, userSchoolPracticeId: ++lastId })));
      return null;
    },
    "/accountCenter/userSchoolPractice/update": ({ userSchoolPracticeId, ...changes }, session) => {
      const practice = store(session).resume.partJobPractices.find(
        (entry) => String(entry.userSchoolPracticeId) === userSchoolPracticeId,
      );
      if (!practice) return refuse("该经历已被删除");
      // Only these five fields are changed, so id and practiceType stay. One that isn't sent
      // becomes empty, so a page has to send all five.
      const { practiceDesc = "", enterpriseName = "", startTime = "", endTime = "", positionName = "" } = changes;
      Object.assign(practice, { practiceDesc, enterpriseName, startTime, endTime, positionName });
      return null;
    },
    "/accountCenter/userSchoolPractice/delete": ({ userSchoolPracticeId }, session) => {
      const { resume } = store(session);
      resume.partJobPractices = without(resume.partJobPractices, "userSchoolPracticeId", userSchoolPracticeId);
      return null;
    },

    "/accountCenter/userCertificate/query": ({ name = "", type }) =>
      certificateCatalogue.filter(
        (entry) => String(entry.type) === type && entry.name.toLowerCase().includes(name.toLowerCase()),
      ),
    "/accountCenter/userCertificate/add": ({ name = "", type }, session) => {
      // Returned as well as stored, because the page needs the new id to delete the entry later.
      const certificate = { userCertificateId: ++lastId, name, type: Number(type) };
      // Put in front, so the newest comes first.
      store(session).resume.userCertificates.unshift(certificate);
      return certificate;
    },
    "/accountCenter/userCertificate/delete": ({ userCertificateId }, session) => {
      const { resume } = store(session);
      resume.userCertificates = without(resume.userCertificates, "userCertificateId", userCertificateId);
      return null;
    },

    /** Used by the host itself, which uploads the pictures that the user picks. */
    "/accountCenter/userImage/add/album": ({ pictures = "[]" }, session) => {
      // The pictures have to bring their own userImageId, as none is given here and deleting looks
      // for it.
      store(session).resume.userImages.push(...JSON.parse(pictures));
      return null;
    },
    "/accountCenter/userImage/delete/album": ({ userImageIds }, session) => {
      const { resume } = store(session);
      resume.userImages = without(resume.userImages, "userImageId", userImageIds);
      return null;
    },

    "/openCenter/alipay/zhimaCreditQuery": (_form, session) => store(session).isAuthorised,
    /** Used by the host itself once the user has authorised the cloud resume. */
    "/openCenter/alipay/authorised": (_form, session) => {
      // Read by the credit query and, as a status of 1, by the account record.
      store(session).isAuthorised = true;
      return null;
    },
    "/accountCenter/account/authorize/sesame/query/v1": (_form, session) => compare(session),
    "/accountCenter/userResume/sesame/different": (_form, session) => compare(session),
    "/accountCenter/userResume/sesame/save/v2": ({ seSameParam = "[]" }, session) => {
      // Rows are taken over one after the other, so if two concern the same field, the later one
      // wins.
      for (const row of JSON.parse(seSameParam)) takeOver(row, session);
      return null;
    },

    "/misc/ng/badWord": ({ text = "" }) => badWords.filter((word) => text.includes(word)),
  },
  groups: {
    1196: account,
  },
};
