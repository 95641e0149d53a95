/*
 * Drives the certificate screens as a retail user would, then compares the content shown and the
 * addresses that the test bank was asked for. Labels of financial years come from
 * `financialYears`, as in the screens, so a test chooses an option that is on offer.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { describe, expect, test } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { bank } from "@/test/bank";
import { choose, open, pick, press } from "@/test/open";
import { financialYears } from "./financial-years";

/**
 * Reads the calls anew each time, so that `waitFor` also sees those made later. An entry starts
 * with the method, e.g. `GET`.
 */
const addresses = () => bank.calls.map(({ address }) => address);

describe("An interest certificate", () => {
  test("is read for one account and a financial year, and downloaded as shown", async () => {
    await open("interest-certificate-casa", { as: "retail" });
    await choose("Select Account", /Household/);
    const year = financialYears(new Date().toISOString().slice(0, 10)).at(-1)!;
    await choose("Select Financial Year", year.label);
    await press("View");
    expect(await screen.findByRole("table")).toHaveTextContent("Savings Account");
    expect(screen.getByRole("table")).toHaveTextContent("30 Apr 2026₹ 360.97");
    expect(screen.getByText(/^This is to certify/)).toHaveTextContent(
      "we have paid interest aggregating to ₹ 10,316.70 to Asha Verma for the period from 01 Apr 2026 to 24 Mar 2027.",
    );

    // `toDate` has no leading zeros here, because the current year ends on a day in the brief
    // form, while `fromDate` is in full.
    const address = `accounts/demandDeposit/100100004121/interest?fromDate=${year.fromDate}&toDate=${year.toDate}&taskCode=CH_I_IC`;
    // Lets the first download fail; the second one below succeeds.
    bank.fail(`GET ${address}&media=application/pdf`);
    await press("Download");
    expect(await screen.findByText("The bank can't respond right now.")).toBeVisible();
    // `Certificate` awaits the download before it shows the note on the password, so a failure
    // must not open the dialog.
    expect(screen.queryByRole("dialog")).toBeNull();
    await press("Download");
    expect(await screen.findByRole("dialog")).toHaveTextContent("Password Combination");
    expect(addresses()).toContain(`GET ${address}`);
    await waitFor(() => expect(addresses()).toContain(`GET ${address}&media=application/pdf`));
  });

  test("for all term deposits includes conventional and Islamic ones, and is hidden when another year is chosen", async () => {
    await open("interest-certificate-td", { as: "retail" });
    await pick("All Accounts");
    await choose("Select Financial Year", financialYears(new Date().toISOString().slice(0, 10)).at(-1)!.label);
    await press("View");
    expect(await screen.findByRole("table")).toHaveTextContent("Term Deposit");
    expect(await screen.findByText(/^This is to certify .* to Asha Verma/)).toBeVisible();
    // A list in the query becomes a repeated parameter, here one `module` for each kind of term
    // deposit.
    expect(addresses().find((address) => address.includes("deposit/paidInterest"))).toMatch(/&module=CON&module=ISL&taskCode=TD_I_IC$/);

    await choose("Select Financial Year", financialYears(new Date().toISOString().slice(0, 10))[0]!.label);
    // Choosing a year clears the reading, so the table goes away without another press of View.
    expect(screen.queryByRole("table")).toBeNull();
  });

  test("has no account selected at first, nor after a change of the type of deposit", async () => {
    await open("interest-certificate-td", { as: "retail" });
    const account = () => screen.findByRole("combobox", { name: "Select Account" });
    await userEvent.click(await account());
    await userEvent.click((await screen.findAllByRole("option"))[0]!);
    expect(await account()).not.toHaveValue("");
    // The change sets the account to null, and the new `key` mounts the account field afresh.
    await pick("Recurring Deposits");
    await userEvent.click(await account());
    await screen.findAllByRole("option"); // the accounts are loaded
    expect(await account()).toHaveValue("");
  });
});

test("The tax certificate shows the interest and tax of each deposit, which add up to the year's total", async () => {
  await open("tax-deduction-at-source", { as: "retail" });
  const recent = dayFromToday(-45); // no interest is paid yet in the first days of a financial year
  // On 1 May 2025, 45 days earlier is 17 March, so the choice is `2024-2025` and not the year just
  // begun.
  await choose("Select Financial Year", financialYears(recent).at(-1)!.label);
  await press("View");
  // Takes the amounts out of a text as numbers, e.g. `₹ 1,250.00` becomes 1250.
  const amountsIn = (text: string) => [...text.matchAll(/₹\s([\d,]+\.\d\d)/g)].map(([, amount]) => Number(amount!.replaceAll(",", "")));
  const rows = within(await screen.findByRole("table"))
    .getAllByRole("row")
    .slice(1);
  const taxes = rows.map((row) => {
    const [interest, tax] = amountsIn(row.textContent);
    // The tax is a tenth of the interest. Three digits allow the ratio to be off by less than
    // 0.0005, which leaves room for rounded amounts.
    expect(tax! / interest!).toBeCloseTo(0.1, 3);
    return tax!;
  });
  // With a single deposit, the comparison with the total would not show that anything is added up.
  expect(taxes.length).toBeGreaterThan(1);
  const [all] = amountsIn(screen.getByText(/^TDS For Financial Year/).textContent);
  expect(taxes.reduce((sum, tax) => sum + tax, 0)).toBeCloseTo(all!, 2);
});

test("In the product, the balance certificate is read for the chosen month", async () => {
  document.documentElement.dataset.bankLayer = "off";
  await open("certificates/balance-certificate", { as: "retail" });
  const last = new Date();
  // Day 0 is the last day of the month before, which is the latest month on offer: 15 January 2025
  // becomes 31 December 2024.
  last.setDate(0);
  await choose("Select month for outstanding balance", `${last.toLocaleString("en", { month: "short" })} ${last.getFullYear()}`);
  await press("View");
  expect(await screen.findByRole("table")).toHaveTextContent("Home Loan");
  // `getMonth` counts from 0, but the query counts from 1.
  expect(addresses().at(-1)).toContain(`balanceCertificates?month=${last.getMonth() + 1}&year=${last.getFullYear()}`);
});
