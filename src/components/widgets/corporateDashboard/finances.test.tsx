/*
 * Tests the finance widgets against the sandbox bank, mostly through the screen: accounts, credit
 * lines, financial position and quick links. `open` shows a widget as a given user, and `rows`
 * turns a table, or a chart's figures, into arrays of texts to compare. Some tests change sandbox
 * data before opening a widget, so that its first request already sees the change. The last test
 * calls `ringsOf` directly, since the shares of a ring are plain numbers.
 */
import { grants } from "@sandbox/data/account-access";
import { accounts } from "@sandbox/data/accounts";
import { parties } from "@sandbox/data/parties";
import { users } from "@sandbox/data/users";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { decideAll } from "@/components/approvals/model";
import { uploadForm } from "@/components/file-upload/upload-form";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { fetchWaitingRequests } from "@/records/approvals";
import { bank } from "@/test/bank";
import { beside, choose, menu, open, openTab, press } from "@/test/open";
import { ringsOf } from "./financial-overview/rings";

/** Returns the texts of a table's cells, row by row. */
const rows = async (name: string) => {
  // Waits for the table, so callers needn't. The header is row 0, which makes `[1]` the first row
  // of data.
  const table = await screen.findByRole("table", { name });
  return within(table)
    .getAllByRole("row")
    .map((row) => [...row.children].map(({ textContent }) => textContent));
};

test("a company sees its accounts by type, opens a transaction for one of them, and downloads the list", async () => {
  // The download ends in a click on a link; the empty implementation records it without letting
  // the test environment navigate.
  const saved = vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(() => {});
  const dashboard = await open("account-financial-summary", { as: "maker" });
  expect(await screen.findByText("Account Summary (6)")).toBeVisible();
  await openTab("Loans (1)");
  expect((await rows("Loan Accounts Summary"))[1]).toEqual(expect.arrayContaining(["Working Capital Loan", "10.2%"]));
  await press("Download");
  await waitFor(() => expect(saved).toHaveBeenCalled());
  // Loans have an endpoint of their own, so the request has no `module`, unlike the one for
  // recurring deposits below.
  expect(bank.sent("GET accounts/loan?media=application/pdf")).toHaveLength(1);
  await menu(/Actions/, "Repayment");
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "loan-repayment" }));
  // Removes the first widget from the page, so that the queries after the next `open` can't find
  // its tabs and buttons.
  cleanup();
  await open("account-financial-summary");
  await openTab("Recurring Deposits (1)");
  await press("Download");
  await waitFor(() => expect(bank.sent("GET accounts/deposit?media=application/pdf&module=RD")).toHaveLength(1));
});

test("a matured recurring deposit can be closed, but not topped up", async () => {
  // Changed in the sandbox's own record before the widget opens, because the actions are worked
  // out from the accounts it reads.
  accounts.find(({ id }) => id.value === "100340009041")!.status = "MATURED";
  await open("account-financial-summary", { as: "maker" });
  await openTab("Recurring Deposits (1)");
  await press(/Actions/);
  // Of the seven actions for recurring deposits, the ones for amending, topping up and paying
  // instalments are gone. The comparison also fixes the order.
  expect((await screen.findAllByRole("menuitem")).map(({ textContent }) => textContent)).toEqual([
    "Recurring Deposit Details",
    "RD Redemption",
    "View RD Statement",
    "Request Statement",
  ]);
});

/**
 * Approves just the waiting payments to this beneficiary, so that the balance falls by a known
 * amount.
 */
const approve = async () => {
  const payments = await fetchWaitingRequests("approval", "PAYMENTS");
  await decideAll(
    payments.filter(({ creditAccountName }) => creditAccountName === "Cotton Mills"),
    "APPROVE",
    "",
  );
};

const upload = async (dashboard: DashboardModel) => {
  const form = uploadForm(dashboard);
  // Comes before the fields are filled in and the file is sent, as the form is used here without a
  // screen to open it.
  await form.read.read();
  // The values stand in the order of the columns in `head`. The date is today's in UTC, as
  // `toISOString` gives it.
  const payment = `100300009001,330055667788,Cotton Mills,NRTH0000101,NEFT,212000,INR,${new Date().toISOString().slice(0, 10)},Invoice`;
  const head = "debitAccount,creditAccount,beneficiaryName,bankCode,network,amount,currency,valueDate,remarks";
  // `amount` repeats the 212,000 of the single payment in the file.
  Object.assign(form, { fileIdentifier: "SUPPLIERS", file: [new File([`${head}\n${payment}`], "may.csv")], amount: 212_000 });
  await form.upload();
};

test.each([
  ["is approved", "director", approve],
  ["is carried out from a file", "founder", upload],
])("balances are updated when a payment %s on the same dashboard", async (_, as, pay) => {
  const dashboard = await open("account-financial-summary", { as });
  const balance = async () => {
    // Takes the first rupee amount in the first row of data. Joining the cells puts a comma
    // between them, so the match may end in one; removing all commas deals with that and with the
    // grouping of digits.
    const [, shown] = /₹ ([\d,.]+)/.exec((await rows("Current & Savings Accounts Summary"))[1]!.join())!;
    return Number(shown!.replaceAll(",", ""));
  };
  // Must be read before paying, as the test compares the fall and not a fixed balance.
  const before = await balance();
  await pay(dashboard);
  // The table is queried afresh on each attempt, because the new balance appears only after the
  // accounts have been read again.
  await waitFor(async () => expect(await balance()).toBe(before - 212_000));
});

