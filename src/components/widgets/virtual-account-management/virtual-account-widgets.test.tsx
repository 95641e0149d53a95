/*
 * Tests the widgets at two levels. The first tests call the pure functions for picking, lining up
 * and grouping balances with small made-up lists. The later ones open whole screens against a
 * simulated bank, choose and press as a user would, and check both the page and the requests that
 * were sent. Their expected names and amounts depend on the simulated bank's data.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { getDate } from "@/base-models/dates";
import type { StoredVirtualAccount } from "@/records/virtual-accounts";
import { bank, tell } from "@/test/bank";
import { back, beside, choose, open, openNewestRequest, press } from "@/test/open";
import { largestOf, linesOf } from "./model";
import { rangesOf } from "./virtual-account-cash-position/ranges";

/**
 * Fills in three fields and casts the rest away, so it suits functions that read nothing else from
 * an account.
 */
const account = (virtualAccountNo: string, availableBal: number, currency = "INR") =>
  ({ virtualAccountNo, availableBal, currency }) as StoredVirtualAccount;

// Sorted by balance, B (70) and E (50) come first. C, D, F and G tie at 30 for three remaining
// places, so the order of the list decides and G drops out. X has the highest balance but is in
// another currency.
test("the five largest accounts of a currency are returned and, of equal ones, those that the bank lists first", () => {
  const accounts = [
    ["A", 10],
    ["B", 70],
    ["C", 30],
    ["D", 30],
    ["E", 50],
    ["F", 30],
    ["G", 30],
  ] as const;
  const found = largestOf([account("X", 900, "USD"), ...accounts.map(([number, balance]) => account(number, balance))], "INR");
  expect(found.map(({ virtualAccountNo }) => virtualAccountNo).join("")).toBe("BECDF");
  expect(largestOf([account("X", 900, "USD")], "INR")).toEqual([]);
});

// NEW is listed first but has no balance in February. The dates must be merged and sorted across
// accounts, with undefined filling the gap. Otherwise its 900 would slide to the February date.
test("each balance is shown at its own date, even if the largest account was opened last", () => {
  const balances = (...found: [string, number][]) => found.map(([valueDate, availableBal]) => ({ valueDate, availableBal }));
  const lines = linesOf([
    { virtualAccountNo: "NEW", currency: "INR", balances: balances(["2026-03-31", 900]) },
    { virtualAccountNo: "OLD", currency: "INR", balances: balances(["2026-02-28", 20], ["2026-03-31", 30]) },
  ]);
  expect(lines).toEqual({
    dates: ["2026-02-28", "2026-03-31"],
    series: [
      { name: "NEW", values: [undefined, 900] },
      { name: "OLD", values: [20, 30] },
    ],
  });
});

// The helper leaves out empty ranges, so the expected lists name just those that hold accounts.
test("a balance on the border between two ranges belongs to the lower one", () => {
  const ranges = (...balances: number[]) =>
    rangesOf(balances.map((balance, at) => account(`${at}`, balance))).flatMap(({ name, accounts }) =>
      accounts.length ? [`${name}: ${accounts.length}`] : [],
    );
  // Both 0 and 10,000 fall in the first range, and one hundredth more moves to the next. Likewise
  // 50,000 stays in "40K to 50K" and 50,001 goes above.
  expect(ranges(0, 10_000, 10_000.01, 50_000, 50_001)).toEqual(["0 to 10K: 2", "10K to 20K: 1", "40K to 50K: 1", "Above 50K: 1"]);
  // The lower end is rounded down to whole thousands: -2,500 gives -2.5 and then -3. Rounding
  // towards zero would name a range that doesn't contain the balance.
  expect(ranges(-2_500, 1)).toEqual(["-3K to 0: 1", "0 to 10K: 1"]);
});

