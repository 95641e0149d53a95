/*
 * Goes through the sweep order forms against the test bank. In the first test a company creates an
 * order into deposits, which then awaits approval; in the second a saver changes an existing
 * order. Both provoke error messages on the way, and check what the bank received as well as what
 * the page shows.
 */
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, pick, press, rowOf } from "@/test/open";

/**
 * Counts from the current year, so that the dates stay in the future. In 2030, `date(1)` is
 * "01/02/2031".
 */
const date = (year: number) => `01/02/${new Date().getFullYear() + year}`;

test("a company's sweep order into deposits awaits approval with its product, and without a target account", async () => {
  await open("sweep-out-transaction", { as: "maker" });
  const [source] = await screen.findAllByRole("combobox", { name: "Account Number*" });
  await userEvent.click(source!);
  await userEvent.click(await screen.findByRole("option", { name: /9001/ }));
  await enter("Sweeping Start Date*", date(1));
  await enter("Sweeping End Date*", date(2));
  await pick("Term Deposit");
  await choose("Deposit Product", "Fixed Deposit Receipt");
  await enter("Month", "6");
  await enter("Threshold Amount", "500000");
  await enter("Min Sweep Amount*", "20000");
  // Less than the minimum of 20000 on purpose. The message about it is expected below, before the
  // maximum is raised to 100000.
  await enter("Max Sweep Amount*", "10000");
  await choose("Frequency of Payments*", "Weekly");
  await enter("Narrative*", "Idle money");
  // The days are still empty, which stops the form here. A 0 is enough to go on, so the field
  // needs an entry but not a positive one.
  await press("Initiate");
  expect(await screen.findByText("Please Enter Days")).toBeVisible();
  await enter("Days", "0");
  expect(await screen.findByText("From Amount cannot be greater than To Amount.")).toBeVisible();
  await enter("Max Sweep Amount*", "100000");
  await press("Initiate");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(screen.getByText("Create Sweep Out Order Confirmation")).toBeVisible();
  expect(screen.getByText("Sweep Out submitted successfully.")).toBeVisible();
  // The entries for the tenure were typed as text, but have to arrive as numbers.
  expect(bank.sent("POST cz/v1/sweepOrders/out")).toMatchObject([
    { destinationType: "TD", productId: "TD02", tenureMonths: 6, tenureDays: 0 },
  ]);
  await openNewestRequest();
  expect(await screen.findByText("Fixed Deposit Receipt")).toBeVisible();
  // Removes the maker's page, so that the searches below only find what the approver sees.
  cleanup();
  await open("accounts-non-financial", { as: "approver" });
  expect(await rowOf(/Sweep Out Order/)).toHaveTextContent("xxxxxxxx9001");
});

test("an existing order is changed in the form with which it was created", async () => {
  await open("sweep-amend-transaction", { as: "saver" });
  await choose("Sweeping Type", "Sweep In");
  await press(/8154/);
  // Both fields have the same label, so only their position tells them apart: the target is first,
  // the provider second.
  const [, provider] = await screen.findAllByRole("combobox", { name: "Account Number*" });
  expect(await screen.findByText("Sweep In Order Amend")).toBeVisible();
  await userEvent.click(provider!);
  // 8151 is already the target of this order, so the form's rule has to reject it as the provider.
  await userEvent.click(await screen.findByRole("option", { name: /8151/ }));
  await press("Initiate");
  expect(await screen.findByText("Source Account and Destination Account cannot be same")).toBeVisible();
  await userEvent.click(provider!);
  await userEvent.click(await screen.findByRole("option", { name: /8155/ }));
  await press("Initiate");
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  expect(await beside("Provider Account")).toContain("8155");
  expect(await beside("Provider Product")).toContain("183-NRO Savings Account");
  // `toEqual` allows no further properties, so this also checks that the ID is only in the address
  // and not in the body.
  expect(bank.sent("PUT cz/v1/sweepOrders/in/800001")).toEqual([{ providerAccount: "100400008155", targetAccount: "100400008151" }]);
});
