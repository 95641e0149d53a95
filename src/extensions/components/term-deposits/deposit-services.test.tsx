/*
 * Tests the term deposit screens from the user's side: they open a screen as one of the sandbox's
 * customers, act on it and check what it then shows. `bank` and `tell` change or record what the
 * simulated bank does, so failures and refusals must be set up before the call they concern. One
 * test skips the screen and calls the rules of the redemption flow directly.
 */
import { accounts, type Deposit } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { newPayout } from "@/components/term-deposits/payout";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { bank, signIn, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, pick, press, rowOf } from "@/test/open";
import redemption from "./td-redeem/td-redeem.flow";

/**
 * Waits for the table first and searches only inside it, so a button elsewhere with the same
 * digits can't be clicked.
 */
const chooseDeposit = async (number: RegExp) => {
  const table = await screen.findByRole("table", { name: "Term Deposits" });
  await userEvent.click(await within(table).findByRole("button", { name: number }));
};

/**
 * The form asks for the number twice, and both entries must be filled in.
 */
const credit = async (number: string) => {
  await enter("Credit Account Number", number);
  await enter("Confirm Credit Account Number", number);
};

// The first attempt, at 99%, must fail with a message and leave the form usable, so that the
// second one at 25% can go through.
test("a percentage of a deposit can be redeemed to the paisa, up to the maximum", async () => {
  await open("td-partial-redeem", { as: "saver" });
  await screen.findByRole("button", { name: /8216/ });
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull(); // no deposit is chosen yet
  await chooseDeposit(/8216/);
  await pick("Percentage");
  await enter("Percentage of Principal", "99");
  await credit("100400008152");
  await press("Review");
  expect(await screen.findByText(/cannot exceed the maximum redemption amount/)).toBeVisible();
  await enter("Percentage of Principal", "25");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();
  expect(await beside("Branch")).toBe("Mumbai Main Branch");
  // The sent amount is a quarter of a principal of about 64,250.76, rounded to two decimals. As
  // the expected array has one element, this also proves that the refused attempt sent nothing.
  expect(bank.sent("POST cz/v1/tdpartialredeem")).toMatchObject([{ redemptionAmount: 16_062.69, casaAccount: "100400008152" }]);
});

test("redeeming a part is offered on the deposit's page and where all of it would be redeemed, unless the deposit doesn't allow it", async () => {
  await open("td-details", { as: "saver", params: { id: { value: "100430008216", displayValue: "xxxxxxxx8216" } } });
  expect(await screen.findByRole("button", { name: "Partial Redeem" })).toBeVisible();
  await press("Redeem");
  await press("I only need part of it");
  expect(await screen.findByRole("textbox", { name: "Redemption Amount" })).toBeVisible();
  // The deposit is already selected, so its ID was carried from the details through the redemption
  // to this screen.
  expect(screen.getByRole("combobox", { name: "Select Account" })).toHaveDisplayValue(/8216/);

  // Removes the previous screen from the document. Otherwise the queries would also find its
  // buttons, and the check for an absent one would fail.
  cleanup();
  await open("td-details", { as: "saver", params: { id: { value: "100430008213", displayValue: "xxxxxxxx8213" } } });
  expect(await screen.findByRole("button", { name: "Redeem" })).toBeVisible();
  // The check for absence only means something once the page has loaded, hence the wait for
  // "Redeem" before it. That name must match in full, so "Partial Redeem" wouldn't satisfy it.
  expect(screen.queryByRole("button", { name: "Partial Redeem" }), "nothing can be taken out yet").toBeNull();

  cleanup();
  await open("td-redeem", { as: "saver", params: { id: { value: "100430008213", displayValue: "xxxxxxxx8213" } } });
  await screen.findByText("You can't withdraw from a joint deposit before it matures.");
  expect(screen.queryByText("I only need part of it")).toBeNull();
});

test("a part of a deposit in dollars can be redeemed", async () => {
  await open("td-partial-redeem", { as: "saver" });
  await chooseDeposit(/8212/);
  await enter("Redemption Amount", "500");
  await credit("100400008153");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  // Keeps only digits and the decimal point, so "$ 1,500.00" is read as 1500.
  const told = async (label: string) => Number((await beside(label))!.replace(/[^\d.]/g, ""));
  // The final amount consists of the 500 redeemed and the net interest. The comparison tolerates
  // the tiny error of subtracting decimal fractions.
  expect(await told("Net Interest")).toBeCloseTo((await told("Final Redemption Amount")) - 500);
  await press("Proceed");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();
  expect(await beside("Redemption Amount")).toBe("$ 500.00");
  expect(await beside("Principal Amount")).toBe(await beside("Balance")); // both are the amount that remains
});

