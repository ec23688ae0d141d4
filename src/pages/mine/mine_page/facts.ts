import { MineTaskModel } from "#activity/asset_records";
import { AccountInfo } from "#bridge/account_info";
import { HostMineInfoPlugin } from "#bridge/page_plugins";
import { YYSwitchPlugin } from "#bridge/settings_plugins";
import { fetchModule, ModuleParam } from "#http/module_api";
import { listData } from "#http/readers";
import { BannerEntity } from "#jobs/banner_entity";
import { Known } from "#kit/known";
import { KnownModule } from "#kit/known_module";
import { ofUser } from "#kit/login";
import { isAndroid } from "#platform/device";
import { MineService } from "#profile/mine_service";

const accountModule = new ModuleParam(1196, AccountInfo);
const bannerModule = new ModuleParam(1074, listData(BannerEntity));
const ofPhone = { isOfUser: false, isLasting: true };

type KnownAccount = Known<AccountInfo | null | undefined>;

/** An answer without an account changes nothing. */
export const account: KnownAccount = new Known(
  ofUser(async () => (await fetchModule(accountModule)) ?? account.value ?? null),
);

/** The account once more, with its applications counted and its earnings added up. */
export const earnings: KnownAccount = new Known(
  ofUser(async () => (await MineService.userRefreshInfo()) ?? earnings.value ?? null),
);

/** The videos of the day. */
export const videoTask = new KnownModule(new ModuleParam(1141, MineTaskModel));

export const banners = new Known(async () => (await fetchModule(bannerModule)) ?? [], { isOfUser: false });

/** Which ways to earn the operator shows. */
export const switches = new Known(async () => {
  const hasAssets = await YYSwitchPlugin.getBoolSwitch("11");
  return {
    hasAssets,
    hasVideoTask: hasAssets && (await YYSwitchPlugin.getBoolSwitch("87")),
    hasCashTask: hasAssets && isAndroid() && (await YYSwitchPlugin.getBoolSwitch("66")),
  };
}, ofPhone);

/** Whether an Android host offers to change to the recruiter side. */
export const recruiterSide = new Known(HostMineInfoPlugin.switchToBusiness, ofPhone);
