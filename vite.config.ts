import { createHash } from "node:crypto";
import { cpSync, readdirSync } from "node:fs";
import { relative } from "node:path";
import sharp from "sharp";
import { defineConfig, type Plugin } from "vite";
import { standInHost } from "./host/server/plugin.ts";
import { designUnits } from "./scripts/design_units.ts";
import { licences } from "./scripts/licences.ts";
import { sureImports } from "./scripts/sure_imports.ts";

/** Artwork keeps its names in the build, since code and server name it by path. Beside each drawing lies its bitmap. */
function artwork(): Plugin {
  let folder = "dist";
  return {
    name: "artwork",
    apply: "build",
    configResolved: ({ build }) => {
      folder = build.outDir;
    },
    async closeBundle() {
      cpSync("images", `${folder}/images`, { recursive: true });
      const files = readdirSync("images", { recursive: true, encoding: "utf8" });
      const drawings = files.filter((file) => file.endsWith(".svg") && !file.startsWith("iconfont"));
      await Promise.all(drawings.map((drawing) => drawBitmap(drawing, `${folder}/images`)));
    },
  };
}

/** For screens with three pixels to a unit. */
async function drawBitmap(drawing: string, folder: string): Promise<void> {
  await sharp(`images/${drawing}`, { density: 3 * 72 })
    .webp({ quality: 85, smartSubsample: true })
    .toFile(`${folder}/${drawing.replace(".svg", ".webp")}`);
}

/** The engines of the oldest phones; src/platform/older_web_views.ts supplies the functions that these lack. */
const lowestWebViews = ["chrome88", "ios15"];

/** The console of debug mode runs what is typed into it; nothing else evaluates text. */
const checks = { eval: false };

/** Shared parts that a job and the job square have, and those that only some other pages have. */
const firstParts =
  "kit/(tabs/selected|page_swipes|countdown|time_count|show_more|max_line|carousel|auto_refresh)|bridge/(page_plugins|host_location_plugin)";
const furtherParts =
  "kit/(tabs/|btn_animate_|uk_keyboard_|text_|roll_text|uk_dialog|dialog_|drag_to|switch)|bridge/(media_plugins|permission_plugins|account_info)|profile/(wechat|mine_service)";

/**
 * What pages share travels in a few files, by room: on a phone's network each file costs more than some kilobytes.
 * The first group that fits takes a module, with all that it imports.
 */
const sharedCode = [
  { name: "start", tags: ["$initial" as const] },
  {
    name: "kit",
    test: new RegExp(
      `images/|src/(?!${firstParts}|${furtherParts})(http|bridge|jobs/banner_entity|kit/(?!list/(?!item_adapter)|form/(?!save_and_tell)|picker|lottie_))`,
    ),
    minShareCount: 2,
  },
  { name: "views", test: new RegExp(`src/(${firstParts})`), minShareCount: 2 },
  {
    name: "job_records",
    test: /src\/(jobs\/(job_records|label_|component_records|common_job_banner|location_|application_terms|jump_|phrases)|activity\/flash_sale\/)/,
  },
  { name: "lists", test: /src\/kit\/list\// },
  { name: "job_cards", test: /src\/jobs\/(common_|default_|job_|part_job)/ },
  { name: "further_views", test: new RegExp(`src/(${furtherParts})`), minShareCount: 2 },
  { name: "applications", test: /src\/jobs\//, minShareCount: 2 },
  {
    name: "profile",
    test: /src\/profile\/(records|service|cloud_resume\/cloud_resume\.ts|tags\/.*view_model)/,
    minShareCount: 2,
  },
  { name: "forms", test: /src\/(profile|kit\/(form|picker))\//, minShareCount: 2 },
  { name: "activities", test: /src\/activity\//, minShareCount: 2 },
  // The pages after an application share too little with each other.
  {
    name: (module: string) => /src\/pages\/(?!apply)(\w+)/.exec(module)?.[1] ?? null,
    debugName: "pages",
    minShareCount: 2,
  },
];

/** A class's name with a few letters for its file; Vite's own names would make the style sheet a tenth larger. */
function className(name: string, file: string): string {
  const hash = createHash("md5").update(relative(import.meta.dirname, file));
  return `${name}_${hash.digest("base64url").slice(0, 4)}`;
}

export default defineConfig(({ mode }) => {
  if (mode === "host") {
    return {
      publicDir: false,
      plugins: [designUnits()],
      build: {
        target: lowestWebViews,
        outDir: "dist_host",
        assetsDir: "host/assets",
        reportCompressedSize: false,
        rolldownOptions: { checks, input: ["host/index.html", "host/gallery/index.html"] },
      },
    };
  }
  return {
    base: "./",
    appType: "mpa",
    publicDir: false,
    plugins: [sureImports(), designUnits(), artwork(), licences(), standInHost()],
    css: { modules: { generateScopedName: className } },
    build: {
      target: lowestWebViews,
      assetsInlineLimit: 2048,
      // One file, there before the first page: each further one would hold up a page, and have the browser style anew.
      cssCodeSplit: false,
      reportCompressedSize: false,
      // Some parts of libraries want their notice to stay where they are.
      rolldownOptions: { checks, output: { codeSplitting: { groups: sharedCode }, comments: { legal: true } } },
    },
    optimizeDeps: { entries: ["index.html"] },
    server: { host: "127.0.0.1" },
    // CORS would have the browser ask for each script twice.
    preview: { host: "127.0.0.1", cors: false },
  };
});
