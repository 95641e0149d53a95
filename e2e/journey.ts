import { spawn } from "node:child_process";
import { test as base, expect } from "@playwright/test";
import { growOld } from "./oldest-browsers";

interface Journey {
  /** Returns the code that the bank sent last. */
  code(): Promise<string>;
  /** Fails the journey if the page reports an error that its user doesn't see. Requests that the bank refuses don't count. */
  quiet: undefined;
}

/** Chromium reports inline event handlers even in documents that can't run scripts, e.g. when the sanitiser parses markup from outside. */
const parsed = /^Executing inline event handler violates/;

/** The browser's message about a file that it can't load while a journey is offline. The page may be loading what it will need later. */
const offline = /net::ERR_INTERNET_DISCONNECTED$/;

interface Worker {
  /** The market whose screens are shown: `test.use({ market: "alpha" })`. If empty, the product's screens are shown. */
  market: string;
  /** The address of the app with a sandbox bank of its own, since each user can have only one session per bank. */
  site: string;
}

export const test = base.extend<Journey, Worker>({
  market: ["", { option: true, scope: "worker" }],
  site: [
    async ({ market }, use) => {
      const site = `http://localhost:${20_000 + (process.pid % 10_000)}`;
      const options = ["--port", new URL(site).port, "--strictPort", "--bypass-lock", "--outDir", process.env.JOURNEYS_APP!];
      const server = spawn(process.execPath, ["node_modules/vite/bin/vite.js", "preview", ...options], {
        stdio: "ignore",
        env: { ...process.env, MARKET: market },
      });
      // The sandbox loads its resources at the first request. On a slow machine, this takes longer than a journey waits.
      const answers = async () => (await fetch(`${site}/pern/v1/entities`).catch(() => null))?.ok;
      await expect.poll(answers, { timeout: 90_000 }).toBe(true);
      await use(site);
      server.kill();
    },
    { scope: "worker", timeout: 120_000 },
  ],
  baseURL: ({ site }, use) => use(site),
  code: async ({ request }, use) => {
    await use(async () => (await (await request.get("/sandbox/codes.json")).json())[0].code);
  },
  quiet: [
    async ({ page, request, isMobile }, use) => {
      const errors: string[] = [];
      page.on("pageerror", (error) => errors.push(error.message));
      page.on("console", (message) => {
        const refused = /(\/|%2F)pern/.test(message.location().url);
        if (message.type() === "error" && !refused && !parsed.test(message.text()) && !offline.test(message.text()))
          errors.push(`${message.text()} (${message.location().url})`);
      });
      // Buttons can be pressed as soon as they appear, without the usual time for reading.
      await page.context().addInitScript(() => {
        addEventListener("DOMContentLoaded", () => document.documentElement.style.setProperty("--reading-time", "0s"));
      });
      if (isMobile) await growOld(page.context());
      await request.post("/sandbox/reset");
      await use(undefined);
      expect(errors).toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
