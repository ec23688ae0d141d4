import { useEffect } from "preact/hooks";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { type JsonMap, jsonToBool } from "#json/json_safety";
import { reportError } from "#platform/errors";
import { type PageContext, usePageContext } from "#platform/page_context";
import { cloudResumeScenes } from "#profile/cloud_resume/cloud_resume";
import { MyResumeDetailEntity } from "#profile/records";
import { showBaseInformationAlert } from "./resume_base_information_alert_view";

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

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
  const isAuthorize = jsonToBool(params.isAuthorize);
  const options = { resume, isAuthorize, cloudResumeScene: cloudResumeScenes.promptOnRequest };
  const result = await showBaseInformationAlert(options, page, { needPop: false });
  await wait(300);
  await page.pop();
  if (result !== "saved") return;
  await wait(100);
  await MrvPageRouter.open("USER_MINE_RESUME_PAGE");
}
