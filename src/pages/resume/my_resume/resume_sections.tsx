import { MrvPageRouter } from "#bridge/mrv_page_router";
import arrowGlyph from "#images/iconfont/58891_arrow_right.svg?raw";
import addGlyph from "#images/iconfont/58906_add.svg?raw";
import { AssetImage } from "#kit/asset_image";
import { CustomIcon } from "#kit/icon";
import { px } from "#kit/screen_util";
import { usePageContext } from "#platform/page_context";
import type { MyResumeDetailEntity, UserSchoolPracticesBean } from "#profile/records";
import { certificateKinds } from "../certificates/certificate_kinds";
import { ResumeSection } from "./resume_section";
import css from "./resume_section.module.css";
import { resumeSheets } from "./resume_sheets";
import { assemblePartJobExrString, assemblePreferenceString } from "./resume_texts";

interface Props {
  resume: MyResumeDetailEntity;
}

export function ResumeSections({ resume }: Props) {
  return (
    <div class={css.card}>
      <JobSearchPreference resume={resume} />
      <PartJobExperience resume={resume} />
      <EducationalExperience resume={resume} />
      <SkillCertificate resume={resume} />
      <ContactInfo resume={resume} />
    </div>
  );
}

function JobSearchPreference({ resume }: Props) {
  const page = usePageContext();
  const { preferenceCityId, userPreferences } = resume;
  const open = () => void MrvPageRouter.open(page, "SELECT_JOB_INTENTION", { preferenceCityId });
  return (
    <ResumeSection
      resume={resume}
      title="你想做什么工作？"
      rate={userPreferences?.length ? 0 : 20}
      isImportant
      onTap={open}
    >
      <p class={css.line}>{assemblePreferenceString(resume) || "根据你的选择，职位推荐更匹配"}</p>
    </ResumeSection>
  );
}

function PartJobExperience({ resume }: Props) {
  const page = usePageContext();
  const practices = resume.partJobPractices ?? [];
  const open = (tapped?: UserSchoolPracticesBean) => void resumeSheets.partJobExperience.open(page, tapped);
  return (
    <ResumeSection
      resume={resume}
      title="兼职经历"
      rate={practices.length ? 0 : 5}
      isImportant
      glyph={practices.length ? addGlyph : undefined}
      onTap={() => open()}
    >
      {practices.length === 0 && <p class={css.line}>描述你的工作经验</p>}
      {practices.map((practice, index) => (
        <PartJobItem key={practice.userSchoolPracticeId ?? index} practice={practice} onTap={() => open(practice)} />
      ))}
    </ResumeSection>
  );
}

function PartJobItem({ practice, onTap }: { practice: UserSchoolPracticesBean; onTap: () => void }) {
  const summary = assemblePartJobExrString(practice);
  const edit = (event: Event) => {
    event.stopPropagation(); // a tap on the section adds an entry
    onTap();
  };
  return (
    <button type="button" class={css.practice} onClick={edit}>
      <span class={css.practiceTexts}>
        {summary && <span class={css.practiceSummary}>{summary}</span>}
        {practice.practiceDesc && <span class={css.practiceDesc}>{practice.practiceDesc}</span>}
      </span>
      <CustomIcon class={css.glyph} glyph={arrowGlyph} size={px(14)} />
    </button>
  );
}

function EducationalExperience({ resume }: Props) {
  const page = usePageContext();
  const { userEducation } = resume;
  const summary = [userEducation?.schoolName, userEducation?.educationType?.value].filter(Boolean).join("·");
  const open = () => void resumeSheets.education.open(page);
  return (
    <ResumeSection resume={resume} title="教育经历" rate={userEducation ? 0 : 5} onTap={open}>
      {summary && <p class={css.line}>{summary}</p>}
    </ResumeSection>
  );
}

function SkillCertificate({ resume }: Props) {
  const page = usePageContext();
  const { userCertificates } = resume;
  const groups = certificateKinds.map((group) => ({
    ...group,
    certificates: userCertificates?.filter(({ type }) => type === group.type) ?? [],
  }));
  const missing = groups.filter(({ certificates }) => certificates.length === 0);
  const open = () => void resumeSheets.skillCertificates.open(page);
  return (
    <ResumeSection
      resume={resume}
      title="技能证书"
      rate={missing.reduce((sum, { rate }) => sum + rate, 0)}
      onTap={open}
    >
      {groups
        .filter((group) => !missing.includes(group))
        .map(({ title, certificates }) => (
          <div key={title}>
            <h3 class={css.subtitle}>{title}</h3>
            <ul class={css.wrap}>
              {certificates.map(({ userCertificateId, name }, index) => (
                <li key={userCertificateId ?? index} class={css.tag}>
                  {name}
                </li>
              ))}
            </ul>
          </div>
        ))}
    </ResumeSection>
  );
}

function ContactInfo({ resume }: Props) {
  const page = usePageContext();
  const { email, qqContact: qq, wechatContact: wechat } = resume;
  const contacts = Object.entries({ email, qq, wechat }).filter(([, value]) => value);
  const open = () => void resumeSheets.contacts.open(page);
  return (
    <ResumeSection resume={resume} title="联系方式" rate={contacts.length ? 0 : 5} onTap={open}>
      {contacts.length > 0 && (
        <ul class={css.wrap}>
          {contacts.map(([kind, value]) => (
            <li key={kind} class={css.contact}>
              <AssetImage name={`images/mine/resume_${kind}_icon.png`} />
              {value}
            </li>
          ))}
        </ul>
      )}
    </ResumeSection>
  );
}
