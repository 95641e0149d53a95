/*
 * Pins down interest to the cent: quarterly compounding, odd days, leap years and deposits paid in
 * parts.
 */
import { expect, test } from "vitest";
import { interestOn, interestOnAll } from "./data/deposit-interest";

// Whole quarters earn a quarter of the yearly rate, and days left over count by the length of
// their year. A quarter and ten days give 1,750 + 101,750 × 7% × 10 / 365 = 1,945.14. Around New
// Year, ten days count over 366 and ten over 365.
test.each([
  ["a year, compounded and rounded each quarter", 100_000, 7, "2025-01-15", "2026-01-15", true, 7185.91],
  ["a year without compounding", 100_000, 7, "2025-01-15", "2026-01-15", false, 7000],
  ["a quarter and ten days", 100_000, 7, "2025-01-15", "2025-04-25", true, 1945.14],
  ["a day of a leap year", 36_600, 10, "2024-02-29", "2024-03-01", true, 10],
  ["days on both sides of a leap year's end", 100_000, 7, "2024-12-22", "2025-01-11", true, 383.04],
  ["no time", 100_000, 7, "2025-01-15", "2025-01-15", true, 0],
])("interest for %s", (_, amount, rate, since, until, compounding, interest) => {
  expect(interestOn({ amount, since }, rate, until, compounding)).toBe(interest);
});

test("each instalment earns interest from its own day, and one on the last day earns none", () => {
  const parts = ["2025-01-05", "2025-02-05", "2025-04-05"].map((since) => ({ amount: 5_000, since }));
  // 87.50 for the first one's quarter, and 56.58 for the second one's 59 days.
  expect(interestOnAll(parts, 7, "2025-04-05")).toBe(144.08);
});
