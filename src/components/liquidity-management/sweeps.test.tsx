/*
 * Tests the periods that sweeps are listed for, and the pages that show sweeps, notifications and
 * positions. The first tests only calculate dates. The others open a page, and one component is
 * then loaded after another on the same dashboard, so later steps see what earlier ones did at the
 * bank.
 */
import { accounts } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { ledger } from "@sandbox/data/ledger";
import { screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { tell } from "@/test/bank";
import { choose, open, pick, press, rowOf } from "@/test/open";
import { monthsUpTo, sweepPeriod } from "./sweeps";

// In the last case, five months before 31 July would be 31 February. That month has 28 days in
// 2026, so the three extra days run over to 3 March. The other two cases keep their day.
test.each([
  ["2026-12-19", "2026-07-19"],
  ["2026-03-10", "2025-10-10"],
  ["2026-07-31", "2026-03-03"],
])("five months up to %s begin on %s", (toDate, fromDate) => {
  expect(monthsUpTo(toDate, 5)).toEqual({ fromDate, toDate });
});

test("the log covers a whole month, even if one of the two months is shorter", () => {
  // Here the day doesn't run over but stops at the end of the shorter month: 31 May goes back to
  // 30 April. Upcoming sweeps look ahead instead, from 31 January to 28 February.
  expect(sweepPeriod("S", "2026-05-31")).toEqual({ fromDate: "2026-04-30", toDate: "2026-05-31" });
  expect(sweepPeriod("upcoming", "2026-01-31")).toEqual({ fromDate: "2026-01-31", toDate: "2026-02-28" });
});

test("a resumed structure can be executed, and the sweep appears in the log and in the ledger of both accounts", async () => {
  // The current balance, which is higher than the available one.
  accounts.find(({ id }) => id.value === "100300009001")!.currentBalance = inr(98_765_432.1);
  const dashboard = await open("view-structure", { as: "founder", params: { structureId: "LMS000101" } });
  expect(await screen.findByText("₹ 9,87,65,432.10")).toBeVisible();
  await pick("Tabular View");
  expect(await rowOf(/Operations/)).toHaveTextContent("₹ 9,87,65,432.10");
  await press("Resume Structure");
  await press("Proceed");
  await screen.findByText("Structure resumed successfully");
  // Loads the structure again, as it can be executed only after it was resumed.
  await dashboard.loadComponent("view-structure", { structureId: "LMS000101" });
  await press("Execute Structure");
  await press("Proceed");
  await screen.findByText("Structure executed successfully");
  // An execution adds two entries at the end of the ledger: a debit of the one account and a
  // credit of the other, with the same amount.
  expect(ledger.slice(-2).map(({ key, transactionType, amount }) => [key.accountId, transactionType, amount.amount])).toEqual([
    ["100300009001", "D", 880_000],
    ["100300009002", "C", 880_000],
  ]);

  await press("Sweep Log");
  // The log begins with the latest sweep, so the first matching row is the one just executed.
  const [newest] = await screen.findAllByRole("row", { name: /Payroll funding/ });
  expect(newest).toHaveTextContent(/Fixed AmountSweepxxxxxxxx9001₹ 8,80,000.00.*xxxxxxxx9002₹ 8,80,000.00/);
  expect(screen.getAllByRole("row", { name: /Collections abroad/ })[0]).toHaveTextContent(/€ 14,000\.00.*\$ 15,211\.53/);
  await choose("Status", "Upcoming");
  await press("Refresh");
  // The old rows may stay until the answer arrives, hence the wait. Upcoming sweeps have no
  // columns for amounts, so no rupee sign may remain.
  await waitFor(() => expect(screen.getAllByRole("row", { name: /Payroll funding/ })[0]).not.toHaveTextContent("₹"));
  await choose("Status", "Exception");
  await press("Refresh");
  expect(await screen.findByText("Exception Message")).toBeVisible();
});

test("the overview shows notifications, positions by currency, and assets and liabilities", async () => {
  const dashboard = await open("notification-details", { as: "maker" });
  const notices = await screen.findByRole("table", { name: "Notification Details" });
  // One row for the column headers and three for notifications; "View All" then brings up older
  // ones.
  expect(within(notices).getAllByRole("row")).toHaveLength(1 + 3);
  expect(within(notices).getAllByRole("row")[1]).toHaveTextContent("Structure Payroll funding was paused.");
  await press("View All");
  expect(await screen.findByText("Structure Last season was created.")).toBeVisible();

  await dashboard.loadComponent("position-by-currency");
  expect(await rowOf(/USD/)).toHaveTextContent("$ 2,30,400.00");
  await dashboard.loadComponent("assets-and-liabilities");
  await choose("Currency", "EUR");
  expect(await rowOf(/Liabilities € 3,871.68/)).toBeVisible();
});

test("a structure without a key or a sweep without an amount doesn't break the rest of a page", async () => {
  // Empties the key of the first structure only, and leaves the others as they were.
  tell<{ jsonNode: { structureList: object[] } }>("GET liquidityManagement/structure/details", ({ jsonNode: { structureList } }) => ({
    structureList: [{ ...structureList[0], structureKey: {} }, ...structureList.slice(1)],
  }));
  // Likewise takes the amount from the first sweep only, so the other rows show whether the page
  // still works.
  tell<{ jsonNode: { sweepLogList: object[] } }>("GET liquidityManagement/sweepLogs", ({ jsonNode: { sweepLogList } }) => ({
    sweepLogList: [{ ...sweepLogList[0], sweepAmount: undefined }, ...sweepLogList.slice(1)],
  }));
  const dashboard = await open("view-sweep-log", { as: "maker" });
  await choose("Structure", "Collections abroad");
  await dashboard.loadComponent("top-five-sweeps");
  expect((await screen.findAllByRole("row", { name: /^Payroll funding/ })).length).toBeGreaterThan(0);
});
