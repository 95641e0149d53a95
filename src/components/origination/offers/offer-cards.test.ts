/*
 * Checks the interest rate's text for several languages and markets, with exactly one percent sign
 * in each.
 */
import { expect, test, vi } from "vitest";

const page = document.documentElement;

test.each([
  ["en", "india", "Interest Rate : 8.75%"],
  ["en", "alpha", "Interest Rate : 8.75%"],
  ["fr", "alpha", "Taux d’intérêt\u00a0: 8,75\u00a0%"],
])("an offer's interest rate has a percent sign in the language %s and the market %s", async (lang, market, text) => {
  Object.assign(page, { lang });
  Object.assign(page.dataset, { market });
  // Without this, the modules loaded for the previous case would be reused, along with its texts.
  vi.resetModules();
  const { translate } = await import("@/resources/bundle");
  await translate("origination");
  const { rateOf } = await import("./offer-cards");
  expect(rateOf({ interestRate: 8.75 })).toBe(text);
});