// Prepares a request, raises the principal, and only then reads the review data. The request
// therefore holds the old amounts and `known` the new ones, and both sets of rows must still agree
// on the interest.
test("if a deposit has grown while its closure awaited approval, the confirmation shows the interest from the review", async () => {
  signIn("maker");
  // This is the sandbox's own object, not a copy, so the assignment further down changes the data
  // itself.
  const deposit = accounts.find(({ id }) => id.value === "D9031") as Deposit;
  const { rules } = redemption;
  const payout = Object.assign(newPayout(), { own: accounts.find(({ id }) => id.value === "100300009001") });
  const entered = { ...rules.initialValues({}), deposit, payout };
  // No form is rendered here, so the test has to read the figures for the chosen deposit itself
  // before it builds the request.
  await entered.figures.read(deposit.id.value);
  const whole = await rules.request(entered);
  // Adding to the redeemed amount guarantees a principal above the one in the request.
  deposit.currentPrincipalAmount = inr(whole.redemptionAmount.amount + 100_000);
  const known = await rules.reviewData!(whole);
  // The guards are needed because an entry of the list may be empty or have no label.
  const interest = (rows: SectionedRows) => rows.find((row) => row && "label" in row && row.label === "Net Interest Payable");
  expect(interest(rules.confirmRows!(whole, known))).toEqual(interest(rules.rows(whole, known)));
});

// Tries three deposits in turn on the same screen, which also shows that a rejected one doesn't
// block the next choice.
test("a loan requires a deposit that is neither pledged nor joint, and is limited by its margin", async () => {
  await open("open-deposit-loan", { as: "saver" });
  await chooseDeposit(/8214/);
  expect(await screen.findByText("This deposit already secures a loan.")).toBeVisible();
  await chooseDeposit(/8213/);
  expect(await screen.findByText("There is no loan on a joint deposit.")).toBeVisible();
  await chooseDeposit(/8210/);
  await enter("Loan Amount", "450000.01");
  await choose("Credit Account", "8151");
  await press("Review");
  // The limit itself is allowed: 450,000.01 is refused and 450,000 accepted below. The pattern
  // takes both ways of grouping digits, 4,50,000 and 450,000.
  expect(await screen.findByText(/^Please enter at most .*4,?50,000.00/)).toBeVisible();
  await enter("Loan Amount", "450000");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Loan Account")).toBeVisible();
  expect(await beside("Deposit Closed on Maturity")).toBe("Yes");
});

// In the first case the answer consists of the message alone, without any terms, and its detail is
// shown. In the second the terms are there but the message has no detail, so a general text takes
// its place.
test.each([
  ["only its reason", () => ({ message: { type: "ERROR", code: "1", detail: "Not this one." } }), "Not this one."],
  ["no reason", (terms: object) => ({ ...terms, message: { type: "ERROR" } }), "Loans aren't available on this deposit."],
])("if the bank grants no loan on a deposit and returns %s, another deposit can be chosen", async (_, refusal, told) => {
  // Must precede the choice of the deposit, as that is when the terms are requested.
  tell("GET loandeposit", refusal);
  await open("open-deposit-loan", { as: "saver" });
  await chooseDeposit(/8210/);
  expect(await screen.findByText(told)).toBeVisible();
  expect(await screen.findByRole("button", { name: /8210/ })).toBeVisible();
  // Checked last, when the message is visible and the answer has thus been handled.
  expect(screen.queryByLabelText("Loan Amount")).toBeNull();
});

// The request isn't carried out at once but waits for approval, and is then opened from the list
// of requests. What it shows must come from the stored request, not from the form.
test("an approver can read the loan that a company requests", async () => {
  await open("open-deposit-loan", { as: "maker" });
  await chooseDeposit(/9031/);
  await enter("Loan Amount", "100000");
  await choose("Credit Account", "9002");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  await openNewestRequest();
  expect(await screen.findByText("xxxxxxxx9002")).toBeVisible();
  expect(await beside("Loan Amount")).toBe("₹ 1,00,000.00");
});

// The test never picks a loan. That the closure amount appears shows that the loan was passed on
// and its terms were read.
test("a loan on a deposit can be repaid from the loan's page", async () => {
  await open("loan-details", { as: "saver", params: { id: { value: "100450008219", displayValue: "" } } });
  await press("Repayment");
  expect(await screen.findByText("Loan Closure Amount")).toBeVisible();
  await choose("Account to be Debited", "8151");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
});

