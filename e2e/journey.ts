import { test as base, expect } from "@playwright/test";

/** A journey fails where the page reports an error that its user doesn't see. */
export const test = base.extend<{ quiet: undefined }>({
  quiet: [
    async ({ page }, use) => {
      const errors: string[] = [];
      page.on("pageerror", (error) => errors.push(error.message));
      page.on("console", (message) => {
        const expected = /status of (401|417|419)/.test(message.text()); // the bank must know the user, or know more
        if (message.type() === "error" && !expected) errors.push(`${message.text()} (${message.location().url})`);
      });
      await use(undefined);
      expect(errors).toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
