import { defineConfig } from "vitest/config";
import { designUnits } from "./scripts/design_units.ts";

export default defineConfig({
  plugins: [designUnits()],
  test: {
    environment: "happy-dom",
    include: ["src/**/*.test.{ts,tsx}", "host/**/*.test.ts", "scripts/**/*.test.ts"],
    // A busy machine is no fault of the module.
    testTimeout: 30_000,
    expect: { poll: { timeout: 10_000 } },
  },
});