test("a credit line shows how much is used and how much remains", async () => {
  await open("credit-line", { as: "maker" });
  // The cells are the line, the amount used and the amount remaining: 14,50,000 and 25,50,000 make
  // up a limit of 40,00,000.
  expect(await rows("Credit Line Usage")).toContainEqual(["LCREDIT1", "₹ 14,50,000.00", "₹ 25,50,000.00"]);
});

test("a user with access to a linked company's accounts can see the credit lines and the net worth of each company", async () => {
  const everyLoan = [{ accountType: "LON" as const, accessStatus: true, accountExclusionDTOs: [] }];
  const linked = { partyId: parties.company.id.value, ownerId: parties.dyeWorks.id.value, entries: everyLoan };
  // Access is granted twice, once to the company and once to the user within it.
  grants.push(linked, { ...linked, user: users.find(({ userName }) => userName === "maker")! });
  await open("credit-line", { as: "maker" });
  // Four credit lines and the header.
  expect(await rows("Credit Line Usage")).toHaveLength(5);
  await choose("Currently displaying data for", "Kaveri Dye Works");
  expect(await rows("Credit Line Usage")).toEqual([expect.anything(), ["MACHINES1", "₹ 22,00,000.00", "₹ 8,00,000.00"]]);
  cleanup();
  await open("financial-position", { as: "maker" });
  await choose("Currently displaying data for", "Kaveri Dye Works");
  // The grant covers loans alone, so no assets of the linked company count and its net worth is
  // minus its debt of 22,00,000.
  expect(await beside("Net Worth")).toContain("-₹ 22,00,000.00");
});

test("a customer without credit lines is told so", async () => {
  await open("credit-line", { as: "newcomer" });
  expect(await screen.findByText("No Credit Lines Available")).toBeVisible();
});

test("the position by currency shows assets and debts in the accounts' own currency", async () => {
  await open("widgets/corporateDashboard/financial-position-currency", { as: "maker" });
  expect(await rows("Position By Currency")).toContainEqual(["USD", "$ 48,000.00", "$ 0.00"]);
});

test("a customer without debts sees zero for each kind of debt", async () => {
  await open("financial-position", { as: "newcomer" });
  const parts = async (name: string) => (await screen.findByText(name)).parentElement!.textContent;
  // The texts run together without spaces because `textContent` joins the elements; the pattern
  // thus also checks the order.
  expect(await parts("Liabilities")).toMatch(/Over Draft₹ 0\.00Loans and Finances₹ 0\.00/);
});

test("quick links depend on the type of the chosen account, and open with that account", async () => {
  const dashboard = await open("account-quick-links", { as: "maker" });
  expect(await screen.findByRole("button", { name: "Cheque Book Request" })).toBeVisible();
  await choose("Select Account", "Working Capital");
  expect(await screen.findByRole("button", { name: "Repayment" })).toBeVisible();
  // The old links must be gone, not just joined by the new ones. `queryByRole` gives null where
  // `findByRole` would fail.
  expect(screen.queryByRole("button", { name: "Cheque Book Request" })).toBeNull();
  await choose("Select Account", "Recurring Deposit");
  await press("Redemption");
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "rd-redeem", params: { id: { displayValue: "xxxxxxxx9041" } } }));
});

// `shares` lists liabilities before assets, and `owed` lists loans before the overdraft. In the
// second case, debts of 75 + 25 against assets of 300 give 100 / 400 = 0.25, and loans are 75 /
// 100 = 0.75 of the debts. The last two cases cover division by zero.
test.each([
  { assets: 300, loans: 100, overdrawn: 0, shares: [0.25, 0.75], owed: [1, 0] },
  { assets: 300, loans: 75, overdrawn: 25, shares: [0.25, 0.75], owed: [0.75, 0.25] },
  { assets: 300, loans: 0, overdrawn: 0, shares: [0, 1], owed: [0, 0] },
  { assets: 0, loans: 0, overdrawn: 0, shares: [0, 0], owed: [0, 0] },
])("with assets of $assets, loans of $loans and an overdraft of $overdrawn, each ring has the right share", (given) => {
  const liabilitiesAmount = given.loans + given.overdrawn;
  const whole = ringsOf(
    {
      totalCASAPositiveAmount: given.assets,
      totalCASANegativeAmount: -given.overdrawn,
      totalTDAmount: 0,
      totalLoanAmount: given.loans,
      totalCreditCardAmount: 0,
      cardCreditAmount: 0,
      assetsAmount: given.assets,
      liabilitiesAmount,
      netWorth: given.assets - liabilitiesAmount,
    },
    "INR",
  );
  const sharesOf = ({ parts = [] }: typeof whole) => parts.map(({ share }) => share);
  // `parts[0]` of the whole is the ring for liabilities. The whole has a share of 1 even when all
  // amounts are 0.
  expect([whole.share, sharesOf(whole), sharesOf(whole.parts![0]!)]).toEqual([1, given.shares, given.owed]);
});
