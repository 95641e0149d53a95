/*
 * Checks the product mapping form from the entry of a product to its effect on customers. One test
 * switches segments while a row is still open; the other follows a mapping through review,
 * approval and the product list that a customer then gets.
 */
import { inr } from "@sandbox/data/amounts";
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";

test("a product that is being added to one segment isn't added to another", async () => {
  await open("user-segments-product-list", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await choose("User Segment", "Mass");
  await press("Add");
  await choose("Product Name", "444 Days Deposit");
  await enter("Minimum Amount", "50000");
  // The row for Mass hasn't been finished with Done, so it is still open when the segment changes.
  await choose("User Segment", "Premium");
  await press("Add");
  expect(screen.getByRole("combobox", { name: "Product Name" })).toHaveValue("");
});

test("a product can have amounts of its own for a segment, which the approver sees and its customers then get", async () => {
  await open("user-segments-product-list", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await choose("User Segment", "Mass");
  await press("Add");
  await choose("Product Name", "444 Days Deposit");
  await enter("Minimum Amount", "50000");
  await press("Done");
  await press("Map Products");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  // Just the minimum was typed. The maximum, 10,000,000 in Indian digit grouping, is the product's
  // usual one, filled in when it was chosen.
  expect(await screen.findByText("444 Days Deposit: ₹ 50,000.00 – ₹ 1,00,00,000.00")).toBeVisible();
  expect(screen.getByText("Mass")).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
  // Nothing was stored for this segment, so the mapping goes out as a POST and without a version.
  expect(bank.sent("POST cz/v1/userSegmentProductMap/MASS")).toEqual([
    {
      userSegmentId: "MASS",
      productType: "TD",
      productIds: [{ productId: "TD05", minAmount: inr(50_000), maxAmount: inr(10_000_000) }],
    },
  ]);

  const customer = bank.browser("saver");
  const { tdProductDTOList } = await (await customer("/pern/v1/products/deposit?productModule=TD")).json();
  // Arrays must match in length here, so this also proves that the customer gets no other product.
  expect(tdProductDTOList).toMatchObject([{ productId: "TD05", amountParameters: [{ minAmount: { amount: 50_000 } }] }]);
});
