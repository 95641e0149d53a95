/*
 * Checks how `redemptionFigures` completes a calculation when the bank's answer lacks fields. Each
 * test signs in and then uses `tell` to replace the answer of the penalties call before it asks
 * for the figures.
 */
import { inr } from "@sandbox/data/amounts";
import { expect, test } from "vitest";
import type { DepositRedemption } from "@/records/deposits";
import { signIn, tell } from "@/test/bank";
import { redemptionFigures } from "./model";

const redemption: DepositRedemption = {
  accountId: { value: "D9031", displayValue: "xxxxxxxx9031" },
  module: "CON",
  typeRedemption: "P",
  redemptionAmount: inr(8320),
  payoutInstructions: [
    {
      type: "O",
      accountId: { value: "100300009002", displayValue: "9002" },
      percentage: 100,
      payoutComponentType: "P",
      branchId: "1003",
    },
  ],
};

test("if the calculation of a partial redemption lacks the remaining principal, it's taken from a simulation", async () => {
  signIn("maker");
  // Returns only these two fields, so the remaining principal has to come from elsewhere.
  tell(
    "POST accounts/deposit/D9031/penalities",
    ({ redemptionDetailDTO: { charges, netCreditAmt } }: { redemptionDetailDTO: DepositRedemption }) => ({
      redemptionDetailDTO: { charges, netCreditAmt },
    }),
  );
  // The expected 2,491,680 and the redeemed 8,320 add up to a principal of 2,500,000.
  expect(await redemptionFigures(redemption)).toMatchObject({
    ...redemption,
    netCreditAmt: { currency: "INR" },
    revisedPrincipalAmount: inr(2_491_680),
  });
});

test("charges that the bank doesn't return aren't taken from the request", async () => {
  signIn("maker");
  tell("POST accounts/deposit/D9031/penalities", () => ({ redemptionDetailDTO: {} }));
  // Both amounts are in the request and absent from the answer, yet only `netCreditAmt` may
  // survive in the figures.
  const figures = await redemptionFigures({ ...redemption, typeRedemption: "F", charges: inr(30_473.86), netCreditAmt: inr(8300) });
  expect(figures).not.toHaveProperty("charges");
  expect(figures.netCreditAmt).toEqual(inr(8300));
});