// Each row names a screen, what to do after it opens, and a text that appears only with its data.
// An empty function means that the data is there without any action. The number in the title tells
// apart the rows for the same screen.
test.each([
  [
    "view-payout-instruction",
    async () => {
      expect(await screen.findByRole("columnheader", { name: "Product Name" })).toBeVisible();
      await chooseDeposit(/8210/);
    },
    "40%",
  ],
  ["lien-inquiry", async () => press("xxxxxxxx8214"), "Term Deposit Lien Type"],
  ["td-details-graph", async () => {}, "Total Deposit Amount"],
  ["customer-projected-income", async () => {}, "Total Projected Income"],
  [
    "print-download-td-receipt",
    async () => {
      bank.fail("GET locations/branches"); // the name of the branch isn't essential
      await chooseDeposit(/8210/);
    },
    "Mode of Operation",
  ],
  ["maturity-history", async () => chooseDeposit(/8210/), "Premature Closure Interest Amount"],
  ["maturity-history", async () => chooseDeposit(/8217/), "Interest Amount"], // it was paid out on its maturity date
  ["maturity-history", async () => chooseDeposit(/8218/), "Closure Details are not available for this account."],
  ["td-closed-list", async () => press(/8217/), "This deposit is closed and no longer earns anything."],
])("%s shows its data (case %#)", async (name, act, told) => {
  await open(name, { as: "saver" });
  await act();
  expect(await screen.findByText(told)).toBeVisible();
});

// Uses a customer without deposits, so there is nothing to choose from and the screen must say so
// by itself.
test("the history says so if a customer never had a deposit", async () => {
  await open("maturity-history", { as: "texan" });
  expect(await screen.findByText("No Record Found")).toBeVisible();
});

test("a deposit that has ended isn't listed among the active ones", async () => {
  await open("td-details", { as: "saver" });
  // Waiting for an active deposit ensures that the list has loaded before the ended one is looked
  // for.
  expect(await screen.findByRole("button", { name: /8210/ })).toBeVisible();
  expect(screen.queryByRole("button", { name: /8217/ })).toBeNull();
});

// A slash separates the holders, so the jointly held deposit must show one and the other, with a
// single holder, must not.
test("a closed deposit is listed with all its holders", async () => {
  await open("td-closed-list", { as: "saver" });
  expect(await screen.findByRole("button", { name: /8218.*Subramanian\/Leela Menon/ })).toBeVisible();
  expect(screen.getByRole("button", { name: /8217/ })).not.toHaveTextContent("/");
});

test.each([
  ["maker", true],
  ["viewer", false],
])("for a deposit in the summary, %s is only offered the permitted actions", async (user, mayChange) => {
  await open("td-summary", { as: user });
  await press(/Actions/);
  // Both users have this item. Once it's visible the menu is open, so a missing "Top Up" is due to
  // the user's rights and not to timing.
  expect(await screen.findByRole("menuitem", { name: "View TD Statement" })).toBeVisible();
  // Turns the element or null into true or false, to compare it with the expected right.
  expect(!!screen.queryByRole("menuitem", { name: "Top Up" })).toBe(mayChange);
});

// Only the details of one deposit fail. Its row still shows the amount, and the other deposit's
// row keeps its percentage, so one failure doesn't spoil the rest.
test("the summary also lists a deposit whose details can't be read", async () => {
  bank.fail("GET accounts/deposit/100130004131", 500);
  await open("td-summary", { as: "retail" });
  expect(await rowOf(/4131 ₹ 4,00,000.00/)).toBeVisible();
  expect(screen.getByRole("row", { name: /4132.*%/ })).toBeVisible();
});

// The first calculation lacks a tenure and must complain about that. No paying account is ever
// entered, yet the later calculations succeed.
test("the calculator doesn't require a paying account", async () => {
  await open("open-fd-calculator", { as: "saver" });
  await choose("FD Category", "Fixed Deposit");
  await choose("Choose Deposit Type", "Fixed Deposit Receipt");
  await enter("Deposit Amount", "100000");
  await press("Calculate");
  expect(await screen.findByText("Enter tenure(at least one field)")).toBeVisible();
  await enter("Tenure (In Years)", "1");
  await choose("Interest Pay Plan", "At maturity");
  await press("Calculate");
  expect(await screen.findByText("Interest Amount")).toBeVisible();
  expect(await beside("Interest Amount")).toBe("₹ 7,115.04"); // for 366 days
  // Interest that is paid out each quarter doesn't add to the deposit, so the maturity amount
  // equals the 100,000 paid in.
  await choose("Interest Pay Plan", "Each quarter");
  await press("Calculate");
  expect(await screen.findByText("Maturity Amount")).toBeVisible();
  expect(await beside("Maturity Amount")).toBe("₹ 1,00,000.00");
});

// Each option carries its total in its label, so all three can be checked without choosing them.
// The maturity total exceeds the investment by 65,371.42.
test("the overview shows the total of all deposits of a kind, for each figure that can be chosen", async () => {
  await open("td-accounts-overview", { as: "retail" });
  for (const figure of ["Investment (₹ 5,50,000.00)", "Current Balance (₹ 5,50,000.00)", "Maturity Amount (₹ 6,15,371.42)"])
    expect(await screen.findByText(figure)).toBeVisible();
  // This customer has no deposits of the other kind, which must give a notice instead of an empty
  // chart.
  await userEvent.click(screen.getByText("Islamic"));
  expect(await screen.findByText("No data to display")).toBeVisible();
});
