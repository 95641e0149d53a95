/*
 * Runs the access screens from end to end against a simulated bank. Each test opens a screen as a
 * certain user, works through it by its visible labels, and checks what is shown or what the bank
 * was sent. Some go on as another user, to see that an approved change has its effect elsewhere.
 * Tests that need a company without access first remove its entries from the shared grants array,
 * in place, so that other holders of the array see it too.
 */
import { grants } from "@sandbox/data/account-access";
import { act, cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { agree, back, enter, open, openNewestRequest, openTab, pick, press, rowOf, tick } from "@/test/open";

test("if an account and a transaction are removed from a user's access, the user can't use the account after the approval", async () => {
  await open("user-access-management-base", { as: "corpadminmaker" });
  await press("maker");
  await press("Map");
  await press("Edit");
  // The account was chosen before, so this click removes it.
  await tick(/9002/);
  await press("Next");
  await screen.findByRole("button", { name: "Save" });
  // Going back from the transactions leads to the accounts, which next has locked by setting
  // isMapped.
  await back();
  expect(await screen.findByRole("checkbox", { name: /9001/ }), "the accounts can't be changed any more").toBeDisabled();
  await press("Next");
  await tick("Map All Transactions to All Accounts"); // removes all transactions, as each chosen account has all of them
  await press("Save");
  // Two accounts are still chosen but have no transactions, so save refuses.
  expect(await screen.findByText(/before clicking on save/)).toBeVisible();
  await tick("Map All Transactions to All Accounts");
  expect(screen.getByRole("checkbox", { name: "Map All Transactions to All Accounts" })).toBeChecked();
  expect(screen.queryByText(/before clicking on save/)).toBeNull();
  // There is such a button for each account. Taking the first changes one account only.
  await userEvent.click(screen.getAllByRole("button", { name: "Details of Payments" })[0]!);
  await tick("International Transfer");
  await press("Save");
  await screen.findByRole("button", { name: "Confirm" }); // the form also shows the name, so the review has to be there first
  expect(screen.getByText("Meera Iyer")).toBeVisible();
  expect(await screen.findAllByText("xxxxxxxx9001"), "the account numbers look the same as for the approver").not.toHaveLength(0);
  await press("Confirm");
  await screen.findByText("Pending for Approval");

  await openNewestRequest("corpadmin");
  expect(await screen.findByText("Meera Iyer")).toBeVisible();
  // After the type, the mapping and the total of 3 come the mapped accounts before and after the
  // change: 3 and 2.
  expect(await rowOf(/^Current & Savings Auto 3 3 2$/)).toBeVisible();
  const changed = screen.getByText("Changes").parentElement!;
  // The \1 demands the same number twice, so "5 of 5" matches and "4 of 5" doesn't: the account
  // had all its transactions before.
  expect(within(changed).getByText(/9002$/).nextElementSibling?.querySelector("del")).toHaveTextContent(/^(\d+) of \1$/);
  const accounts = screen.getByRole("table", { name: "Current & Savings Account List" });
  // The removed account is still listed, now without an allowed transaction.
  expect(within(accounts).getByRole("row", { name: /9002/ })).toHaveTextContent(/0 of/);
  await press("Approve");
  await screen.findByText(/approved/i);

  await open("cheque-book-request", { as: "maker" });
  await userEvent.click(await screen.findByRole("combobox", { name: /account/i }));
  // The whole list is compared, so an option for 9002 would fail the test.
  expect((await screen.findAllByRole("option")).map(({ textContent }) => textContent)).toEqual([
    expect.stringContaining("9001"),
    expect.stringContaining("9003"),
  ]);
});

test("a company's first access contains the choice for each type of account, and the transactions allowed on each account", async () => {
  // Drops only this company's grants and leaves those of other parties.
  grants.splice(0, grants.length, ...grants.filter(({ partyId }) => partyId !== "000922"));
  await open("access-management-base", { as: "adminapprover" });
  await enter("Customer ID", "000922");
  await press("Fetch");
  expect(await screen.findByText("No accounts mapped for the party")).toBeVisible();
  await press("Map Accounts");
  await pick("Manual");
  await tick("Select All");
  // Only the first tab has been visited so far, so next refuses. Opening the other two is enough,
  // although there are no loans to choose.
  await press("Next");
  expect(await screen.findByText(/visiting the respective account type tabs above, before clicking on next/)).toBeVisible();
  await openTab("Term Deposit");
  await openTab("Loans");
  expect(screen.getByText("There are no accounts opened for the selected party in this account type")).toBeVisible();
  await press("Next");
  // Select All chose accounts but no transactions, so the first attempt to save fails.
  await press("Save");
  expect(await screen.findByText(/before clicking on save/)).toBeVisible();
  await press("Details of xxxxxxxx9221");
  await press("Details of Payments");
  await tick("International Transfer");
  await press("Save");
  await press("Confirm");
  await screen.findByText(/000922/);
  const allowed = [{ accountNumber: { value: "100500009221", displayValue: "xxxxxxxx9221" }, taskIds: ["PC_F_IT"] }];
  // Manual was picked once, on the first tab, yet it is sent for all six types. Types without an
  // allowed transaction are sent too, with an empty list.
  const partyAccountAccessDTOs = ["CSA", "LON", "TRD", "LER", "VER", "VRA"].map((accountType) => ({
    accountType,
    accessStatus: false,
    accountExclusionDTOs: accountType === "CSA" ? allowed : [],
  }));
  // The list has one element, so this also proves that the request was sent just once.
  expect(bank.sent("POST parties/000922/preferences/accountAccess")).toEqual([{ partyAccountAccessDTOs }]);
});

// Without party preferences, the way leads to the customer's profile, which has to show the right
// company and say what is absent.
test("a company without preferences has to get them first", async () => {
  await open("access-management-base", { as: "adminmaker" });
  await enter("Customer ID", "000933");
  await press("Fetch");
  await press("Customer Profile");
  expect(await screen.findByText(/Party Preference Does Not Exist/)).toBeVisible();
  expect(screen.getByText("Malwa Cotton Mills")).toBeVisible();
});

test("if a company has no access to accounts yet, an administrator who opens a user's access is led to the company's", async () => {
  grants.splice(0, grants.length, ...grants.filter(({ partyId }) => partyId !== "000922"));
  await open("user-access-summary", { as: "adminmaker", params: { partyId: "000922", userId: "buyer" } });
  expect(await screen.findByText("Account Access not maintained for the Party")).toBeVisible();
  await press("Customer Account Setup");
  expect(await screen.findByRole("radio", { name: "Auto" })).toBeVisible();
  // The user's name must be gone, as the form that opens is about the company and not the user.
  expect(screen.queryByText("buyer")).toBeNull();
});

test("a company's administrator sees the access of the company and of those linked to it, and can delete it", async () => {
  // The first read of the administrator's own party fails, which also covers trying again.
  bank.fail("GET me/party");
  await open("access-management-base", { as: "corpadmin" });
  await press("Try again");
  expect(await screen.findByText("000911-Kaveri Dye Works")).toBeVisible();
  expect(screen.getByText("No accounts mapped for the linked party")).toBeVisible();
  // This administrator has no field in which to enter a customer, as the company is already given.
  expect(screen.queryByRole("textbox")).toBeNull();
  await press("Map");
  await press("Delete");
  expect(await screen.findByText(/Access setup for party 000900-Sample Textiles Ltd\?/)).toBeVisible();
  await agree("Delete");
  await screen.findByText(/Customer Account Setup/);
  // Opened anew, so that the deletion is checked against what the bank now holds and not just
  // against the message.
  await open("access-management-base", { as: "corpadmin" });
  expect(await screen.findByText("No accounts mapped for the party")).toBeVisible();
});

test("accounts of a linked company can be mapped to the company, and then to one of its users", async () => {
  const tabs = ["Current & Savings", "Term Deposit", "Loans"];
  // Goes through both steps for the three types. The choice between Auto and Manual is made only
  // where withPolicy is true, which is for the user.
  const mapAll = async (withPolicy: boolean) => {
    for (const tab of tabs) {
      await openTab(tab);
      if (withPolicy) await pick("Manual");
      await tick("Select All");
    }
    // The linked company gets only the three needed types, without tabs for the optional ones.
    expect(screen.getAllByRole("tab")).toHaveLength(3);
    await press("Next");
    await screen.findByRole("heading", { name: "Transaction Mapping for Linked Party Accounts" });
    for (const tab of tabs) {
      await openTab(tab);
      await tick("Map All Transactions to All Accounts");
    }
    await press("Save");
  };
  await open("access-management-base", { as: "corpadmin" });
  await press("Map Accounts");
  // For the company no policy is picked, and next accepts that: an open choice stops only a user's
  // access to a linked party.
  await mapAll(false);
  expect(await screen.findByRole("checkbox", { name: "Map All Transactions" })).toBeChecked();
  await press("Confirm");
  await screen.findByText("Account-Transaction Mapping saved successfully.");
  // A partial comparison: it checks the types and their order, but not the entries' other
  // properties.
  expect(bank.sent("POST parties/000900/relations/accountAccess/000911")).toMatchObject([
    { linkedPartyAccountAccessDTOs: ["CSA", "LON", "TRD"].map((accountType) => ({ accountType })) },
  ]);
  // Removes the rendered page before the next one opens, so that queries don't find elements of
  // both.
  cleanup();

  await open("user-access-management-base", { as: "corpadmin" });
  await press("maker");
  await press("Map Accounts");
  // Visiting all tabs passes the first check in next, so the one for a missing choice is reached.
  for (const tab of tabs) await openTab(tab);
  await press("Next");
  expect(await screen.findByText("Account Transaction not set for all modules!")).toBeVisible();
  expect(screen.getByRole("tab", { name: tabs[0] })).toHaveAttribute("aria-selected", "true"); // the first tab without a choice
  await mapAll(true);
  await press("Confirm");
  await screen.findByText("Account-Transaction Mapping saved successfully.");
  cleanup();

  await open("cheque-book-request", { as: "maker" });
  await userEvent.click(await screen.findByRole("combobox", { name: /account/i }));
  // The user sees the linked company's account only because both levels now grant it.
  expect(await screen.findByRole("option", { name: /9111/ })).toBeVisible();
});

test("accounts of optional types are in the bank's order, and the user can leave without a question after choosing some", async () => {
  // Empties the list for all parties, so the form opens as new.
  grants.splice(0);
  const dashboard = await open("access-management-base", { as: "adminapprover" });
  // The load is started from outside a user event, so act is needed to let the rendering settle.
  await act(() => dashboard.loadNamed("party-access-exclusion", { partyId: "000900" }));
  await openTab("Liquidity Management - Real Account");
  const accounts = await screen.findByRole("table", { name: "Liquidity Management Enabled Account List" });
  const external = within(accounts).getAllByRole("row").slice(-3);
  // Sorting by currency would give EUR, INR, USD, so this order shows that the rows keep the
  // bank's.
  expect(external.map((row) => /USD|EUR|INR/.exec(row.textContent)?.[0])).toEqual(["USD", "EUR", "INR"]);
  // Liquidity management isn't a needed type. Choosing one of its accounts therefore doesn't count
  // as a change, and going back asks nothing.
  await tick(/0021/);
  await back();
  expect(await screen.findByRole("textbox", { name: "Customer ID" })).toBeVisible();
});

test("deposits are shown with their full numbers, and cancelling leads to the access of users", async () => {
  const dashboard = await open("access-management-base", { as: "adminmaker" });
  // With isEdited the form opens directly instead of the read-only page.
  await act(() => dashboard.loadNamed("party-access-exclusion", { partyId: "000900", isEdited: true }));
  await press("Next");
  await openTab("Term Deposit");
  const deposits = await screen.findByRole("table", { name: "Term Deposit Account List" });
  // Row 0 is the header. Twelve leading digits rule out a masked number such as xxxxxxxx9221.
  expect(within(deposits).getAllByRole("row")[1]).toHaveTextContent(/^\d{12}/);
  await back();
  // Nothing was altered, but editing counts as changed from the start, so the question appears.
  await press("Cancel");
  expect(await screen.findByText("Are you sure you want to cancel this transaction?")).toBeVisible();
  await press("Yes");
  // Cancelling leads to the users' screen even from a party's access.
  expect(await screen.findByRole("heading", { name: "User Account Setup" })).toBeVisible();
});
