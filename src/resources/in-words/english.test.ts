/*
 * Checks the English words for amounts, and when a user with another language gets them. Hindi is
 * chosen for the whole run, yet amountInWords writes English regardless, while inWords turns to
 * Hindi once those words have loaded. The bank's configuration is shared, so a test that changes
 * it has to put it back.
 */
import { inr } from "@sandbox/data/amounts";
import { expect, test, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";

// The language is read while in-words loads. Static imports would run before this line, hence the
// dynamic ones below.
sessionStorage.setItem("user-locale", "hi");
const { amountInWords } = await import("./english");
const { inWords } = await import("./in-words");

test("amounts are written in words", () => {
  // Rupees in trillions show the nested count: 2e12 is 200,000 crores, and that count is itself
  // written as "Two Lakh", followed by "Crore".
  const cases: [amount: number, currency: string, format: string | undefined, words: string][] = [
    [0, "INR", "", "Rupees Zero Only"],
    [102345.06, "INR", "", "Rupees One Lakh Two Thousand Three Hundred Forty-Five and Paise Six Only"],
    [102345.06, "USD", "INTERNATIONAL", "USD One Hundred Two Thousand Three Hundred Forty-Five and 06/100 Only"],
    [1234567890, "INR", "", "Rupees One Hundred Twenty-Three Crore Forty-Five Lakh Sixty-Seven Thousand Eight Hundred Ninety Only"],
    [2e12, "INR", "", "Rupees Two Lakh Crore Only"],
    [3000011000, "EUR", "INTERNATIONAL", "EUR Three Billion Eleven Thousand Only"],
    [562042.5, "KWD", undefined, "KWD Five Lakh Sixty-Two Thousand Forty-Two and 500/1000 Only"],
    [200000, "JPY", "INTERNATIONAL", "JPY Two Hundred Thousand Only"],
    [-20, "INR", "", "Minus Rupees Twenty Only"],
  ];
  for (const [amount, currency, format, words] of cases) expect(amountInWords(amount, currency, format)).toBe(words);
});

test("at a bank whose currency is the dinar, only rupees are counted in lakhs", () => {
  configuration.bankConfig = { localCurrency: "KWD" };
  // The same currency was counted in lakhs above, before it became the bank's own. The fraction
  // keeps its leading zero, as it is taken from the digits "049" and not from the number 49.
  expect(amountInWords(562042.049, "KWD")).toBe("KWD Five Hundred Sixty-Two Thousand Forty-Two and 049/1000 Only");
  expect(amountInWords(500000, "INR")).toBe("Rupees Five Lakh Only");
  configuration.bankConfig = null;
});

test("amounts are written in the words of the user's language, but negative ones in English", async () => {
  // The Hindi words load in the background and English is returned until then, so the check is
  // repeated.
  await vi.waitFor(() => expect(inWords(inr(500000))).toBe("पाँच लाख रुपये मात्र"));
  expect(inWords(inr(-20))).toBe("Minus Rupees Twenty Only");
});
