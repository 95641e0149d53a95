/*
 * Tests the calculators for currencies, deposits, loans, savings and borrowing through their
 * screens, with a simulated bank. Each test fills in fields by label, submits and checks the
 * displayed result. Some also compare the requests that reached the bank, which shows that refused
 * entries weren't sent. Some calculators are opened with open, others with visit, as a visitor
 * would see them.
 */
import { inr } from "@sandbox/data/amounts";
import { screen } from "@testing-library/react";
import { beforeEach, expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, enter, open, pick, press } from "@/test/open";
import { visit } from "@/test/visit";

beforeEach(() => {
  // Sets the data-bank-layer attribute on the root element. The tests share one document, so it's
  // set again before each of them.
  Object.assign(document.documentElement.dataset, { bankLayer: "off" });
});

test("a foreign amount is converted, and choosing another currency clears the result", async () => {
  await open("forex-calculator");
  await choose("From", "U.S. DOLLAR");
  await enter("Amount", "100");
  await press("Convert");
  // 100 dollars at 84.1 rupees each make 8,410.
  expect(await screen.findByText("₹8,410.00")).toBeVisible();
  expect(screen.getByText("@ 1 USD = 84.1 INR")).toBeVisible();
  // The entered amount goes with the currency chosen under "From"; the amount in rupees is null,
  // as it's what the bank has to find.
  expect(bank.sent("POST calculators/foreignExchange")).toEqual([
    { sellCurrency: { currency: "INR", amount: null }, buyCurrency: { currency: "USD", amount: 100 } },
  ]);
  await choose("From", "EURPPEAN UNION");
  // This looks once, without waiting, so the old result must be gone as soon as the other currency
  // is chosen.
  expect(screen.queryByText("₹8,410.00")).toBeNull();
});

test("the deposit calculator refuses terms that the product doesn't allow, and shows the returns for valid entries", async () => {
  await visit("widgets/calculators", "td-calculator");
  await enter("Amount", "100000");
  await enter("Months", "6");
  await press("Calculate");
  // Six months without a rate break two rules, and both messages appear after one attempt.
  expect(screen.getByText("Please enter year tenure within specified range")).toBeVisible();
  expect(screen.getByText("Please enter valid Interest")).toBeVisible();
  await enter("Months", "0");
  await enter("Years", "11");
  await enter("@Interest", "6");
  await press("Calculate");
  expect(screen.getByText("Please enter tenure in the specified range.")).toBeVisible();
  // Neither the six months nor the eleven years led to a request.
  expect(bank.sent("POST calculators/deposit/maturity")).toEqual([]);
  await enter("Years", "1");
  await press("Calculate");
  expect(await screen.findByText("Total Returns")).toBeVisible();
  // The expected value matches 6% a year compounded quarterly: 100,000 × 1.015⁴ = 106,136.36.
  expect(screen.getByText("₹106,136.36")).toBeVisible();
  // Days were never entered; calculateMaturity sends 0 for parts of the term that are missing.
  expect(bank.sent("POST calculators/deposit/maturity")).toEqual([
    { initialDepositAmount: inr(100_000), interestRate: 6, tenure: { year: 1, month: 0, day: 0 } },
  ]);
});

