/*
 * Checks the currency converter, the page that links to published rates, and the deposit
 * calculator, by acting as a user would and reading what appears. The first case signs in and
 * renders the widget itself, the second opens it as a page, and the third goes in as a visitor.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { Component } from "@/framework/component";
import { bank, signIn } from "@/test/bank";
import { beside, choose, enter, open, press } from "@/test/open";
import { show } from "@/test/show";
import { visit } from "@/test/visit";

test("on a dashboard, an amount is converted at the bank's rate, which is cleared when the currency changes", async () => {
  signIn("retail");
  show(<Component name="forex-calculator" family="widgets/calculators" />, { isDashboard: true });
  await press("Calculate Rate");
  expect(await screen.findByText("You must select a foreign currency")).toBeVisible();
  await choose("Foreign Currency", "U.S. DOLLAR");
  // Only the foreign currency was chosen, so INR here shows that the local one is filled in
  // automatically. The rate stays 0 until it is asked for.
  expect(screen.getByText("@ 1 USD = 0 INR")).toBeVisible();
  await press("Calculate Rate");
  expect(await screen.findByText("@ 1 USD = 83.2 INR")).toBeVisible();
  await enter("Amount", "250");
  // 250 × 83.2 = 20,800, recalculated while typing, without another press of the button.
  expect(screen.getByText("₹ 20,800.00")).toBeVisible();
  await choose("Foreign Currency", "EURPPEAN UNION");
  expect(screen.getByText("@ 1 EUR = 0 INR")).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Amount" })).toHaveValue("1");
});

test("opened as a page, the calculator links to the rates that the bank publishes", async () => {
  await open("forex-calculator");
  expect(screen.getByRole("heading", { name: "Exchange Rate Inquiry" })).toBeVisible();
  const link = await screen.findByRole("link", { name: "Click here to view Exchange Rate" });
  expect(link).toHaveAttribute("href", "/sandbox/portal/EXCHANGE_RATE_URL?from=bank");
});

test("a visitor sees a deposit's interest, and what is paid out and renewed when it matures", async () => {
  await visit("widgets/calculators", "td-calculator");
  await enter("Amount", "100000");
  await enter("Months", "12");
  await press("Calculate");
  expect(await screen.findByText("7.1%")).toBeVisible();
  const earned = await beside("Interest Earned");
  await choose("Maturity Instruction", "Renew Principal and Pay Out the Interest");
  // Paying out the interest leaves exactly the earned amount, while the deposit of 100,000 is
  // renewed.
  expect(await beside("Paid Out on Maturity")).toContain(earned);
  expect(await beside("Renewed on Maturity")).toContain("₹ 1,00,000.00");
  // A list with one call also proves that changing the maturity instruction didn't ask the bank
  // again.
  expect(bank.sent("POST cz/v1/tdcalculator/calculate")).toEqual([
    { tdDepositAmt: 100_000, productCode: "TD01", tdCodProd: "TD01", tdDepositTermMths: 12, tdDepositTermDays: 0, flagTermUnit: "C" },
  ]);
});
