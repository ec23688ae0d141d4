import { useEffect } from "preact/hooks";
import { MrvPageRouter } from "#bridge/mrv_page_router";
import { KeyValue } from "#json/key_value";
import { bool, int, record, text } from "#json/record";
import { usePageArguments } from "#kit/page/page_arguments";
import { anywhere, type PageContext, usePageContext } from "#platform/page_context";
import { wait } from "#platform/time";
import { cloudResumeScenes } from "#profile/cloud_resume/scenes";
import { MyResumeDetailEntity } from "#profile/records";
import { showBaseInformationAlert } from "./resume_base_information_alert_view";

/** What the opener knows of the resume. */
class BaseInfoArguments extends record({
  sex: text,
  name: text,
  birthday: text,
  professionName: text,
  isAuthorize: bool,
  authResume: bool,
  authResidueTime: int,
  authResiduePrompt: text,
  anonymSwitch: bool,
  isAnonym: int,
}) {}

/** A transparent page that shows the basic-information alert over whatever the host has below. */
export function BaseInfoDialogPage() {
  const page = usePageContext();
  const known = usePageArguments(BaseInfoArguments);
  useEffect(() => {
    void askForBaseInformation(page, known);
  }, [page]);
  return null;
}

async function askForBaseInformation(page: PageContext, known: BaseInfoArguments): Promise<void> {
  const { sex, isAuthorize, ...values } = known;
  const resume = new MyResumeDetailEntity({ ...values, sex: new KeyValue({ key: sex }) });
  await wait(200);
  const options = { resume, isAuthorize, cloudResumeScene: cloudResumeScenes.promptOnRequest };
  const outcome = await showBaseInformationAlert(page, options, { needPop: false });
  await wait(300);
  await page.pop();
  if (outcome !== "saved") return;
  await wait(100);
  await MrvPageRouter.open(anywhere, "USER_MINE_RESUME_PAGE");
}
