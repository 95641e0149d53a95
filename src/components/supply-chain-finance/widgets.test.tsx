/*
 * Tests the widgets for the invoice timeline, maturing finances and overdue invoices by what their
 * tables and tabs show. A test opens one widget as a given user and checks its figures; where it
 * then switches the tab, currency or list, it checks the screen again.
 */
import { screen, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, open, openTab, pick, press } from "@/test/open";

/**
 * Returns the text of the one row whose name starts with `row`. The text becomes part of a
 * pattern, so special characters would need escaping.
 */
const figure = async (table: string, row: string) =>
  (await within(await screen.findByRole("table", { name: table })).findByRole("row", { name: new RegExp(`^${row}`) })).textContent;

test("outstanding amounts are added up by due date, in the chosen currency", async () => {
  await open("invoices-timeline-widget", { as: "approver" });
  expect(await screen.findByRole("tab", { name: "Total Receivables (₹\u00a014,01,000.00)" })).toHaveAttribute("aria-selected", "true");
  expect(await figure("Invoice Timeline", "Overdue")).toContain("1,00,000.00");
  // 189,000 + 150,000 + 5,000 dollars at 83.20.
  expect(await figure("Invoice Timeline", "Due in 30-60 days")).toContain("7,55,000.00");
  await openTab(/Total Payables/);
  expect(await figure("Invoice Timeline", "Overdue")).toContain("88,000.00");
  await choose("Currency", "US Dollar");
  // \s also matches the no-break space after the currency sign.
  expect(await screen.findByRole("tab", { name: /Total Receivables \(\$\s16,838\.71/ })).toHaveAttribute("aria-selected", "true");
});

test("a company that is only a buyer sees its payables first", async () => {
  await open("invoices-timeline-widget", { as: "buyer" });
  expect(await screen.findByRole("tab", { name: /Total Payables/ })).toHaveAttribute("aria-selected", "true");
});

test.each([
  ["can't be read", () => bank.fail("GET forex/rates")],
  ["has no price", () => tell("GET forex/rates", () => ({ exchangeRateDetails: [{}] }))],
])("finances are shown by maturity, and if a rate %s, the currency is named as missing", async (_, withoutRate) => {
  await open("finance-maturing-widget", { as: "approver" });
  expect(await figure("Financed Invoices", "30-60")).toContain("1,20,000.00");
  // "Days" finds the header row, which names the currency.
  expect(await figure("Financed Invoices", "Days")).toContain("Amount in INR");
  // Only now, after the rupee figures have been checked, as the switch to dollars is what needs
  // the rate.
  withoutRate();
  await choose("Currency", "US Dollar");
  expect(await screen.findByText(/their rate isn't known: INR/)).toBeVisible();
});

test("overdue invoices are listed for receivables and payables", async () => {
  await open("overdue-invoices-widget", { as: "approver" });
  const list = within(await screen.findByRole("table", { name: "overdue Table" }));
  // The $ ties the 12 to the end of the row, so a 12 elsewhere in it doesn't count.
  expect((await list.findByText("ST-2398")).closest("tr")).toHaveTextContent(/1,00,000\.00.*12$/);
  await pick("Payables");
  expect((await list.findByText("MCM-112")).closest("tr")).toHaveTextContent(/88,000\.00.*7$/);
  await press("View All Invoices");
  // Payables were picked last, so the full list opens in the buyer's role.
  expect(await screen.findByRole("radio", { name: "Buyer" })).toBeChecked();
});
