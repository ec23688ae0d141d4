import { mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, test } from "vitest";
import { noticeOf } from "./licences";

test("no library gets into the build without its notice", () => {
  const folder = mkdtempSync(join(tmpdir(), "package-"));
  writeFileSync(join(folder, "package.json"), JSON.stringify({ name: "new-library", version: "1.0.0" }));
  expect(() => noticeOf(folder)).toThrow("new-library brings no licence");
  writeFileSync(join(folder, "LICENCE.md"), "Copyright Somebody");
  expect(noticeOf(folder)).toContain("Copyright Somebody");
  expect(noticeOf("node_modules/eruda")).toContain("Copyright"); // one of those that bring none
});
