/*
 * Drives the certificate and tax screens through their visible labels and checks what they show
 * against the requests sent, against each other or against the test bank's own answer. Amounts are
 * mostly compared rather than written out, so the tests depend little on the sample data.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { formatCurrency, formatDate } from "@/base-models/formatters";
import { bank, send } from "@/test/bank";
import { beside, choose, enter, open, pick, press } from "@/test/open";

test("The bank certifies an account's balance in figures and in words", async () => {
  await open("certificates/balance-certificate", { as: "retail" });
  await choose("Select Account", /Household/);
  await enter("As On Date", formatDate(new Date()));
  await press("View");
  // The side has to appear in both sentences, and `\s?` allows for a space that the currency
  // format may put after the rupee sign.
  expect(await screen.findByText(/This is to certify that the balance standing to the Credit/)).toHaveTextContent(
    /Asha Verma with Brimora Bank Pune Main Branch .* was ₹\s?[\d,.]+ \( Credit of Rupees .* Only \)\./,
  );
  await press("Download");
  // The request may be recorded after the press returns, hence the wait. The pattern fixes the
  // order of the parameters and ends with `$`, so a parameter added after `media` fails the test.
  await waitFor(() =>
    expect(bank.calls.at(-1)!.address).toMatch(/balancecertificate\?casaAccountNo=100100004121&asOnDate=[\d-]+&media=application\/pdf$/),
  );
});

test("the tax certificate and the tax inquiry show the same interest, and the inquiry calculates what a deposit would earn", async () => {
  const dashboard = await open("tds");
  const today = new Date();
  // The financial year starts in April, and `getMonth` counts from 0: in February 2025 the month
  // is 1, so the option starting with 2024 is chosen; in April 2025 it is 3, which gives 2025.
  await choose("Select Financial Year", new RegExp(`^${today.getFullYear() - (today.getMonth() < 3 ? 1 : 0)}`));
  await press("View");
  // Drops everything but digits and the point before converting, so "₹1,234.50" becomes 1234.5.
  const sum = async (label: string) => Number((await beside(label)).replace(/[^\d.]/g, ""));
  const [paid, tax] = [await sum("Sum of Amount Paid (INR Equivalent)"), await sum("Sum of Tax Paid (INR Equivalent)")];
  expect(tax / paid).toBeCloseTo(0.104, 3);

  await dashboard.loadComponent("tds-inquiry");
  await pick("Current Financial Year");
  await press("Submit");
  expect(await sum("Total Taxable Interest Earned (In INR)")).toBe(paid);
  await enter("Deposit Amount", "100000");
  await enter("Tenure (Month(S))", "12");
  await choose("Interest Pay Plan", "Each quarter");
  await press("Calculate");
  // A rate of 7.1% on 100,000 for 12 months gives 100,000 × 0.071 = 7,100.
  expect(await beside("Interest Amount")).toContain("7,100.00");
  expect(await beside("Rate Of Interest")).toBe("7.1%");
});

test("the projection of a loan shows interest and principal as the bank returns them", async () => {
  // Asks the bank with the same query that the screen builds, so the expected amounts come from
  // the answer itself.
  const { body } = await send("retail", "GET cz/v1/certificate/provisionalinterest?loanAcctNo=100150004151&accountType=LON");
  await open("provisional-interest");
  await choose("Select Account", /4151/);
  await press("View");
  const payable = (part: string) => beside(`${part} Payable for the Period`);
  expect(await payable("Interest")).toBe(formatCurrency(body.interestPayable.amount, "INR"));
  expect(await payable("Principal")).toBe(formatCurrency(body.principalPayable.amount, "INR"));
});
