/*
 * Checks how products are mapped to a category of depositors, first with nothing chosen, then as a
 * new mapping and finally as a change to the stored one. The recorded requests show whether a
 * mapping was created or updated and which amounts it contained.
 */
import { inr } from "@sandbox/data/amounts";
import { depositProducts } from "@sandbox/deposits/data/deposit-products";
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { back, choose, open, press } from "@/test/open";

/**
 * Chooses all three fields, since the product lists appear only then.
 */
async function openMapping() {
  await open("td-product-mapping", { as: "adminapprover" });
  await choose("User Segment", "Senior Citizen");
  await choose("Select Customer Type", "Resident");
  await choose("Product Module", "Term Deposits");
}

test("staff map deposits with their current amounts to a category, and a new mapping requires at least one", async () => {
  await openMapping();
  // Nothing is selected and no mapping is stored, so confirming must end in the message.
  await press("Map Products");
  await press("Confirm");
  expect(await screen.findByText("Please map product and proceed")).toBeVisible();
  await back();

  // Narrows the list to a single product, so the count of 1 below proves that "Add all" respects
  // the search.
  await userEvent.type(screen.getByRole("searchbox"), "tax");
  await press("Add all products");
  expect(await screen.findByText("Selected Products 1"), "all products that the search has found").toBeVisible();
  await press("Remove all products");
  await userEvent.clear(screen.getByRole("searchbox"));
  // Skips the first checkbox, which is in the heading of the table.
  const [, first] = await screen.findAllByRole("checkbox");
  await userEvent.click(first!);
  await press("Add the chosen products");
  await press("Map Products");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  // A new mapping is sent with POST and has no version.
  expect(bank.sent("POST cz/v1/userSegmentProductMap/SENTD")).toEqual([
    {
      userSegmentId: "SENTD",
      productType: "TD",
      productIds: [{ productId: "TD01", minAmount: inr(1_000), maxAmount: inr(10_000_000) }],
    },
  ]);
  cleanup();

  // Raises the minimum after the mapping was stored with 1,000, so that stored and current amounts
  // differ.
  depositProducts.find(({ productId }) => productId === "TD01")!.amountParameters[0]!.minAmount.amount = 5_000;
  await openMapping();
  await screen.findByText("Selected Products 1");
  await press("Map Products");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  // Saving again without any change to the selection must send the new minimum of 5,000, now as an
  // update.
  expect(bank.sent("PUT cz/v1/userSegmentProductMap/SENTD")).toMatchObject([{ productIds: [{ minAmount: inr(5_000) }] }]);
});
