/*
 * Start data for the sample resume: the skills and certificates to choose from, a half-filled
 * resume and the fields in which the cloud resume differs. The resume comes from a function, so
 * each call gives new objects that can be edited freely, while the other two are single lists
 * shared by whoever imports them. Education in a difference is JSON text, as it stands for several
 * fields at once.
 */
import { sampleUser } from "../../sample_user";

/**
 * A choice as it is stored: the key is for code, the value is the text to show.
 */
interface KeyValue {
  key: string;
  value: string;
}

interface Certificate {
  userCertificateId: number;
  name: string;
  /**
   * 0 for a skill and 1 for a certificate; the two earn separate points in the resume's
   * percentage.
   */
  type: number;
}

/**
 * The place in a list becomes part of the id: skills count from 100 and certificates from 200, so
 * "Excel" is 102 and "健康证" is 205. Add new names at the end to keep the ids of the others, and
 * keep each list to at most 100 names so that the ranges stay apart.
 */
const skills = ["PS", "PR 视频剪辑", "Excel", "PPT 制作", "Python", "C语言", "平面设计", "摄影", "钢琴", "英语口语"];
const certificates = [
  "英语四级证书",
  "英语六级证书",
  "普通话二级甲等证书",
  "教师资格证",
  "计算机二级证书",
  "健康证",
  "驾驶证",
  "初级会计证书",
];

/** What the user can find and add; type 0 is a skill, 1 a certificate. */
export const certificateCatalogue: Certificate[] = [skills, certificates].flatMap((names, type) =>
  names.map((name, index) => ({ userCertificateId: 100 * (type + 1) + index, name, type })),
);

/** A resume in which birthday, identity and contacts are still missing. */
export const makeResume = () => ({
  userId: sampleUser.userId,
  name: sampleUser.name,
  sex: { key: "FEMALE", value: "女" } as KeyValue | null,
  birthday: "",
  profession: null as number | null,
  professionName: "",
  headImg: "",
  mobile: sampleUser.mobile,
  email: "",
  qqContact: "",
  wechatContact: "",
  authResume: false,
  authResidueTime: 1,
  authResiduePrompt: "姓名、性别和生日关系到劳务合同，本年度还可修改 1 次，修改需通过实名认证",
  anonymSwitch: true,
  isAnonym: 0,
  hasAnchorExperience: 0,
  preferenceCityId: sampleUser.town.id,
  userImages: [7, 12].map((number) => ({
    userImageId: 9900 + number,
    imageMin: `/pictures/people/${number}.webp`,
    imageMax: `/pictures/people/${number}.webp`,
  })),
  userEducation: {
    userEducationId: 6001,
    schoolId: 330106,
    schoolType: { key: "COLLEGE", value: "大学" },
    educationType: { key: "UNDERGRADUATE", value: "本科" },
    schoolName: "浙江工商大学",
    startYear: "2023",
    startMonth: "9",
    endYear: "-1",
    endMonth: "-1",
  } as Record<string, unknown> | null,
  partJobPractices: [
    {
      userSchoolPracticeId: 6101,
      enterpriseName: "湖畔书店",
      positionName: "店员",
      practiceType: "PART_JOB",
      practiceDesc: "周末负责收银、理货和读者接待，协助举办过三场读书会。",
      startTime: "2024.03",
      endTime: "2024.12",
    },
  ],
  userCertificates: [
    { userCertificateId: 6201, name: "PPT 制作", type: 0 },
    { userCertificateId: 6202, name: "英语四级证书", type: 1 },
  ] as Certificate[],
});

/**
 * Taken from the function, so a field added there is known here too. The casts in it matter:
 * without them sex, profession and userEducation would have the narrow type of their first value
 * and couldn't be both null and filled.
 */
export type SampleResume = ReturnType<typeof makeResume>;

/** Fields in which the cloud resume says something else. */
export const cloudDifferences = [
  {
    resumeColumn: "professionName",
    resumeColumnDes: "身份",
    resumeType: 1,
    currentValue: "",
    thirdValue: "学生党",
  },
  {
    resumeColumn: "education",
    resumeColumnDes: "教育经历",
    resumeType: 3,
    currentValue: JSON.stringify({ schoolName: "浙江工商大学" }),
    thirdValue: JSON.stringify({ schoolName: "浙江工商大学（下沙校区）" }),
  },
];
