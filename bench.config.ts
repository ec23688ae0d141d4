import { defineConfig } from "@playwright/test";
import tests from "./playwright.config.ts";

/** Measures how the built module does in Chromium. Figures are for reading: a bad one fails nothing. */
export default defineConfig(tests, {
  testDir: "bench",
  testMatch: "*.bench.ts",
  fullyParallel: false,
  workers: 1,
  timeout: 180_000,
  reporter: "./bench/line_reporter.ts",
});
