/*
 * Checks how holdings are split into assets and liabilities, and how a missing type affects the
 * totals.
 */
import { expect, test } from "vitest";
import type { Holding, HoldingType } from "@/records/accounts";
import { totalsOfHoldings } from "./totals";

/**
 * The cast allows a holding with just the two properties that the totals are computed from.
 */
const holding = (type: HoldingType, amount: number) => ({ type, local: { amount, currency: "INR" } }) as Holding;

test("overdrafts and debts are liabilities, and the net worth is what remains of the assets", () => {
  const holdings = [
    holding("CSA", 1000.1),
    holding("CSA", -250.2),
    holding("TRD", 5000),
    holding("RD", 300.3),
    holding("LON", -4000),
    holding("CCA", -99.9),
    holding("CCA", 20.5), // overpaid
  ];
  // Assets are 1000.1 + 5300.3 + 20.5 = 6320.9, and liabilities are 4000 + 99.9 + 250.2 = 4350.1,
  // which leaves 1970.8. The overpaid card counts as an asset and doesn't reduce the debt on the
  // other one.
  expect(totalsOfHoldings(holdings)).toEqual({
    totalCASAPositiveAmount: 1000.1,
    totalCASANegativeAmount: -250.2,
    totalTDAmount: 5300.3,
    totalLoanAmount: 4000,
    totalCreditCardAmount: 99.9,
    cardCreditAmount: 20.5,
    assetsAmount: 6320.9,
    liabilitiesAmount: 4350.1,
    netWorth: 1970.8,
  });
});

test("the total of a type that couldn't be read is unknown, and so is what it's part of", () => {
  // There is no card among these, so with partial holdings the debt on cards is NaN rather than 0.
  const totals = totalsOfHoldings([holding("CSA", 1000), holding("LON", -4000)], true);
  expect(totals).toMatchObject({ totalCASAPositiveAmount: 1000, totalLoanAmount: 4000, totalCreditCardAmount: Number.NaN });
  expect([totals.liabilitiesAmount, totals.netWorth]).toEqual([Number.NaN, Number.NaN]);
});
