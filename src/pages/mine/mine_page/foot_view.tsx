import { AssetImage } from "#kit/asset_image";
import { TrackerContainer } from "#tracking/tracker_container";
import css from "./foot_view.module.css";

const reminders = [
  { icon: "images/mine/mine_bottom_cask.png", title: "资金防范", subtitle: "交易规范不被骗" },
  { icon: "images/mine/mine_bottom_safe.png", title: "安全防范", subtitle: "参加面试需谨慎" },
  { icon: "images/mine/mine_bottom_privacy.png", title: "隐私防范", subtitle: "个人信息不外传" },
];

/** How students stay safe. */
export function MineFootView() {
  return (
    <TrackerContainer event={{ positionId: "814216050000" }} class={css.foot}>
      {reminders.map(({ icon, title, subtitle }) => (
        <div key={title}>
          <AssetImage name={icon} />
          <b>{title}</b>
          <small>{subtitle}</small>
        </div>
      ))}
    </TrackerContainer>
  );
}
