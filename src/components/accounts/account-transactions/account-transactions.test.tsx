/*
 * Runs the transaction screens against a simulated bank. `tell` alters one of its answers before a
 * screen is opened, and `bank.calls` records the requests, so tests can check both what is shown
 * and what was asked for. The helpers look up the table anew each time, since rows change after
 * every choice.
 */
import { fireEvent, screen, waitFor, within } from "@testing-library/react";
import { expect, onTestFinished, test } from "vitest";
import { getDate } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, press } from "@/test/open";

/**
 * Waits for the table and drops its header row, so the counts are those of transactions.
 */
const entries = async () =>
  within(await screen.findByRole("table", { name: "Activity List" }))
    .getAllByRole("row")
    .slice(1);
const descriptions = async () => (await entries()).map((row) => within(row).getAllByRole("cell")[1]!.textContent);

test("a customer can search the transactions of a period, see their totals and download them", async () => {
  await open("demand-deposit-transactions");
  expect(await entries()).toHaveLength(10);
  // The first row is the latest transaction, so the balance in its fifth cell must be the closing
  // balance.
  expect(await beside("Closing Balance:")).toContain(within((await entries())[0]!).getAllByRole("cell")[4]!.textContent);

  await choose("Period", "Previous Quarter");
  // The words match the description and the amount together. Three instalments of 31,500 remain,
  // which gives the debits of 94,500 expected below.
  await enter("Search", "home loan 31,500");
  await waitFor(async () => expect(await descriptions()).toEqual(Array(3).fill("Home Loan installment")));
  expect(await beside("Debits:")).toContain("₹ 94,500.00");
  // A filtered list doesn't add up to an opening balance, so none may be shown.
  expect(screen.queryByText("Opening Balance:")).toBeNull();

  // The search words stay in place, and no credit matches them.
  await choose("Type", "Credits Only");
  expect(await screen.findByText("No transactions found.")).toBeVisible();
  // The request carries the period and the type, and is sent even though the search leaves nothing
  // in the table.
  await press("Download CSV");
  await waitFor(() =>
    expect(bank.calls.at(-1)!.address).toMatch(
      /demandDeposit\/100100004121\/transactions\?searchBy=LQT.*transactionType=C.*media=text\/csv/,
    ),
  );
});

test("a search lists each transaction once, even if an instalment and its interest have the same number", async () => {
  await open("loan-transactions");
  await choose("Period", "Previous Quarter");
  // Three of the six entries are instalments. Rows with the same React key could stay behind or
  // appear twice after the search, which the count of three would reveal.
  await waitFor(async () => expect(await entries()).toHaveLength(6));
  await enter("Search", "installment");
  expect(await descriptions()).toEqual(Array(3).fill("Installment"));
});

test("totals in Kuwaiti dinars have three decimals", async () => {
  document.documentElement.dataset.bankLayer = "off"; // the bank's layer writes all amounts with two decimals
  // Runs even if the test fails, so that later tests have the bank's layer again.
  onTestFinished(() => void delete document.documentElement.dataset.bankLayer);
  const dinars = (amount: number) => ({ amount, currency: "KWD" });
  tell<{ items: object[] }>("GET accounts/demandDeposit/100100004121/transactions", ({ items }) => ({
    items: items.slice(0, 2).map((item, at) => ({
      ...item,
      transactionType: "C",
      amount: dinars([1.112, 2.223][at]!),
      runningBalance: dinars([13.336, 12.224][at]!),
    })),
  }));
  await open("demand-deposit-transactions");
  // 1.112 + 2.223 = 3.335, which two decimals would cut short.
  expect(await beside("Credits:")).toMatch(/3\.335$/);
  // The older entry left a balance of 12.224 after a credit of 2.223, so the period opened with
  // 10.001.
  expect(await beside("Opening Balance:")).toMatch(/10\.001$/);
});

test("a transaction in yen is found by its amount as it's shown", async () => {
  tell<{ items: object[] }>("GET accounts/demandDeposit/100100004121/transactions", ({ items }) => ({
    items: items.slice(0, 2).map((item, at) => ({ ...item, amount: { amount: [6254, 700][at], currency: "JPY" } })),
  }));
  await open("demand-deposit-transactions");
  expect(await entries()).toHaveLength(2);
  // With separators, with the currency sign and as plain digits: each form must find the 6254 and
  // leave out the 700.
  for (const words of ["6,254.00", "¥ 6,254.00", "6254"]) {
    await enter("Search", words);
    expect(await entries(), words).toHaveLength(1);
  }
});

test("the transactions of a date range are read once both dates are entered", async () => {
  await open("account-transactions", { params: { id: { value: "A4122" } } });
  await entries();
  // Counted before the period changes, so that a request for a range with only one date would be
  // noticed.
  const before = bank.calls.length;
  await choose("Period", "Select Date Range");
  await enter("From Date", "1 Jan 2020");
  // With an incomplete range there is no query, so the old transactions disappear as well.
  expect(screen.queryByRole("table")).toBeNull();
  expect(bank.calls).toHaveLength(before);
  await enter("To Date", "31 Jan 2020");
  expect(await screen.findByText("No transactions found.")).toBeVisible();
  expect(bank.calls.at(-1)!.address).toContain("A4122/transactions?searchBy=SPD&fromDate=2020-01-01&toDate=2020-01-31");
});

test("a printed statement contains all transactions", async () => {
  await open("demand-deposit-transactions");
  await choose("Period", "Select Date Range");
  await enter("From Date", "1 Jan 2020");
  await enter("To Date", formatDate(getDate()));
  // The button shows that only the first 50 entries are drawn so far, and its text gives the
  // total.
  const more = await screen.findByRole("button", { name: /^Show more... 1-50 of/ });
  const [, all] = /of (\d+) items/.exec(more.textContent)!;
  // Browsers send this event before they print; the table must then draw the rest without a press
  // on the button.
  fireEvent(window, new Event("beforeprint"));
  expect(await entries()).toHaveLength(Number(all));
});

test.each([
  ["loan-transactions", "loan/100150004151"],
  ["agri-loan-statement", "loan/100150004152"],
  ["term-deposit-transactions", "deposit/100130004131"],
  ["recurring-deposit-transactions", "deposit/D4141"],
])("%s reads the transactions of its own type of account", async (name, account) => {
  await open(name);
  // Once the entries are shown, the last recorded call is the one that read them.
  await entries();
  expect(bank.calls.at(-1)!.address).toContain(`accounts/${account}/transactions`);
});
