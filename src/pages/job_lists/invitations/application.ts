import { pictureServer } from "#bridge/operator_addresses";
import type { JsonMap } from "#json/json_safety";
import type { CardJobEntity } from "./records";

const merchantTitles = { confirmDialogTitle: "商家需要你确认信息", editDialogTitle: "商家需要更了解你" };
const teacherTitles = {
  confirmDialogTitle: "老师需要你确认信息",
  editDialogTitle: "老师需要更了解你",
  companyLogoMarkUrl: `${pictureServer}/job_ic_class_yellow.png`,
};
const teacherTemplates = [11, 13, 16];

/** What the host needs to apply for the job of a card. */
export function applicationFor(card: CardJobEntity): JsonMap {
  const { partJobId, jobLineType, distance, company, publishTown, latitude, longitude, buttonStatus } = card;
  const titles = teacherTemplates.includes(card.template?.templateId ?? 0) ? teacherTitles : merchantTitles;
  return {
    partJobId,
    jobLineType,
    distance,
    company,
    publishTown,
    latitude,
    longitude,
    buttonStatus,
    detailConfirm: { secondConfirmList: card.secondConfirmList, ...titles },
  };
}
