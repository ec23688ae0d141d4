/** What the resume keeps in one list of certificates, told apart by its type, and what each adds to the chance to be taken. */
export const certificateKinds = [
  { type: 0, title: "专业技能", rate: 7, word: "技能", hint: "输入专业技能 如：PS" },
  { type: 1, title: "技能证书", rate: 8, word: "证书", hint: "输入证书名称 如：英语四级证书" },
] as const;

export type CertificateKind = (typeof certificateKinds)[number];
