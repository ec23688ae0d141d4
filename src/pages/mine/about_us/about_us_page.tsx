/*
 * Shows the logo, the app's version and the legal notices for the current year. The version is
 * asked for once after the first render and replaces a placeholder when it arrives, while the year
 * is fixed when the page is made.
 */
import { useEffect, useState } from "preact/hooks";
import { AssetImage } from "#kit/asset_image";
import { UKNavigationBar } from "#kit/navigation_bar";
import { PageFrame } from "#kit/page/page_frame";
import { reportError } from "#platform/errors";
import { getAppVersion } from "#platform/package_info";
import css from "./about_us_page.module.css";
import { legalTexts } from "./legal_texts";

/** The app's logo and version, and the operator's legal notices. */
export function AboutUsPage() {
  const [year] = useState(() => new Date().getFullYear());
  const [version, setVersion] = useState("Unknown");
  useEffect(() => {
    // An empty version is shown as "Unknown" too. When the lookup fails, the error is reported and
    // the initial "Unknown" simply stays.
    getAppVersion().then((known) => setVersion(known || "Unknown"), reportError);
  }, []);
  return (
    <PageFrame bar={<UKNavigationBar title="关于Morvi兼职" titleColor="var(--text-primary)" />} background="white">
      <div class={css.body}>
        <AssetImage class={css.logo} name="images/common/ic_logo.png" />
        <p class={css.version}>Morvi兼职 {version}</p>
        <footer class={css.legal}>
          {legalTexts(year).map((text) => (
            <p key={text}>{text}</p>
          ))}
        </footer>
      </div>
    </PageFrame>
  );
}
