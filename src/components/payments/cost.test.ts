/*
 * Checks which currency an exchange rate is shown in. With charges, 1,675.1 / 11 is about 152.3,
 * which is still much closer to 84.1 than the inverse, about 0.0066, so rupees are chosen.
 */
import { expect, test } from "vitest";
import { costRateText } from "./cost";

test.each([
  ["dollars from rupees", 84.1, [11, "USD"], [925.1, "INR"], "₹ 84.10"],
  ["dollars from rupees, with charges", 84.1, [11, "USD"], [1_675.1, "INR"], "₹ 84.10"],
  ["rupees from dollars", 83.2, [83_200, "INR"], [1_000, "USD"], "₹ 83.20"],
  ["yen from dinars", 0.00213749, [10_000, "JPY"], [21.375, "KWD"], "KWD 0.002137"],
  ["pounds from dollars", 1.2855, [100, "GBP"], [128.55, "USD"], "$ 1.2855"],
] as const)("an exchange rate is shown in the right one of the two currencies: %s", (_, rate, paid, debited, text) => {
  const money = ([amount, currency]: readonly [number, string]) => ({ amount, currency });
  expect(costRateText(rate, money(paid), money(debited))).toBe(text);
});
