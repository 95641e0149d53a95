/*
 * Drives the virtual account screens through the rendered page, as a user would, against a test
 * bank that records what it was sent. A change goes through Save or Submit, then Confirm, and ends
 * as a request that is pending for approval; openNewestRequest then shows that request as the next
 * step. Tests that visit several screens call cleanup in between, because queries search the whole
 * document and would otherwise also find buttons and rows of the screen before.
 */
import { cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { agree, beside, choose, enter, open, openNewestRequest, press, rowOf } from "@/test/open";

/**
 * Opens a result by clicking the first button in its row. getAllByRole throws if the row has no
 * button, so index 0 exists whenever the click is reached.
 */
const openRow = async (name: RegExp) => userEvent.click(within(await rowOf(name)).getAllByRole("button")[0]!);

test("a virtual account can be created for a real account in its currency", async () => {
  await open("virtual-account", { as: "maker" });
  await choose("Virtual Entity Name", /Exports/);
  await enter("Virtual Account Number", "VA9100001");
  await enter("Virtual Account Name", "Buyers, Canada");
  await choose("Currency", "USD");
  await choose("Product", "Remittances");
  await choose("Real Account Number", /Exports/);
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // Compares the whole body, so an extra field with a value would fail the test too. The choices
  // are sent as codes: the Exports entity as ENT1002, Remittances as REMIT. The monthly frequency
  // is never entered above; it's a default of the form.
  expect(bank.sent("POST virtualAccounts").at(-1)).toEqual({
    virtualAccountNo: "VA9100001",
    virtualAccountName: "Buyers, Canada",
    virtualEntityId: "ENT1002",
    currency: "USD",
    product: "REMIT",
    frequency: "monthly",
    realAccountNo: "100300009003",
  });
  await openNewestRequest();
  await screen.findByText("Sample Textiles, Exports");
  await screen.findByText("xxxxxxxx9003 Exports");
});

test("accounts can be found by their link and changed, but not deleted while they hold money", async () => {
  await open("virtual-account-search", { as: "maker" });
  await press("Show More Options");
  await choose("Virtual Accounts Linkage", "Unmapped");
  await press("Search");
  expect(await rowOf(/VA9001008/)).toHaveTextContent("Open");
  // queryByRole doesn't wait, so this check means something only after the awaited row above has
  // shown that the results are there.
  expect(screen.queryByRole("row", { name: /VA9001001/ })).toBeNull();
  await screen.findByText(/only those virtual accounts which you have an access to/);
  cleanup();

  await open("virtual-account", { as: "maker", params: { virtualAccountNo: "VA9001003" } });
  await screen.findByText(/13,800\.00/);
  // This account still holds 13,800.00, so the bank refuses to delete it even after the question
  // is answered. The screen stays usable after the refusal, which is why Edit can follow directly.
  await press("Delete");
  await agree("Delete");
  await screen.findByText("Move the money out of this account first.");
  await press("Edit");
  await enter("Virtual Account Name", "Travel");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  // A string given to findByText must match the full text of an element, so "Travel" finds the new
  // name and not "Travel Expenses". The old name is then expected in the same dd, next to the new
  // one.
  const change = (await screen.findByText("Travel")).closest("dd")!;
  expect(change).toHaveTextContent("Travel Expenses");
  // One insertion means that the name is the only value marked as changed, although the form sent
  // the other values as well.
  expect(document.querySelectorAll("ins")).toHaveLength(1);
  cleanup();

  await open("virtual-account", { as: "maker", params: { virtualAccountNo: "VA9001008" } });
  await press("Delete");
  await agree("Delete");
  await screen.findByText("Pending for Approval");
  expect(await beside("Virtual Account Number")).toBe("VA9001008");
});

test("a statement needs an account, and can be limited to debits", async () => {
  await open("virtual-account-statement", { as: "maker" });
  await press("Search");
  await screen.findByText("Please select Virtual Account");
  await choose("Select Virtual Account", /VA9001003/);
  await choose("Transaction Type", "Debit");
  await press("Search");
  // The pattern wants Dr before the amount in the same row, so the direction is checked along with
  // the sum.
  expect(await rowOf(/Tickets to Delhi/)).toHaveTextContent(/Dr.*4,200\.00/);
  expect(screen.queryByRole("row", { name: /Allowance/ })).toBeNull();
});

test("a group has one account per currency, and is deleted only after a question", async () => {
  await open("virtual-multi-currency-account", { as: "maker" });
  await enter("Virtual Multi-Currency Account Number", "MCA6001");
  await enter("Virtual Multi-Currency Account Name", "Wages");
  await press("Submit");
  await screen.findByText(/Please select at least one account/);
  // The order of these pairs matters: the accounts are expected below in the order in which they
  // were added, and toEqual compares arrays by position.
  for (const [currency, account] of [
    ["INR", /Payroll/],
    ["USD", /Exports/],
  ] as const) {
    await press("Add");
    await choose("Currency", currency);
    await choose("Account", account);
    await press("Done");
  }
  await choose("Default Currency", "USD");
  await press("Submit");
  await screen.findByText(/initiated a request to create a Virtual Multi-Currency Account/);
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  expect(bank.sent("POST multiccyaccountgroups").at(-1)).toEqual({
    accountGroupId: "MCA6001",
    accountGroupName: "Wages",
    defaultCurrency: "USD",
    accounts: [
      { currency: "INR", realAccountNo: "100300009002" },
      { currency: "USD", realAccountNo: "100300009003" },
    ],
  });
  cleanup();

  await open("virtual-multi-currency-account-search", { as: "maker" });
  await press("Search");
  await openRow(/MCA5001/);
  await press("Delete");
  await press("No");
  // Answering No must leave the bank without any DELETE for this group. The second press asks
  // again, and only then is the request made.
  expect(bank.sent("DELETE multiccyaccountgroups/MCA5001")).toEqual([]);
  await press("Delete");
  await agree("Delete");
  await screen.findByText("Pending for Approval");
  expect(screen.getByRole("button", { name: "Go To Overview" })).toBeVisible();
  await openNewestRequest();
  await screen.findByText("MCA5001");
  // The title may appear more than once on the page, and getByText would throw in that case.
  expect(screen.getAllByText("Delete Virtual Multi-Currency Account").length).toBeGreaterThan(0);
});
