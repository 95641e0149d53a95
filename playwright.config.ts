import { mkdtempSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { defineConfig, devices } from "@playwright/test";
import { chromium } from "./scripts/programs.mjs";

/** Where the app is built for this run. */
process.env.JOURNEYS_APP ??= mkdtempSync(join(tmpdir(), "journeys-"));

export default defineConfig({
  testDir: "e2e",
  globalSetup: "./e2e/build.ts",
  fullyParallel: true,
  workers: "40%", // each has a browser and a server: more at once take no less time, and a slow one runs out of it
  forbidOnly: true,
  // The servers that check changes are slow at times, and a journey that waits longer finds the same faults.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  // What fails once and holds then is listed as flaky: mend it, but let no busy server hold up a change.
  retries: 1,
  reporter: "list",
  // A trace of every journey costs a fifth of the time: `--trace on` records one that fails.
  use: { launchOptions: { executablePath: chromium } },
  projects: [
    { name: "desktop", use: { viewport: { width: 1280, height: 800 } } },
    // The other browsers have one size.
    { name: "phone", testIgnore: "engines.spec.ts", use: { ...devices["Pixel 7"], viewport: { width: 390, height: 844 } } },
  ],
});
