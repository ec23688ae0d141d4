import { useEffect } from "preact/hooks";
import { MrvPageRouter } from "../../../bridge/mrv_page_router";
import { type JsonMap, jsonToBool } from "../../../json/json_safety";
import { reportError } from "../../../platform/errors";
import { type PageContext, usePageContext } from "../../../platform/page_context";
import { MyResumeDetailEntity } from "../records";
import { showBaseInformationAlert } from "./resume_base_information_alert_view";

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Tells the host that the alert was opened on request. */
const cloudResumeScene = 3;

/** A transparent page that shows the basic-information alert over whatever the host has below. */
export function BaseInfoDialogPage({ option }: { option: { params: JsonMap } }) {
  const page = usePageContext();
  useEffect(() => {
    askForBaseInformation(page, option.params).catch(reportError);
  }, [page]);
  return null;
}

async function askForBaseInformation(page: PageContext, { sex, ...params }: JsonMap): Promise<void> {
  const resume = MyResumeDetailEntity.fromJson({ ...params, sex: { key: sex } });
  await wait(200);
  const options = { resume, isAuthorize: jsonToBool(params.isAuthorize), cloudResumeScene };
  const result = await showBaseInformationAlert(options, page, { needPop: false });
  await wait(300);
  await page.pop();
  if (result !== "saved") return;
  await wait(100);
  await MrvPageRouter.open("USER_MINE_RESUME_PAGE");
}
