// What a phone loads before the first page stands, in KB as it travels. A renamed file can enlarge it unseen, since
// vite.config.ts sorts code into files by patterns of names.
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { gzipSync } from "node:zlib";

/** By the file of the page's own view. */
const limits = { system_notice_page: 50, work_detail_page: 66, job_square_page: 65 };

const assets = fileURLToPath(new URL("../dist/assets/", import.meta.url));
const files = readdirSync(assets).filter((file) => file.endsWith(".js"));
const entry = /assets\/(index-[^"]+\.js)/.exec(readFileSync(join(assets, "../index.html"), "utf8"))?.[1];
let isTooLarge = false;

for (const [page, limit] of Object.entries(limits)) {
  const chunk = files.find((file) => file.startsWith(`${page}-`));
  if (!entry || !chunk) throw new Error(`The build has no file of its own for ${page}`);
  const loaded = new Set();
  load(entry);
  load(chunk);
  const size = [...loaded].reduce((sum, file) => sum + gzipSync(readFileSync(join(assets, file))).length, 0) / 1024;
  process.stdout.write(`${page} as the first page: ${size.toFixed(1)} KB of scripts (limit ${limit} KB)\n`);
  isTooLarge ||= size > limit;

  function load(file) {
    if (loaded.has(file)) return;
    loaded.add(file);
    const text = readFileSync(join(assets, file), "utf8");
    for (const [, imported] of text.matchAll(/(?:from|import)\s*"\.\/([^"]+\.js)"/g)) load(imported);
  }
}
process.exit(isTooLarge ? 1 : 0);
