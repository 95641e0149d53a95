import { test as base, expect } from "@playwright/test";

interface Journey {
  /** The code that the bank sent last. */
  code(): Promise<string>;
  /** Fails the journey where the page reports an error that its user doesn't see. What the bank refuses is no such error. */
  quiet: undefined;
}

export const test = base.extend<Journey>({
  code: async ({ request }, use) => {
    await use(async () => (await (await request.get("/sandbox/codes.json")).json())[0].code);
  },
  quiet: [
    async ({ page, request }, use) => {
      const errors: string[] = [];
      page.on("pageerror", (error) => errors.push(error.message));
      page.on("console", (message) => {
        const refused = message.location().url.includes("/pern");
        if (message.type() === "error" && !refused) errors.push(`${message.text()} (${message.location().url})`);
      });
      await request.post("/sandbox/reset");
      await use(undefined);
      expect(errors).toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
