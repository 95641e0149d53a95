/*
 * Runs three debit card screens, PIN reset, hotlisting and limits, on the sandbox's data with
 * bankLayer set to "off" on the root element. A test sets that value before it opens its page,
 * passes a copy of a sandbox card as the parameters, and then works the page by its visible
 * labels. The limits are tested twice: once for a maker, whose change an approver has to see, and
 * once for a bank response without a request number.
 */
import { debitCards } from "@sandbox/data/cards";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { tell } from "@/test/bank";
import { beside, open, openNewestRequest, pick, press } from "@/test/open";

test("the page for resetting a debit card's PIN shows the card's status", async () => {
  document.documentElement.dataset.bankLayer = "off";
  await open("debit-card-reset-pin", { params: { ...debitCards.find(({ accountId }) => accountId.value === "100100004121") } });
  expect(await beside("Status")).toContain("Active");
});

test("after a request about a debit card, the customer can open its account", async () => {
  document.documentElement.dataset.bankLayer = "off";
  const dashboard = await open("debit-card-hotlisting", {
    params: { ...debitCards.find(({ accountId }) => accountId.value === "100100004121") },
  });
  await pick("Temporary Block");
  await press("Review");
  await press("Confirm");
  await press("Go To Account Details");
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "manage-accounts" }));
});

test("the approver of new limits also sees the old ones", async () => {
  document.documentElement.dataset.bankLayer = "off";
  await open("debit-card-limits", { as: "maker", params: { ...debitCards.find(({ accountId }) => accountId.value === "100300009001") } });
  const [atm] = await screen.findAllByRole("textbox", { name: "Own ATM Limits" });
  // The box already holds the current limit; without clearing it, 40000 would be added to the old
  // digits.
  await userEvent.clear(atm!);
  await userEvent.type(atm!, "40000");
  await press("Update Limits");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  // The old limit has to come before the new one in the text next to the label: 50,000, then
  // 40,000.
  expect((await screen.findAllByText("Own ATM Limits"))[0]!.nextSibling).toHaveTextContent(/50,000.*40,000/);
});

test("new limits are confirmed without a request number if the bank returns none", async () => {
  document.documentElement.dataset.bankLayer = "off";
  await open("debit-card-limits", { params: { ...debitCards.find(({ accountId }) => accountId.value === "100100004121") } });
  const [atm] = await screen.findAllByRole("textbox", { name: "Own ATM Limits" });
  await userEvent.clear(atm!);
  await userEvent.type(atm!, "40000");
  await press("Update Limits");
  // Replaces the bank's response just before the request is sent, with an empty object that has no
  // number in it.
  tell("PUT accounts/demandDeposit/100100004121/debitCards", () => ({}));
  await press("Proceed");
  await screen.findByText("Confirmation");
  expect(screen.queryByText(/initiated under SR/)).toBeNull();
});
