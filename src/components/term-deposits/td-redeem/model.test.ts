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

test("what a deposit becomes without a part of it is tried out, where its price doesn't say so", async () => {
  signIn("maker");
  tell(
    "POST accounts/deposit/D9031/penalities",
    ({ redemptionDetailDTO: { charges, netCreditAmt } }: { redemptionDetailDTO: DepositRedemption }) => ({
      redemptionDetailDTO: { charges, netCreditAmt },
    }),
  );
  expect(await redemptionFigures(redemption)).toMatchObject({
    ...redemption,
    netCreditAmt: { currency: "INR" },
    revisedPrincipalAmount: inr(2_491_680),
  });
});

test("charges are those that the bank tells, not what was sent by their name", async () => {
  signIn("maker");
  tell("POST accounts/deposit/D9031/penalities", () => ({ redemptionDetailDTO: {} }));
  const figures = await redemptionFigures({ ...redemption, typeRedemption: "F", charges: inr(30_473.86), netCreditAmt: inr(8300) });
  expect(figures).not.toHaveProperty("charges");
  expect(figures.netCreditAmt).toEqual(inr(8300));
});