test("the loan calculator finds the instalment for a term, and the term for an instalment that covers the interest", async () => {
  await open("loan-calculator");
  await press("Calculate");
  expect(await screen.findByRole("textbox", { name: /Loan Amount/ })).toBeInvalid();
  await press("Clear");
  // Clearing must remove the error marks too, not just the entries.
  expect(document.querySelector("[aria-invalid=true]")).toBeNull();
  await enter("Loan Amount", "100000");
  await enter("Years", "1");
  await enter("@Interest", "99");
  await press("Calculate");
  const interest = screen.getByRole("textbox", { name: "@Interest" });
  expect(interest).toBeInvalid();
  // The hint with the allowed range is tied to the field as its description, so screen readers
  // announce it.
  expect(interest).toHaveAccessibleDescription("Enter a value between 1 and 24.");
  await enter("@Interest", "12");
  await press("Calculate");
  // At 12% a year, the monthly rate is 1%. Twelve instalments of 8,884.88 repay 100,000 at that
  // rate.
  expect(await screen.findByText("₹8,884.88")).toBeVisible();

  await pick("Loan Term Calculator");
  expect(screen.getByRole("heading", { name: "Loan Term Calculator" })).toBeVisible();
  expect(screen.getByRole("textbox", { name: /Loan Amount/ })).toBeValid(); // a field that the calculator has cleared shows no error
  await enter("Loan Amount", "100000");
  await enter("@Interest", "12");
  // One month's interest on 100,000 at 1% is exactly 1,000, so this instalment would never reduce
  // the debt.
  await enter("Instalment Amount", "1000");
  await press("Calculate");
  expect(await screen.findByText("With this instalment, repayment takes more than 30 years.")).toBeVisible();
  // At 1% a month, 5,541.53 repays 100,000 in 20 months, which is 1 year and 8 months.
  await enter("Instalment Amount", "5541.53");
  await press("Calculate");
  expect(await screen.findByText("1 Years and 8 Months")).toBeVisible();
  const terms = { principalAmount: inr(100_000), tenure: { year: 1, month: 0, day: 0 }, interestRate: 12 };
  // Only the two valid calculations were sent. The second contains the term of 1 year and 8 months
  // rather than the instalment, so the term is worked out before the bank is asked for the
  // schedule.
  expect(bank.sent("POST calculators/mortgage/schedule")).toEqual([terms, { ...terms, tenure: { year: 1, month: 8, day: 0 } }]);
});

test("if the bank returns no schedule, the result is a loan without instalments", async () => {
  // Replaces the bank's answer with an empty object, so the calculator has to cope without a list
  // of instalments.
  tell("POST calculators/mortgage/schedule", () => ({}));
  await open("loan-calculator");
  await enter("Loan Amount", "100000");
  await enter("Years", "1");
  await enter("@Interest", "12");
  await press("Calculate");
  expect(await screen.findByText("Number Of Instalments")).toBeVisible();
});

test("the savings calculator uses the interest rate that the visitor sets, and buttons can change it", async () => {
  await visit("widgets/calculators", "savings-calculator");
  await enter("Amount", "100000");
  await enter("Years", "1");
  await enter("@ Interest", "5.75");
  // The result below is that of 6%, so one press raises 5.75 by 0.25.
  await press("Increase Interest Rate");
  await press("Calculate");
  expect(await screen.findByText("₹106,136.36")).toBeVisible();
  // The average is the final value divided by twelve months: 106,136.36 / 12 = 8,844.70.
  expect(screen.getByText("Average Installment ₹8,844.70/month")).toBeVisible();
});

test("a visitor sees how much they can borrow, and a link leads to the loans", async () => {
  await visit("widgets/calculators", "loan-eligibility-calculator");
  await press("Calculate");
  // Both messages are expected after a single press, before anything is entered.
  for (const said of ["Please enter year tenure", "Please enter Interest"]) expect(await screen.findByText(said)).toBeVisible();
  await enter("Your Average Monthly Income", "60000");
  await enter("Your Average Monthly Expenses", "20000");
  await enter("Years", "1");
  await enter("@Interest", "12");
  await press("Calculate");
  // At 1% a month, twelve payments of 20,000 repay a loan of 225,101.55. That payment is half of
  // the 40,000 left after expenses.
  expect(await screen.findByText("₹225,101.55")).toBeVisible();
  expect(screen.getByText("₹20,000.00 / month")).toBeVisible();
  await press("Check out loan offers");
  expect(await screen.findByRole("heading", { name: "Choose from our range of products" })).toBeVisible();
});
