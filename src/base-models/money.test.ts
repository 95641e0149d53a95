/*
 * Checks calculations with amounts, which are done in whole minor units so that binary fractions
 * don't add up to errors. Results are compared exactly with `toBe` and `toEqual`, as a tolerance
 * would hide the very errors in question.
 */
import { inr } from "@sandbox/data/amounts";
import { afterEach, expect, test } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { compare, divideAmount, localCurrency, rounded, sumOf, toMinorUnits, totalIn, totalPercentage } from "./money";

afterEach(() => {
  // The configuration is shared, and the last test changes the bank's currency in it.
  configuration.bankConfig = null;
});

test("amounts are calculated to the currency's smallest unit", () => {
  expect(sumOf([0.1, 0.1, 0.1], "INR")).toBe(0.3);
  expect(compare(0.1 + 0.2, 0.3, "INR")).toBe(0);
  expect(compare(1.004, 1, "INR")).toBe(0);
  expect(compare(0.29, 0.3, "INR")).toBe(-1);
  expect(toMinorUnits(1.005, "INR")).toBe(101);
  // The sign is set aside while rounding, so halves move away from zero. `Math.round(-100.5)`
  // would give -100.
  expect(toMinorUnits(-1.005, "INR")).toBe(-101);
  expect(rounded(1234.5678, "JPY")).toBe(1235);
  expect(rounded(1234.5678, "KWD")).toBe(1234.568);
  // For 50,000,000,000,000 the correction would be about 1.1 units if it weren't limited to 0.25,
  // and the amount would grow by 0.01.
  for (const amount of [25_000_000_000_000.37, 50_000_000_000_000, 50_000_000_000_000.12]) expect(rounded(amount, "INR")).toBe(amount);
  expect(sumOf([10, null, undefined, -2.55], "INR")).toBe(7.45);
});

test("percentages are added up to two decimals", () => {
  expect(totalPercentage([33.34, 33.33, 33.33])).toBe(100);
  expect(totalPercentage([50, null, 49.99])).toBe(99.99);
});

test("a total leaves out amounts in other currencies", () => {
  const amounts = [{ amount: 10.1, currency: "USD" }, inr(99), null, { amount: 0.2, currency: "USD" }];
  expect(totalIn("USD", amounts)).toEqual({ amount: 10.3, currency: "USD" });
});

test("if an amount can't be divided evenly, the remainder goes to the first part", () => {
  // Each share of 10000 units is rounded down to 3333, and the first part gets 10000 - 6666 =
  // 3334.
  expect(divideAmount(100, [1, 1, 1], "INR")).toEqual([33.34, 33.33, 33.33]);
  expect(divideAmount(10, [50, 30, 20], "INR")).toEqual([5, 3, 2]);
  expect(divideAmount(119_390.6, [77_923.33, 41_467.27], "INR")).toEqual([77_923.33, 41_467.27]);
});

test("the bank's own currency is the one that its server returns", () => {
  expect(localCurrency()).toBe("INR");
  configuration.bankConfig = { localCurrency: "USD" };
  expect(localCurrency()).toBe("USD");
});
