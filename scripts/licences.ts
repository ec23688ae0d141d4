import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "vite";

/** Notices that a package doesn't bring along, by its name. */
const ownNotices = "scripts/licences";

/** Puts the notices of all libraries in the build beside it, as `licences.txt`. */
export function licences(): Plugin {
  return {
    name: "licences",
    apply: "build",
    generateBundle(_options, bundle) {
      const modules = Object.values(bundle).flatMap((file) => (file.type === "chunk" ? file.moduleIds : []));
      const folders = modules.flatMap((id) => /^.*\/node_modules\/(?:@[^/]+\/)?[^/]+/.exec(id) ?? []);
      const notices = [...new Set(folders)].sort().map(noticeOf);
      this.emitFile({ type: "asset", fileName: "licences.txt", source: notices.join("\n\n") });
    },
  };
}

/** A package without a notice stops the build: its licence wants one. */
export function noticeOf(folder: string): string {
  const { name, version } = JSON.parse(readFileSync(join(folder, "package.json"), "utf8"));
  const brought = readdirSync(folder).filter((file) => /^(licen[cs]e|copying|notice)/i.test(file));
  const files = [...brought.map((file) => join(folder, file)), join(ownNotices, `${name}.txt`)].filter(existsSync);
  if (files.length === 0) throw new Error(`${name} brings no licence: write its notice into ${ownNotices}/`);
  return [`==== ${name} ${version}`, ...files.map((file) => readFileSync(file, "utf8").trim())].join("\n\n");
}
