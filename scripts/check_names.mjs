// What the compiler can't see: pictures that the code names must lie in images/, and be named by something; classes
// that a view or a style sheet takes from another must stand there; views that pages share must be shown in the
// gallery; what a host opens and hears must stand in its document, and the stand-in host must list each page.
import { readdirSync, readFileSync } from "node:fs";
import { basename, dirname, join, relative } from "node:path";
import { fileURLToPath } from "node:url";

const root = fileURLToPath(new URL("../", import.meta.url));
const read = (file) => readFileSync(join(root, file), "utf8");
const filesIn = (folder) =>
  readdirSync(join(root, folder), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => relative(root, join(parentPath, name)));

const faults = [];
const pictures = filesIn("images");
const unusedPictures = new Set(pictures);
const sources = filesIn("src").filter((file) => /\.(tsx?|css)$/.test(file) && !/\.test\.tsx?$/.test(file));

for (const file of sources) {
  const text = read(file);
  checkPictures(file, text);
  checkClasses(file, text);
}
checkGallery();
checkHosts();
for (const picture of unusedPictures) faults.push(`${picture} is used by nothing`);

/** Names may be put together: each of their parts is a text, a choice between texts, or anything. */
function checkPictures(file, text) {
  for (const [quoted] of text.matchAll(
    /(["`])#?images\/(?:\$\{[^}]*\}|[^"`$])*\1|url\("?(?:\.\.\/)*images\/[^)]+\)/g,
  )) {
    const name = quoted
      .replace(/^(["`]#?|url\("?(\.\.\/)*)|"?[`)]$|"$|\?(raw|inline)/g, "")
      .replace(/\.(png|jpe?g|gif|webp)$/, ".svg");
    const pattern = name
      .split(/(\$\{[^}]*\})/)
      .map((part) => (part.startsWith("${") ? choicesOf(part) : part.replace(/[.+]/g, "\\$&")))
      .join("");
    const named = pictures.filter((picture) => new RegExp(`^${pattern}$`).test(picture));
    if (named.length === 0) faults.push(`${file} names ${name}, which isn't there`);
    for (const picture of named) unusedPictures.delete(picture);
  }
}

function choicesOf(expression) {
  const [, first, second] = /\? "([^"]*)" : "([^"]*)"\}$/.exec(expression) ?? [];
  return first === undefined ? ".+" : `(${first}|${second})`;
}

function checkClasses(file, text) {
  for (const [, name, path] of text.matchAll(/import (\w+) from "([^"]+\.module\.css)"/g)) {
    for (const [, used] of text.matchAll(new RegExp(`\\b${name}\\.(\\w+)`, "g"))) findClass(file, used, path);
  }
  for (const [, names, path] of text.matchAll(/^ +composes: ([\w ]+?)(?: from "(.+)")?;/gm)) {
    for (const used of names.split(" ")) findClass(file, used, path);
  }
}

function findClass(file, name, path = `./${basename(file)}`) {
  const sheet = path.startsWith("#") ? `src/${path.slice(1)}` : join(dirname(file), path);
  if (new RegExp(`\\.${name}(?![\\w-])`).test(read(sheet))) return;
  faults.push(`${file} uses the class ${name}, which ${sheet} doesn't have`);
}

function checkGallery() {
  const textOf = (files) => files.map(read).join("\n");
  const pages = textOf(sources.filter((file) => file.startsWith("src/pages/")));
  const gallery = textOf(filesIn("host/gallery"));
  for (const file of sources.filter((name) => /^src\/(kit|jobs|profile|activity)\/.*\.tsx$/.test(name))) {
    for (const [, view] of read(file).matchAll(/^export function ([A-Z]\w*)/gm)) {
      const tag = new RegExp(`<${view}\\b`);
      if (tag.test(pages) && !tag.test(gallery)) faults.push(`${file}: host/gallery doesn't show ${view}`);
    }
  }
}

function checkHosts() {
  const namesIn = (file, pattern) => [...read(file).matchAll(pattern)].map(([, name]) => name);
  const pages = namesIn("src/app/route_table.ts", /^ {2}"?([\w/]+)"?: page\(/gm);
  const jumps = namesIn("src/bridge/jumps.ts", /^ {2}([A-Z_]+): /gm);
  const events = namesIn("src/bridge/events.ts", /^ {2}(\w+): /gm);
  const hostDocument = read("docs/host_port.md");
  for (const name of [...pages, ...jumps, ...events]) {
    if (!hostDocument.includes(`\`${name}\``)) faults.push(`docs/host_port.md doesn't have ${name}`);
  }
  const samples = read("host/pages.ts");
  for (const page of pages) {
    if (!new RegExp(`^ {4}"?${page}"?: `, "m").test(samples)) faults.push(`host/pages.ts doesn't list ${page}`);
  }
}

if (faults.length > 0) {
  console.error(faults.join("\n"));
  process.exit(1);
}
