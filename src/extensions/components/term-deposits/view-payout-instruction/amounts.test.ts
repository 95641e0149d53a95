import { inr } from "@sandbox/data/amounts";
import { expect, test } from "vitest";
import type { PayoutComponent } from "@/records/deposits";
import { payoutAmounts } from "./amounts";

test.each<[rollOverType: string, instructions: [PayoutComponent, number][], paid: [of: number, share: number][]]>([
  ["A", [["P", 100]], [[1100, 1100]]],
  ["A", [["P", 100], ["I", 100]], [[1000, 1000], [100, 100]]], // biome-ignore format: a row
  ["P", [["I", 60], ["I", 40]], [[100, 60], [100, 40]]], // biome-ignore format: a row
  ["S", [["P", 100]], [[850, 850]]],
  ["T", [["P", 100]], [[1000, 1000]]],
])("%s pays %j", (rollOverType, instructions, paid) => {
  expect(sharesOf(rollOverType, instructions)).toEqual(paid);
});

test("what can't be divided goes to the first, as the bank pays it", () => {
  const shares = sharesOf("P", [["I", 60], ["I", 40]], 1075.99); // biome-ignore format: a row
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
