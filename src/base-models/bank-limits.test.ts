/*
 * Puts a bank's limits into real texts of three parts of the app, for several pairs of language
 * and currency. Each row sets the page's language first and then imports all modules afresh, so
 * that none keeps the state of the row before.
 */
import { expect, test, vi } from "vitest";

const page = document.documentElement;

// English takes the amounts written for it, if there are any. The invisible characters around the
// others keep an amount's order in text that runs from right to left. KWD has no known limits,
// which leads to the wording without an amount.
test.each([
  ["en", "INR", "Rs. 50000", "5 Lakh"],
  ["en", "USD", "$500", "$5,000"],
  ["ar", "USD", "\u2066$\u00a0500\u2069", "\u2066$\u00a05,000\u2069"],
  ["ar", "INR", "\u2066₹\u00a050,000\u2069", "\u2066₹\u00a05,00,000\u2069"],
  ["en", "KWD", "up to a smaller amount", "more than KWD 900"],
  ["fr", "KWD", "jusqu’à un montant réduit", "au-delà de KWD 900"],
])("in %s, texts name the limits of a bank whose currency is %s", async (lang, localCurrency, firstDay, online) => {
  Object.assign(page, { lang });
  vi.resetModules();
  const { translate } = await import("@/resources/bundle");
  document.dir = page.dir;
  await Promise.all(["payee", "customer-level-limit"].map(translate));
  const { configuration } = await import("@/base-models/constants/constants");
  configuration.bankConfig = { localCurrency };
  const [{ withLimits }, payees, notices, limits] = await Promise.all([
    import("@/base-models/bank-limits"),
    import("@/components/payee/bank-account-payee.texts"),
    import("@/framework/elements/core/dashboard/notices/texts"),
    import("@/extensions/components/customer-level-limit/customer-limit.texts"),
  ]);
  expect(withLimits(payees.nls.payments.newPayeeNote)).toContain(firstDay);
  const { emailNotExist, verifyDisclaimer, updateDisclaimer } = notices.nls.verifyEmailModal;
  // These texts have their own words before the amount, so "up to a smaller amount" is sought as
  // "a smaller amount".
  const amount = firstDay.replace(/^(up to|jusqu’à) /, "");
  for (const text of [emailNotExist, verifyDisclaimer, updateDisclaimer]) expect(withLimits(text)).toContain(amount);
  const { atBranch, footerMsgCustomer } = limits.nls.customerLimitLocale;
  for (const text of [atBranch, footerMsgCustomer]) expect(withLimits(text, "KWD 900")).toContain(online);
});
