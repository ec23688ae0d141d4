// Imports go one way: a room uses only those before it in this list (and itself), a page folder uses
// another one only through that folder's index.ts, and the module never uses the stand-in host.
import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative } from "node:path";
import { fileURLToPath } from "node:url";

const rooms = ["platform", "json", "bridge", "http", "tracking", "kit", "jobs", "pages", "app"];
const useNothing = ["platform", "json"];

const src = fileURLToPath(new URL("../src/", import.meta.url));
const faults = [];

for (const file of readdirSync(src, { recursive: true })) {
  if (!/\.tsx?$/.test(file) || /\.test\.tsx?$/.test(file)) continue;
  const text = readFileSync(join(src, file), "utf8");
  for (const [, dynamic, path] of text.matchAll(/(?:from|(import)\(?)\s*"(\.[^"]+)"/g)) {
    const target = relative(src, join(src, dirname(file), path));
    const fault = faultOf(file, target, Boolean(dynamic));
    if (fault) faults.push(`src/${file} uses ${path}: ${fault}`);
  }
}

function faultOf(file, target, isDynamic) {
  if (target.startsWith("..")) return target.startsWith("../images/") ? null : "the module uses only src/ and images/";
  const [from, fromFolder] = file.split("/");
  const [to, toFolder, ...rest] = target.split("/");
  if (!rooms.includes(from)) return null; // main.ts
  if (from === to) {
    if (from !== "pages" || fromFolder === toFolder) return null;
    return rest.length === 0 || rest.join("/") === "index" ? null : `pages/${toFolder} is entered by its index.ts`;
  }
  if (useNothing.includes(from)) return `${from}/ uses nothing of ours`;
  if (from === "app" && to === "pages")
    return isDynamic ? null : "app/ reaches pages by lazy imports of the route table";
  return rooms.indexOf(to) < rooms.indexOf(from) ? null : `${to}/ comes after ${from}/`;
}

if (faults.length > 0) {
  console.error(faults.join("\n"));
  process.exit(1);
}
