// Imports go one way: a room uses only those before it in this list (and itself), no page folder uses another one,
// and the module never uses the stand-in host. Rooms are named from the root of src/ ("#kit/button"), neighbours in
// a room by their relative path.
import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative } from "node:path";
import { fileURLToPath } from "node:url";

const rooms = ["platform", "json", "bridge", "http", "tracking", "kit", "jobs", "profile", "activity", "pages", "app"];
const useNothing = ["platform", "json"];

const src = fileURLToPath(new URL("../src/", import.meta.url));
const faults = [];

for (const file of readdirSync(src, { recursive: true })) {
  if (!/\.tsx?$/.test(file) || /\.test\.tsx?$/.test(file)) continue;
  const text = readFileSync(join(src, file), "utf8");
  for (const [, dynamic, path] of text.matchAll(/(?:from|(import)\(?)\s*"([.#][^"]+)"/g)) {
    const fault = faultOf(file, path, Boolean(dynamic));
    if (fault) faults.push(`src/${file} uses ${path}: ${fault}`);
  }
}

function faultOf(file, path, isDynamic) {
  if (path.startsWith("#images/")) return null;
  const isNamed = path.startsWith("#");
  const target = isNamed ? path.slice(1) : relative(src, join(src, dirname(file), path));
  const [from, fromFolder] = file.split("/");
  const [to, toFolder] = target.split("/");
  if (!rooms.includes(from)) return null; // main.ts
  if (!rooms.includes(to)) return "the module uses only src/ and #images";
  if (from === to && (from !== "pages" || fromFolder === toFolder)) return null;
  if (from === to) return "page folders don't know each other; what both need belongs below them";
  if (!isNamed) return `name the room: "#${target}"`;
  if (useNothing.includes(from)) return `${from}/ uses nothing of ours`;
  if (from === "app" && to === "pages")
    return isDynamic ? null : "app/ reaches pages by lazy imports of the route table";
  return rooms.indexOf(to) < rooms.indexOf(from) ? null : `${to}/ comes after ${from}/`;
}

if (faults.length > 0) {
  console.error(faults.join("\n"));
  process.exit(1);
}
