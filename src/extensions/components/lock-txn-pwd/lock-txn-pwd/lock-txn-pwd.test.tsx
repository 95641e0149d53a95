import { debitCards } from "@sandbox/data/cards";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { enter, open, press } from "@/test/open";

test("the transaction password is locked, and unlocked by the details of a debit card", async () => {
  const dashboard = await open("lock-txn-pwd");
  await press("Lock");
  await press("Yes");
  await screen.findByRole("button", { name: "Go To Dashboard" });

  await dashboard.loadComponent("lock-txn-pwd");
  const { expiryDate } = debitCards.find(({ accountId }) => accountId.value === "100100004121")!;
  await enter("Provide Your Card Number", "4000100100004121");
  await enter("Enter ATM Card Expiry Date", "1390");
  await userEvent.type(screen.getByLabelText("Enter ATM Card Pin"), "123");
  await press("Unlock");
  expect(await screen.findByText("Debit Card Pin should be of 4 digits")).toBeVisible();
  expect(screen.getByText("Debit Card Expiry should be of 4 characters")).toBeVisible();

  await enter("Enter ATM Card Expiry Date", expiryDate.slice(5, 7) + expiryDate.slice(2, 4));
  await userEvent.type(screen.getByLabelText("Enter ATM Card Pin"), "4");
  await press("Unlock");
  await screen.findByRole("button", { name: "Go To Dashboard" });
});
