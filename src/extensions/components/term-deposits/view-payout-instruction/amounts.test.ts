/*
 * Checks `payoutAmounts` for each maturity instruction and for a sum that can't be divided evenly.
 * The deposit has a principal of 1,000, matures at 1,100 unless stated otherwise, and has 250 to
 * roll over.
 */
import { inr } from "@sandbox/data/amounts";
import { expect, test } from "vitest";
import type { PayoutComponent } from "@/records/deposits";
import { payoutAmounts } from "./amounts";

// Each pair in `paid` is the sum that is shared, then the share of it. Only "S" uses the amount to
// roll over: 1100 - 250 = 850.
test.each<[rollOverType: string, instructions: [PayoutComponent, number][], paid: [of: number, share: number][]]>([
  ["A", [["P", 100]], [[1100, 1100]]],
  ["A", [["P", 100], ["I", 100]], [[1000, 1000], [100, 100]]], // biome-ignore format: one case per row
  ["P", [["I", 60], ["I", 40]], [[100, 60], [100, 40]]], // biome-ignore format: one case per row
  ["S", [["P", 100]], [[850, 850]]],
  ["T", [["P", 100]], [[1000, 1000]]],
])("maturity instruction %s with the payouts %j", (rollOverType, instructions, paid) => {
  expect(sharesOf(rollOverType, instructions)).toEqual(paid);
});

test("the first payout gets what can't be divided, as at the bank", () => {
  // The interest is 75.99. Its exact shares are 45.594 and 30.396; cut to 45.59 and 30.39 they
  // leave 0.01, which goes to the first.
  const shares = sharesOf("P", [["I", 60], ["I", 40]], 1075.99); // biome-ignore format: on one row
  expect(shares.map(([, share]) => share)).toEqual([45.6, 30.39]);
});

function sharesOf(rollOverType: string, instructions: [PayoutComponent, number][], atMaturity = 1100) {
  const deposit = { rollOverType, rollOverAmount: inr(250), maturityAmount: inr(atMaturity), currentPrincipalAmount: inr(1000) };
  const amounts = payoutAmounts(
    deposit as never,
    instructions.map(([payoutComponentType, percentage]) => ({ type: "O", payoutComponentType, percentage })),
  );
  return amounts.map(({ amount, payoutAmount }) => [amount.amount, payoutAmount.amount]);
}
