import { execFileSync } from "node:child_process";
import { defineConfig } from "@playwright/test";

// A port of its own for every run, below those that systems give to outgoing connections; the workers read this file
// too and must find the same one.
process.env.PREVIEW_PORT ??= String(20_000 + Math.floor(Math.random() * 12_000));
const port = process.env.PREVIEW_PORT;

/** `HOST=http://127.0.0.1:5173 npx playwright test` runs the tests against a server that is up already. */
const runningHost = process.env.HOST;

export default defineConfig({
  testDir: "tests",
  fullyParallel: true,
  workers: "75%",
  // A busy machine is no fault of the module.
  timeout: 120_000,
  retries: 1, // a busy machine may be late once; such a test is listed as flaky
  expect: { timeout: 20_000 },
  reporter: [["list"]],
  use: {
    baseURL: runningHost ?? `http://127.0.0.1:${port}`,
    viewport: { width: 1100, height: 1000 },
    hasTouch: true,
    locale: "zh-CN",
    timezoneId: "Asia/Shanghai",
    contextOptions: { reducedMotion: "reduce" }, // pages stand at once
    screenshot: "only-on-failure",
    launchOptions: {
      executablePath: execFileSync("which", ["chromium"], { encoding: "utf8" }).trim(),
      args: ["--disable-quic", "--disable-background-networking", "--disable-component-update", "--disable-sync"],
    },
  },
  webServer: runningHost
    ? undefined
    : { command: `vite preview --port ${port} --strictPort --bypass-lock`, url: `http://127.0.0.1:${port}/host/` },
});
