/*
 * Runs four screen tests with the market set to "beta", checking that amounts are entered, shown
 * and sent in dollars. Where a test needs its own deposit, it puts one in the ledger with
 * `openAccount` and opens the screen with the `id` that `reckon` returns. From there it acts as a
 * user would, and checks the text of the page or the requests that `bank.sent` returns. The bank's
 * state is shared between tests, so three of them reset it first.
 */
import { deposit } from "@sandbox/data/accounts";
import { openAccount } from "@sandbox/data/ledger";
import { parties } from "@sandbox/data/parties";
import { reckon } from "@sandbox/deposits/data/deposits";
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank } from "@/test/bank";
import { beside, choose, enter, open, press } from "@/test/open";

// The imports have been evaluated by now, so this setting and the next only reach code that reads
// the market later, not constants that a module computes while it loads.
Object.assign(document.documentElement.dataset, { market: "beta" });
vi.stubEnv("MARKET", "beta");

test("a bank whose own currency is the dollar can close a deposit in dollars", async () => {
  bank.reset();
  // The single ledger entry of 1,000 is what the screen has to show as "$ 1,000.00" and what the
  // redemption has to carry as `netCreditAmt`.
  const { id } = reckon(
    openAccount(deposit(parties.grace, "100530009513", "Term Deposit", 0, 12, 7.1, { currencyCode: "USD" }), [1_000, "Deposit opened"]),
  );
  await open("td-redeem", { as: "texan", params: { id } });
  expect(await screen.findAllByText("$ 1,000.00")).not.toHaveLength(0);
  await choose("Principal/Interest Payout Account", "9511");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();
  // The query `simulation=false` singles out the real closure. The array has one element, so a
  // second such request would fail the test, while further fields in the body are ignored.
  expect(bank.sent(`POST accounts/deposit/${id.value}/redemptions?simulation=false`)).toMatchObject([
    { netCreditAmt: { amount: 1_000, currency: "USD" } },
  ]);
});

test("the calculator for recurring deposits expects and shows amounts in dollars", async () => {
  await open("rd-calculator", { as: "texan" });
  await choose("RD Category", "General");
  await choose("RD Product", /^Recurring Deposit$/);
  expect(await screen.findByText(/^Minimum allowed is \$\s1\.00 and Maximum is \$\s10,000\.00/)).toBeVisible();
  await enter("Amount(USD)", "100");
  await choose("Tenure: Years", "1 Year");
  await choose("Tenure: Months", "6 Months");
  await press("Calculate");
  expect(await beside("Amount(USD)")).toContain("$ 100.00");
});

test("an instalment can be paid in dollars, and the closure of the deposit is shown in dollars", async () => {
  bank.reset();
  const installmentDetails = { installmentAmount: { currency: "USD", amount: 50 }, noOfPaidInstallments: 1, nextInstallmentDate: "" };
  // `as const` keeps "RD" and "USD" as literal types instead of widening them to string.
  const recurring = { currencyCode: "USD", module: "RD", installmentDetails } as const;
  const { id } = reckon(
    openAccount(deposit(parties.grace, "100530009514", "Recurring Deposit", 0, 12, 7.1, recurring), [50, "Installment"]),
  );
  const params = { id };
  await open("rd-arrears", { as: "texan", params });
  await choose("Source Account", "9511");
  await enter("Amount", "50");
  await press("Submit");
  await press("Proceed");
  expect(await screen.findByRole("button", { name: "Go To Deposit Details" })).toBeVisible();
  expect(bank.sent("POST cz/v1/arrearsadvpay")).toMatchObject([{ topupAmt: { currency: "USD", amount: 50 } }]);
  // Unmounts the first screen, so that the queries below can't match its elements. The bank isn't
  // reset, as the same deposit is redeemed next.
  cleanup();
  await open("rd-redeem", { as: "texan", params });
  await choose("Pay To", "Own Account");
  await choose("Principal & Interest Credit Account Number", "9511");
  await press("Redeem");
  await press("Ok");
  expect(await beside("Net Interest Payable")).toMatch(/^\$/);
  // This has to come after the wait for the interest, since a page that is still empty would pass
  // it too.
  expect(document.body).not.toHaveTextContent("₹");
});

test("the limits of cards, the accounts of sweep orders and the deposits for residents are in dollars", async () => {
  bank.reset();
  await open("debit-card-atmposlimit", { as: "texan" });
  await choose("Card Number", "9511");
  expect((await screen.findAllByText(/^From \$\s[\d,.]+ to \$\s[\d,.]+$/)).length).toBeGreaterThan(0);
  expect(document.body).not.toHaveTextContent(/₹|Rs\./);
  cleanup();
  await open("sweep-out-transaction", { as: "texan" });
  const [source] = await screen.findAllByRole("combobox", { name: "Account Number*" });
  await userEvent.click(source!);
  expect(await screen.findByRole("option", { name: /9511/ })).toBeVisible();
  cleanup();
  await open("td-product-mapping", { as: "adminapprover" });
  await choose("User Segment", "Senior Citizen");
  await choose("Select Customer Type", "Resident");
  await choose("Product Module", "Term Deposits");
  // `findAllByRole` already fails if there is no checkbox, so this asks for at least two.
  expect((await screen.findAllByRole("checkbox")).length).toBeGreaterThan(1);
});
