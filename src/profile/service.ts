import { change, post } from "#http/endpoint";
import { boolData, listData, textData } from "#http/readers";
import { RequestError } from "#http/request_error";
import { DiffInfoEntity, MyResumeDetailEntity, UserCertificatesBean } from "./records";

const queryResume = post("/accountCenter/userResume/detail", MyResumeDetailEntity);
/** A list that holds anything but words tells nothing: the text hasn't passed. */
const readWords = (data: unknown) => listData((word) => word)(data).map(textData);
const findBadWords = post("/misc/ng/badWord", readWords);
const deleteAlbumPictures = change("/accountCenter/userImage/delete/album");

/** Everything that the server keeps of a resume. Lists travel as JSON texts. */
export const ResumeService = {
  async getResumeDetail(): Promise<MyResumeDetailEntity> {
    const resume = await queryResume();
    if (!resume) throw RequestError.lost();
    return resume;
  },

  /** Saves any of the resume's own fields: name, sex, birthday, avatar, contacts, live-stream experience. */
  saveBaseUserInfo: change("/accountCenter/userResume/update/user/resume/base/data/v1"),

  saveEducationInfo: change("/accountCenter/userEducation/add/educationInfo"),
  updateEducationInfo: change("/accountCenter/userEducation/update/educationInfo", boolData),

  savePartJobPractice: change("/accountCenter/userSchoolPractice/add/v2"),
  updatePartJobPractice: change("/accountCenter/userSchoolPractice/update"),
  deletePartJobPractice: change("/accountCenter/userSchoolPractice/delete"),

  addSkillCertificate: change("/accountCenter/userCertificate/add", UserCertificatesBean),
  deleteSkillCertificate: change("/accountCenter/userCertificate/delete"),
  searchSkillCertificate: post("/accountCenter/userCertificate/query", listData(UserCertificatesBean)),

  deletePicture: (userImageIds: string) => deleteAlbumPictures({ userImageIds }),

  /** How the resume differs from the cloud resume that was fetched last. */
  getDiffResumeData: post("/accountCenter/userResume/sesame/different", DiffInfoEntity),
  saveDiffResumeData: change("/accountCenter/userResume/sesame/save/v2"),
  /** Fetches the cloud resume after the user has authorised it. */
  getCloudResume: post("/accountCenter/account/authorize/sesame/query/v1", DiffInfoEntity),
  /** Whether the user has authorised the cloud resume. */
  checkAuthorizeStatus: post("/openCenter/alipay/zhimaCreditQuery", boolData),

  /** The sensitive words in a text; see `saveChecked` and `askForText` for asking and telling the user. */
  checkBadWork: (text: string) => findBadWords({ text }),
};
