import { useEffect, useState } from "preact/hooks";
import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { assetUrl } from "#kit/asset_image";
import { reportError } from "#platform/errors";
import { aMoment, atMost } from "#platform/time";
import css from "./recommend_titles.module.css";

/** Stands above the further jobs. */
export function ApplyResultRecommendTitle1({ text }: { text: string }) {
  return <h2 class={css.plain}>{text}</h2>;
}

const ground = { backgroundImage: `url("${assetUrl("images/apply/apply_recommend_title_bg.png")}")` };
const longestPlace = 10;

/** The same for jobs near the place that the user has chosen. */
export function ApplyResultRecommendTitle2() {
  const [title, setTitle] = useState("\u00a0");
  useEffect(() => {
    atMost(aMoment, HostLocationPlugin.getUserPreferenceLocation())
      .catch(reportError)
      .then((name) => setTitle(name ? `${shortened(name)}附近的岗位` : "附近的热招岗位"));
  }, []);
  return (
    <h2 class={css.nearby} style={ground}>
      {title}
    </h2>
  );
}

function shortened(name: string): string {
  const characters = Array.from(name);
  return characters.length <= longestPlace ? name : `${characters.slice(0, longestPlace).join("")}...`;
}
