import { defineConfig } from "@playwright/test";
import tests from "./playwright.config.ts";

const args = tests.use?.launchOptions?.args ?? [];

/** Measures how the built module does in Chromium. Figures are for reading: a bad one fails nothing. */
export default defineConfig(tests, {
  // A phone's text is drawn for any ground. A desktop's isn't: there the page, not the screen, moves some scrollers.
  use: { launchOptions: { ...tests.use?.launchOptions, args: [...args, "--disable-lcd-text"] } },
  testDir: "bench",
  testMatch: "*.bench.ts",
  fullyParallel: false,
  workers: 1,
  timeout: 180_000,
  reporter: "./bench/line_reporter.ts",
});
