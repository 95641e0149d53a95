/*
 * Opens the demand deposit widgets against a sandbox bank and checks what the user gets to see. A
 * test first changes the shared `accounts` in place, or replaces an answer of the bank with
 * `tell`, and then opens a widget by its name. This order matters, since the widgets read their
 * data when they are opened.
 */
import { loadAreas } from "@sandbox/bank";
import { accounts } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { beforeAll, expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { open, pick, press } from "@/test/open";

// `void` makes the hook resolve to undefined, because Vitest would run a returned function as a
// clean-up.
beforeAll(async () => void (await loadAreas())); // an area may book transactions when it's loaded

/** The customer's two open accounts. */
const household = () => accounts[0]!;
/**
 * A function, so that each call looks up the entry that the array holds at that moment.
 */
const salary = () => accounts[1]!;

test("balances are summed up by type of account, Islamic and conventional ones together", async () => {
  // The expected total for savings is 1,000.50 + 250 = 1,250.50.
  Object.assign(household(), { availableBalance: inr(1000.5) });
  Object.assign(salary(), { availableBalance: inr(250), ddaAccountType: "SAVINGS", module: "ISL" });
  // The copy keeps the module "ISL", so the current accounts have an Islamic total only. Its own
  // id tells it apart from the original.
  accounts.push({ ...salary(), id: { value: "1", displayValue: "x1" }, ddaAccountType: "CURRENT", availableBalance: inr(70) } as never);
  await open("accounts-overview");
  const rows = await screen.findAllByRole("listitem");
  // `textContent` joins the texts of a row without spaces between them.
  expect(rows.map((row) => row.textContent)).toEqual(["Savings2 AccountsNet Balance₹ 1,250.50", "Current1 AccountNet Balance₹ 70.00"]);
});

test("a summary without a total for conventional accounts shows the total of the Islamic ones", async () => {
  // The currency has to come from the Islamic total here, as there is no other.
  const items = [{ accountType: "SAVINGS", count: 1, totalISLActiveAvailableBalance: inr(70) }];
  tell("GET accounts/demandDeposit", () => ({ summary: { items } }));
  await open("accounts-overview");
  expect(await screen.findByRole("listitem")).toHaveTextContent("Savings1 AccountNet Balance₹ 70.00");
});

test("if the bank returns no summary, the accounts are counted, and their total is unknown", async () => {
  // Passes on the accounts alone, which makes `fetchSummary` count them.
  tell<{ accounts: object[] }>("GET accounts/demandDeposit", ({ accounts }) => ({ accounts }));
  await open("accounts-overview");
  // The dash stands for an unknown amount. A zero would claim that the accounts are empty.
  expect(await screen.findByRole("listitem")).toHaveTextContent("Savings2 AccountsNet Balance-");
});

test("a customer without an account is told so", async () => {
  // Emptied in place, because an imported binding can't be assigned to.
  accounts.length = 0;
  await open("accounts-overview");
  expect(await screen.findByText("You do not have any Savings and Current Account with us")).toBeVisible();
});

test("the card of an account opens its details", async () => {
  // The underscores only mirror the Indian grouping of digits; the number is 168000.
  Object.assign(salary(), { availableBalance: inr(1_68_000) });
  await open("demand-deposit-list");
  await press("Salary Account xxxxxxxx4122 Net Balance ₹ 1,68,000.00");
  expect(await screen.findByRole("heading", { name: /Salary Account/ })).toBeVisible();
});

// Both widgets show the same account, so one change to its status serves both runs.
test.each(["demand-deposit-list", "financial-summary"])("%s marks a dormant account", async (name) => {
  Object.assign(salary(), { status: "DORMANT" });
  await open(name);
  expect(await screen.findByText(/Dormant/)).toBeVisible();
});

test("the chart shows one kind of account at a time, without negative balances", async () => {
  // One of the two conventional accounts is negative, so only the other one is expected in the
  // chart.
  Object.assign(household(), { availableBalance: inr(-5) });
  Object.assign(salary(), { availableBalance: inr(1_68_000) });
  // This Islamic account makes the selector appear. The chart still starts with the conventional
  // ones.
  accounts.push({ ...salary(), id: { value: "1", displayValue: "x1" }, module: "ISL" } as never);
  await open("demand-deposit-analysis");
  const parts = async () => (await screen.findAllByRole("listitem")).map((part) => part.textContent);
  expect(await parts()).toEqual([expect.stringContaining("4122")]);
  expect(screen.getByText(/negative balance/)).toBeVisible();
  // 168,000 - 5 = 167,995, without the Islamic account.
  expect(screen.getByText("Total Net Balance"), "the total includes the negative balance").toHaveTextContent("₹ 1,67,995.00");
  await pick("1 Islamic");
  expect(await parts()).toEqual([expect.stringContaining("x1")]);
});

test("the total is shown even if all balances are negative", async () => {
  // Both balances go to `owed` and none to `parts`, and -5 twice makes the expected -10.
  for (const account of [household(), salary()]) Object.assign(account, { availableBalance: inr(-5) });
  await open("demand-deposit-analysis");
  expect(await screen.findByText("Total Net Balance")).toHaveTextContent("-₹ 10.00");
});

test("accounts in rupees and in dollars have separate totals", async () => {
  // The other account stays in rupees, so there is one total for each currency.
  Object.assign(salary(), { availableBalance: { amount: 90, currency: "USD" } });
  await open("demand-deposit-analysis");
  const totals = await screen.findAllByText("Total Net Balance");
  expect(totals.map(({ textContent }) => textContent)).toEqual([expect.stringContaining("₹"), "Total Net Balance$ 90.00"]);
});

test("closed accounts are counted, and listed when the user presses the card", async () => {
  // The first reading has to fail, or there would be no "Try again" to press.
  bank.fail("GET accounts/demandDeposit?status=CLOSED");
  await open("inactive-accounts-card");
  await press("Try again");
  const card = await screen.findByRole("button", { name: /Inactive Accounts 1/ });
  await userEvent.click(card);
  expect(await screen.findByText("xxxxxxxx4123 · Conventional")).toBeVisible();
});
