import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";

test("a segment's deposits have amounts of their own", async () => {
  await open("user-segments-product-list", { as: "adminapprover" });
  await choose("User Type", "Retail User");
  await choose("User Segment", "Mass");
  await press("Add");
  await choose("Product Name", "444 Days Deposit");
  await enter("Minimum Amount", "50000");
  await press("Done");
  await press("Map Products");
  await press("Proceed");
  expect(await screen.findByText("Completed")).toBeVisible();
  expect(bank.sent("POST cz/v1/userSegmentProductMap/MASS")).toEqual([
    {
      userSegmentId: "MASS",
      productType: "TD",
      productIds: [
        { productId: "TD05", minAmount: { amount: 50_000, currency: "INR" }, maxAmount: { amount: 10_000_000, currency: "INR" } },
      ],
    },
  ]);

  const customer = bank.browser("saver");
  const { tdProductDTOList } = await (await customer("/pern/v1/products/deposit?productModule=TD")).json();
  expect(tdProductDTOList).toMatchObject([{ productId: "TD05", amountParameters: [{ minAmount: { amount: 50_000 } }] }]);
});
