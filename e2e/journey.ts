import { spawn } from "node:child_process";
import { test as base, expect } from "@playwright/test";
import { growOld } from "./oldest-browsers";

interface Journey {
  /** The code that the bank sent last. */
  code(): Promise<string>;
  /** Fails the journey where the page reports an error that its user doesn't see. What the bank refuses is no such error. */
  quiet: undefined;
}

/** Chromium reports handlers that it parses in a document that can never run one, as the sanitiser does with markup from outside. */
const parsed = /^Executing inline event handler violates/;

/** While a journey has the connection cut, the page may be loading what it will need later. That is told by the browser, not by the app. */
const offline = /net::ERR_INTERNET_DISCONNECTED$/;

interface Worker {
  /** Whose screens are shown: `test.use({ market: "alpha" })`. Without one, the product's. */
  market: string;
  /** The address of the app with a bank of its own, since a user has one session there. */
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
      // The bank reads its areas at the first call, which takes a slow machine longer than a journey waits.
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
      // It has read what it confirms as soon as that is there.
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
