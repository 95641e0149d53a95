/*
 * Checks the flow names of six products, and that each has its JSON file.
 */
import { existsSync } from "node:fs";
import { expect, test } from "vitest";
import { flowKey } from "./flows";

test.each([
  ["CASA", "SAVINGS", false, "casa"],
  ["TERM_DEPOSITS", "", false, "term-deposits"],
  ["CREDIT_CARD", "", false, "credit-card"],
  ["LOANS", "AUTOMOBILE", false, "loans-automobile"],
  ["LOANS", "PERSONAL_LOAN", false, "loans-personal-loan"],
  ["LOANS", "PERSONAL_LOAN", true, "loans-personal_loan-ipa"],
] as const)("%s %s, in principle %s, has the flow %s", (productClassName, productType, inPrincipleApproval, key) => {
  expect(flowKey({ productClassName, productType, inPrincipleApproval })).toBe(key);
  // The path is relative, so the tests must run from the folder that contains `public`.
  expect(existsSync(`public/json/origination/flows/${key}.json`)).toBe(true);
});
