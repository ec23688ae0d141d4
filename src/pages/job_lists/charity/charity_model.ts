import { post } from "#http/endpoint";
import { UKPageViewProvider } from "#kit/page/page_view_provider";
import { TabController } from "#kit/tabs/tab_controller";
import { CharityResp } from "./records";

export const CharityService = {
  getCharity: post("/resourceCenter/userApp/resource/business/native/travel", CharityResp),
};

/** Loads the public-welfare resources; banners alone make no page. */
export class CharityModel extends UKPageViewProvider<CharityResp> {
  readonly tabs = new TabController();

  protected override async onRequest(): Promise<CharityResp | null> {
    const answer = await CharityService.getCharity();
    return answer?.resources?.length ? answer : null;
  }
}
