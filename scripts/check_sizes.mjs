// What a phone loads before the first page stands, in KB as it travels. A renamed file can enlarge it unseen, since
// vite.config.ts sorts code into files by patterns of names.
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { gzipSync } from "node:zlib";

/** By the file of the page's own view. */
const limits = { system_notice_page: 50, work_detail_page: 66, job_square_page: 65 };

/** What the files of shared code had when this was last looked at: whatever is larger has grown. */
const usual = { index: 31.6, kit: 6.9, lists: 8.9, views: 4.2, job_records: 4.0 };

const assets = fileURLToPath(new URL("../dist/assets/", import.meta.url));
const files = readdirSync(assets).filter((file) => file.endsWith(".js"));
const entry = /assets\/(index-[^"]+\.js)/.exec(readFileSync(join(assets, "../index.html"), "utf8"))?.[1];
const say = (line) => process.stdout.write(`${line}\n`);
let isTooLarge = false;

for (const [page, limit] of Object.entries(limits)) {
  const chunk = files.find((file) => file.startsWith(`${page}-`));
  if (!entry || !chunk) throw new Error(`The build has no file of its own for ${page}`);
  /** By file. */
  const sizes = new Map();
  load(entry);
  load(chunk);
  const size = [...sizes.values()].reduce((sum, part) => sum + part, 0);
  say(`${page} as the first page: ${size.toFixed(1)} KB of scripts (limit ${limit} KB)`);
  if (size <= limit) continue;
  isTooLarge = true;
  for (const [file, part] of sizes) {
    const name = file.slice(0, -"-12345678.js".length);
    say(`  ${name}: ${part.toFixed(1)} KB${name in usual ? `, usually ${usual[name]}` : ""}`);
  }

  function load(file) {
    if (sizes.has(file)) return;
    const text = readFileSync(join(assets, file));
    sizes.set(file, gzipSync(text).length / 1024);
    for (const [, imported] of String(text).matchAll(/(?:from|import)\s*"\.\/([^"]+\.js)"/g)) load(imported);
  }
}
if (isTooLarge) {
  say("What a first page can do without belongs behind a lazy import, or into another group of vite.config.ts.");
  process.exit(1);
}
