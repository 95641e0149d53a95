import { mkdtempSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { defineConfig, devices } from "@playwright/test";
import { chromium } from "./scripts/chromium.mjs";

/** Where the app is built for this run. */
process.env.JOURNEYS_APP ??= mkdtempSync(join(tmpdir(), "journeys-"));

export default defineConfig({
  testDir: "e2e",
  globalSetup: "./e2e/build.ts",
  fullyParallel: true,
  forbidOnly: true,
  timeout: 60_000,
  reporter: "list",
  use: { launchOptions: { executablePath: chromium }, trace: "retain-on-failure" },
  projects: [
    { name: "desktop", use: { viewport: { width: 1280, height: 800 } } },
    { name: "phone", use: { ...devices["Pixel 7"], viewport: { width: 390, height: 844 } } },
  ],
});
