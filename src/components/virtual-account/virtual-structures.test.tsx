/*
 * Runs the structure pages against a sandbox bank and checks creation, change, deletion and search
 * through what the user sees. The helpers work with visible labels, and bank.sent shows which
 * requests went out. Several tests share the structure STR7001: its header is VA9001004, with
 * VA9001005 and VA9001006 below it, and VA9001007 below VA9001005.
 */
import { transactions } from "@sandbox/server/approval";
import { bookVirtual } from "@sandbox/virtual-accounts/data/virtual-accounts";
import { cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { agree, back, choose, enter, menu, open, openNewestRequest, press, rowOf } from "@/test/open";

/**
 * Links accounts to a parent through its row menu. The last button is looked up inside the dialog,
 * because the menu entry is called "Link" as well.
 */
async function link(parent: string, ...children: RegExp[]): Promise<void> {
  await menu(parent, "Link");
  const dialog = within(await screen.findByRole("dialog"));
  for (const name of children) await userEvent.click(await dialog.findByRole("checkbox", { name }));
  await userEvent.click(dialog.getByRole("button", { name: "Link" }));
}

test("a structure can contain only accounts that its real account can hold, and its approver sees the tree", async () => {
  const dashboard = await open("virtual-account-structure-create", { as: "maker" });
  await enter("Structure Code", "STR8001");
  await enter("Structure Name", "Customers");
  await choose("Real Account Number", /Operations/);
  await userEvent.click(await screen.findByRole("combobox", { name: "Header Account Number" }));
  // Accounts with another structure, currency or real account can't be chosen.
  expect((await screen.findAllByRole("option")).map(({ textContent }) => textContent!.slice(0, 9))).toEqual([
    "VA9001001",
    "VA9001002",
    "VA9001003",
    "VA9001008",
    "VA9001009",
  ]);
  await userEvent.click(screen.getByRole("option", { name: /VA9001008/ }));
  await press("Build Structure");
  // A header without linked accounts is refused, and the page stays open for the links that
  // follow.
  await press("Submit");
  await screen.findByText("Link at least one account to the header account.");
  // These three calls build a tree of four levels: VA9001008 holds VA9001001 and VA9001002,
  // VA9001001 holds VA9001003, and that one holds VA9001009.
  await link("VA9001008", /VA9001001/, /VA9001002/);
  await link("VA9001001", /VA9001003/);
  await link("VA9001003", /VA9001009/);
  // Removing VA9001003 takes VA9001009 along, since it hangs below it. The request further down
  // confirms this.
  await menu("VA9001003", "Remove");
  await press("Yes");
  // Leaving with unsaved links must raise the question, and "No" must keep them for the next
  // submission.
  dashboard.hideDetails();
  await screen.findByText("If you go back all changes made will be lost. Are you sure you want to go back?");
  await press("No");
  await press("Submit");
  await screen.findByText(/initiated a request to create a Virtual Accounts Structure/);
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // toMatchObject ignores extra properties but compares the length of arrays, so this also proves
  // that VA9001003 and VA9001009 are gone.
  expect(bank.sent("POST virtualAccounts/structures").at(-1)).toMatchObject({
    realAccountNo: "100300009001",
    accounts: [
      { virtualAccountNo: "VA9001008" },
      { virtualAccountNo: "VA9001001", parentAccountNo: "VA9001008" },
      { virtualAccountNo: "VA9001002", parentAccountNo: "VA9001008" },
    ],
  });
  bank.fail("GET virtualAccounts"); // the review then shows only the numbers
  await openNewestRequest();
  expect(await rowOf(/VA9001001/)).not.toHaveTextContent("0.00");
  // The second opening expects the texts of the account again, so the failure set above must end
  // with the first.
  await openNewestRequest();
  expect(await rowOf(/VA9001002/)).toHaveTextContent("Collections, Harbour Exports");
});

test("choosing another header asks before linked accounts are removed", async () => {
  await open("virtual-account-structure-create", { as: "maker" });
  await enter("Structure Code", "STR8002");
  await enter("Structure Name", "Customers");
  await choose("Real Account Number", /Operations/);
  await choose("Header Account Number", /VA9001008/);
  await press("Build Structure");
  await link("VA9001008", /VA9001001/);
  await back();
  // The question comes when the tree is built with the new header, not at the moment of choosing
  // it.
  await choose("Header Account Number", /VA9001009/);
  await press("Build Structure");
  await screen.findByText(/^The accounts you linked/);
  // "No" keeps what was linked, so returning to VA9001008 must show VA9001001 without linking it
  // again.
  await press("No");
  await choose("Header Account Number", /VA9001008/);
  await press("Build Structure");
  expect(await screen.findByText("VA9001001")).toBeVisible();
});

test("a structure shows the balances of its accounts, and can't be deleted while those below its header hold money", async () => {
  await open("virtual-structure-tree-view", { as: "maker", params: { structureCode: "STR7001" } });
  await menu("VA9001005", "View More");
  const details = within(await screen.findByRole("dialog"));
  // The three figures belong together: 144,000 of its own plus 29,400 from VA9001007 below it
  // makes 173,400. The expected texts group digits the Indian way, as in 1,44,000.00.
  expect((await details.findByText("Own Balance")).parentElement).toHaveTextContent("1,44,000.00");
  expect(details.getByText("Child Contributions").parentElement).toHaveTextContent("29,400.00");
  expect(details.getByText("Total Balance").parentElement).toHaveTextContent("1,73,400.00");
  await userEvent.keyboard("{Escape}");
  await press("Delete");
  await screen.findByText("Are you sure you want to delete this Virtual Accounts Structure?");
  await agree("Delete");
  await screen.findByText("Balance of all the child accounts should be zero to delete this structure");
  // The refusal must come before any request to delete this structure is sent.
  expect(bank.sent("DELETE virtualAccounts/structures/STR7001")).toEqual([]);
  // Unmounts the tree view, so that the queries below can't match its elements instead of those on
  // the edit page.
  cleanup();

  await open("virtual-account-structure-create", { as: "maker", params: { structureCode: "STR7001" } });
  await press("Build Structure");
  await press("Delete");
  await screen.findByText("Are you sure you want to delete this Virtual Account Structure?");
  await agree("Delete");
  await screen.findByText("Balance of all the child accounts should be zero to delete this structure");
});

test("the confirmation of a deletion names the structure, and the approver sees why the bank refuses it", async () => {
  // Booking these negative amounts empties the three accounts below the header, so the maker's
  // deletion gets as far as approval.
  for (const [number, amount] of [
    ["VA9001005", 144_000],
    ["VA9001006", 87_600],
    ["VA9001007", 29_400],
  ] as const)
    bookVirtual(number, -amount, "Moved");
  await open("virtual-structure-tree-view", { as: "maker", params: { structureCode: "STR7001" } });
  await press("Delete");
  await agree("Delete");
  await screen.findByText("Pending for Approval");
  expect(screen.getByText("STR7001")).toBeVisible();
  expect(screen.getByRole("button", { name: "Create More Structure" })).toBeVisible();
  expect(screen.getByRole("button", { name: "Go To Overview" })).toBeVisible();
  // Money arrives between request and approval: VA9001006 goes from 0 to 500, so the approval has
  // to fail although the maker's check passed.
  bookVirtual("VA9001006", 500, "Paid in");
  await openNewestRequest("director");
  await press("Approve");
  await screen.findByText("Balance of all the child accounts should be zero to delete this structure");
  expect(screen.getByText("STR7001")).toBeVisible();
  expect(screen.queryByText("Close")).toBeNull();
});

test("a structure can be found by an account in it", async () => {
  await open("virtual-structure-search", { as: "maker" });
  await enter("Account number", "VA9001001");
  await press("Search");
  expect(await screen.findByText("No data to display.")).toBeVisible();
  // VA9001007 is neither the header nor directly below it, so a match shows that the search
  // reaches deeper accounts. VA9001001 above belongs to no structure and finds nothing.
  await enter("Account number", "VA9001007");
  await press("Search");
  expect(await rowOf(/STR7001/)).toHaveTextContent("Shops");
});

test("editing starts with the current structure, and the approver also sees removed accounts", async () => {
  const dashboard = await open("virtual-account-structure-create", { as: "maker", params: { structureCode: "STR7001" } });
  await screen.findByDisplayValue("Shops");
  expect(dashboard.beforeBack?.()).toBeUndefined(); // nothing would be lost
  await press("Build Structure");
  // VA9001007 goes together with VA9001005, its parent, which leaves the header and VA9001006 for
  // the request.
  await menu("VA9001005", "Remove");
  await press("Yes");
  await press("Submit");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  expect(bank.sent("PUT virtualAccounts/structures/STR7001").at(-1)).toMatchObject({
    accounts: [{ virtualAccountNo: "VA9001004" }, { virtualAccountNo: "VA9001006", parentAccountNo: "VA9001004" }],
  });
  expect(transactions[0]!.taskDTO.id).toBe("VAMS_M_UVAS");
  await openNewestRequest();
  // The request no longer contains VA9001007, so its row shows that the review adds removed
  // accounts to the ones sent.
  await rowOf(/VA9001007/);
  cleanup();
});
