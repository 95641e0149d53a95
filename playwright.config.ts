import { defineConfig, devices } from "@playwright/test";
import { chromium } from "./scripts/chromium.mjs";

const port = 4174;

export default defineConfig({
  testDir: "e2e",
  workers: 1, // the journeys share one bank, where a user has one session
  forbidOnly: true,
  reporter: "list",
  use: { baseURL: `http://localhost:${port}`, launchOptions: { executablePath: chromium }, trace: "retain-on-failure" },
  projects: [
    { name: "desktop", use: { viewport: { width: 1280, height: 800 } } },
    { name: "phone", use: { ...devices["Pixel 7"], viewport: { width: 390, height: 844 } } },
  ],
  webServer: {
    command: "node scripts/start.mjs",
    env: { PORT: String(port), GALLERY: "on" },
    url: `http://localhost:${port}`,
    timeout: 120_000,
  },
});
