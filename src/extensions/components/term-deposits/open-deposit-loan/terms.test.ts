/*
 * Checks that month names, the loan's rate and the highest amount come out exactly as the customer
 * should see them.
 */
import { inr } from "@sandbox/data/amounts";
import { expect, test } from "vitest";
import { lendable, loanRate, withMonthName } from "./terms";

test.each([
  ["15-01-2026", "15\u00a0Jan\u00a02026"],
  ["15-09-2026", "15\u00a0Sept\u00a02026"],
  ["at maturity", "at maturity"],
])("if %s is a date, its month is written out", (date, shown) => {
  expect(withMonthName(date)).toBe(shown);
});

test("the loan's rate is only known with all its parts, and the highest amount is exact", () => {
  expect(loanRate({ rateOfInterest: 7, ldVariant: 1, intVar: "0.25" })).toBe(8.25);
  // A part of 0 counts as missing, so no rate is returned.
  expect(loanRate({ rateOfInterest: 7, ldVariant: 0, intVar: "0.25" })).toBeUndefined();
  // 90 % of 1234.56 is 1111.104, which is cut to 1111.10.
  expect(lendable({ depositAmt: inr(1234.56), lendableMarginPercentage: 90 })).toBe(1111.1);
});
