/*
 * Lays out network pictures, small marks, module pictures and icons as groups of samples on one
 * page. One good address is used wherever a picture should load, while null and paths under
 * "/no/such" stand for the missing and the broken cases. The icons need no list of their own: they
 * come from the SVG files in the icon folder, and a file added there appears with its caption.
 */
import { AssetImage } from "#kit/asset_image";
import { UKCachedNetworkImage } from "#kit/cached_image";
import { CustomIcon } from "#kit/icon";
import { SmallPicture } from "#kit/small_picture";
import { DemoPage, Samples } from "./demo_page";
import css from "./pictures_demo.module.css";

const poster = "/api/gallery/pictures/posters/1.webp";
/**
 * With `eager` the files are part of the bundle, so this is a ready map from path to SVG source
 * and nothing has to be awaited while rendering. The `?raw` query makes each value the text of the
 * file instead of its address.
 */
const glyphs = import.meta.glob<string>("../../images/iconfont/*.svg", {
  query: "?raw",
  import: "default",
  eager: true,
});

/** Pictures in all their states, and every icon with its name. */
export function PicturesDemo() {
  // An icon's caption is cut from its path: everything up to the last slash goes, then the ending,
  // so "../../images/iconfont/arrow_left.svg" would read "arrow left".
  return (
    <DemoPage title="Pictures and icons">
      <Samples title="From the network: cover, contain, fill">
        <div class={css.pictures}>
          {(["cover", "contain", "fill"] as const).map((fit) => (
            <UKCachedNetworkImage key={fit} url={poster} fit={fit} class={css.picture} />
          ))}
        </div>
      </Samples>
      <Samples title="No address, a broken one, with a placeholder of its own, with none">
        <div class={css.pictures}>
          <UKCachedNetworkImage url={null} class={css.picture} />
          <UKCachedNetworkImage url="/no/such/picture.png" class={css.picture} />
          <UKCachedNetworkImage
            url={null}
            useDefaultPlaceholder={false}
            placeholderImage="images/partJob/job_virtual_icon.png"
            class={css.picture}
          />
          <UKCachedNetworkImage url={null} useDefaultPlaceholder={false} class={css.picture} />
        </div>
      </Samples>
      <Samples title="Marks beside words: one that is there, a lost and a missing one">
        {[poster, "/no/such/mark.png", null].map((url) => (
          <p key={url}>
            <SmallPicture url={url} width="16px" height="16px" /> 可做周末
          </p>
        ))}
      </Samples>
      <Samples title="Of the module itself, and a lost one that says something">
        <div class={css.pictures}>
          <AssetImage name="images/UIKit/empty_no_data.png" class={css.picture} />
          <AssetImage name="no/such/picture.png" alt="立即报名" class={css.picture} />
        </div>
      </Samples>
      <Samples title="Icons">
        <div class={css.icons}>
          {Object.entries(glyphs).map(([file, glyph]) => (
            <figure key={file}>
              <CustomIcon glyph={glyph} size="24px" />
              <figcaption>{file.replace(/.*\/|\.svg$/g, "").replace("_", " ")}</figcaption>
            </figure>
          ))}
        </div>
      </Samples>
    </DemoPage>
  );
}