test("balance trends can be requested once an entity and a currency are chosen, and a message says if there is no account", async () => {
  await open("virtual-account-balance-trends", { as: "viewer" });
  await choose("Virtual Entity", /Shops/);
  // With the entity alone chosen, the button must not be there yet.
  expect(screen.queryByRole("button", { name: "View Trends" })).toBeNull();
  await choose("Currency", "INR");
  await press("View Trends");
  const table = await screen.findByRole("table", { name: "Balance Trends of Virtual Accounts" });
  expect(
    within(table)
      .getAllByRole("columnheader")
      .map(({ textContent }) => textContent),
  ).toEqual(["VA9001001", "VA9001005", "VA9001006", "VA9002001", "VA9001007"]);
  expect(within(table).getAllByRole("row").at(-1)).toHaveTextContent("2,20,800.00");
  // No account is found for this currency, so the reading gives null and the dialog appears in
  // place of a chart.
  await choose("Currency", "GBP");
  await press("View Trends");
  await screen.findByText("No Virtual Accounts available for display. Please try a different combination");
  await press("Ok");
});

test("money is moved today if the bank returns no other date", async () => {
  // Replaces the bank's answer with an empty object, so the form has to fall back on today's date.
  tell("GET payments/currentDate", () => ({}));
  await open("virtual-account-move-money", { as: "maker" });
  await choose("Real Account", /Operations/);
  await choose("Transfer From", /VA9001003/);
  await choose("Transfer To", /VA9001001/);
  await userEvent.type(screen.getByRole("textbox", { name: "Amount" }), "10");
  await press("Move Money");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  expect(bank.sent("POST virtualAccounts/transfers")).toMatchObject([{ intbks: { valueDate: getDate("ISO_DATE") } }]);
});

test("money can be moved between virtual accounts of the same real account and currency, and the approver sees the same details", async () => {
  await open("virtual-account-move-money", { as: "maker" });
  await choose("Real Account", /Operations/);
  await choose("Transfer From", /VA9001003/);
  await screen.findByText(/Balance : .*13,800\.00/);
  await choose("Transfer To", /VA9001001/);
  await screen.findByText(/Balance : .*2,20,800\.00/);
  // One hundredth more than the balance of 13,800.00. The form warns but doesn't block the
  // request.
  await userEvent.type(screen.getByRole("textbox", { name: "Amount" }), "13800.01");
  await screen.findByText(/This exceeds today's account balance/);
  await press("Move Money");
  await press("Confirm"); // the bank decides whether the balance is sufficient
  await screen.findByText("The account's balance is too low.");
  await back();
  // Three backspaces turn 13800.01 into 13800, exactly the balance, which the bank accepts.
  await userEvent.type(await screen.findByRole("textbox", { name: "Amount" }), "{Backspace}{Backspace}{Backspace}");
  await press("Move Money");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  expect(screen.queryByText(/Balance :/)).toBeNull(); // the balances change with the transfer
  // The last request is checked, as the refused attempt was sent before it.
  expect(bank.sent("POST virtualAccounts/transfers").at(-1)).toEqual({
    intbks: {
      txnBranch: "1003",
      realCustomerNo: "000900",
      realAccountNo: { value: "100300009001", displayValue: "xxxxxxxx9001" },
      txnVirtualAccountNo: "VA9001003",
      offsetVirtualAccountNo: "VA9001001",
      txnVirtualAccountCcy: "INR",
      offsetVirtualAccountCcy: "INR",
      txnAmount: 13800,
      offsetAmount: 13800,
      txnTrnCode: "VMD",
      offsetTrnCode: "VMC",
      drCr: "D",
      valueDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    },
  });
  await openNewestRequest();
  expect(await beside("Transfer From")).toMatch(/Travel Expenses.*VA9001003.*13,800\.00/s);
  // Removes the approver's screen so that the next queries don't find its elements. Sending the
  // same data again must then bring up the notice about a repeated request.
  cleanup();
  await open("review-move-money", { as: "maker", params: { data: bank.sent("POST virtualAccounts/transfers").at(-1) } });
  await press("Confirm");
  await screen.findByText(/Meera Iyer \(maker\) made the same request/);
});

// The new debit account is the one already chosen for credit. Keeping it would leave the same
// account on both sides, so the field must become empty. The check waits because the field is
// updated after the choice.
test("choosing another debit account clears the credit account", async () => {
  await open("create-move-money", { as: "maker" });
  await choose("Real Account Number", /Operations/);
  await choose("Transfer From", /VA9001003/);
  await choose("Transfer To", /VA9001001/);
  await choose("Transfer From", /VA9001001/);
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Transfer To" })).toHaveValue(""));
});
