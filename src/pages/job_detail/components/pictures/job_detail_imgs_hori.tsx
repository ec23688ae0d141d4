/*
 * Reads a list of icon records, keeps their addresses and shows the pictures in a strip.
 */
import { listOf } from "#json/record";
import { UKCachedNetworkImage } from "#kit/cached_image";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import { iconContent } from "../icon_content_entity";
import css from "./job_detail_imgs_hori.module.css";

interface Pictures {
  urls: string[];
  /** Whether the next picture peeks in. */
  hasSeveral: boolean;
}

function WorkDetailImageComponentsView({ entity: { urls, hasSeveral } }: ComponentAnalyzeEntity<Pictures>) {
  return (
    <div class={css.strip}>
      {urls.map((url, index) => (
        <UKCachedNetworkImage key={index} url={url} class={hasSeveral ? css.picture : css.single} />
      ))}
    </div>
  );
}

export const jobDetailImgsHori: ComponentKind<Pictures> = {
  read({ imageList }) {
    // Of each record only `icon` is used here; a list that can't be read counts as empty.
    const all = (listOf(iconContent)(imageList) ?? []).map(({ icon }) => icon);
    const urls = all.filter(Boolean);
    // `hasSeveral` counts the records before blank addresses are dropped, so it can't be replaced
    // by `urls.length > 1` without changing the layout for lists with blanks. Without any address
    // the result is null.
    return urls.length > 0 ? { urls, hasSeveral: all.length > 1 } : null;
  },
  view: WorkDetailImageComponentsView,
  frame: () => ({ isWide: true }),
};
