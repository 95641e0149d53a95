/*
 * Tests the deposit screens from the customer's side against a sandbox bank. Most tests open a
 * screen as a certain user, fill in fields by their labels, and compare the values beside other
 * labels with each other or with the requests that the bank received. To imitate changes and
 * failures, they edit the sandbox's records in place, or alter, delay or fail single answers
 * through tell and bank. A few call a flow's rules or the function that builds a request directly,
 * without a screen. The order of steps within a test matters, since a change has to fall between
 * two particular reads.
 */
import { inr } from "@sandbox/data/amounts";
import "@sandbox/deposits/data/deposit-samples";
import { accounts, type Deposit as BankDeposit } from "@sandbox/data/accounts";
import { depositProducts } from "@sandbox/deposits/data/deposit-products";
import { payIn, takeOut } from "@sandbox/deposits/data/deposits";
import { findOrRefuse } from "@sandbox/server/records";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { formatCurrency } from "@/base-models/formatters";
import { rounded } from "@/base-models/money";
import { pendingCalls } from "@/base-models/service-base";
import type { Account } from "@/records/accounts";
import type { Deposit, DepositRedemption } from "@/records/deposits";
import { bank, signIn, tell } from "@/test/bank";
import { back, beside, choose, enter, open, openNewestRequest, press, rowOf, sentBack } from "@/test/open";
import { newPayout } from "./payout";
import { depositOf, newOpening } from "./td-open/deposit-form";
import redemption from "./td-redeem/td-redeem.flow";

/** Chooses one of the customer's own accounts for the payout. */
const ownAccount = async (label: string, number: string) => {
  // The type of payout has to be chosen first, because choosing another type clears the entries
  // for the account.
  await choose("Pay To", "Own Account");
  await choose(label, number);
};

// Goes through three stages: the form refuses an amount outside the limits, the bank's rate
// changes between review and sending, and the second review is accepted with the new figures. The
// deposit must not be created with figures that the customer hasn't seen.
test("a new deposit has the figures that were reviewed, and is reviewed again if they have changed by then", async () => {
  await open("td-open", { as: "saver" });
  await choose("Deposit Category", "Cumulative Deposit");
  await choose("Choose Deposit Type", "Term Deposit");
  await choose("Account to be Debited", "8151");
  await press("Calculate Maturity");
  expect(await screen.findByText("Please Enter Deposit Amount")).toBeVisible();
  // One below the minimum of 1,000, so that the message about the range appears.
  await enter("Deposit Amount", "999");
  await enter("Years", "1");
  await choose("Maturity Instruction", "Close on Maturity");
  await ownAccount("Principal/Interest Payout Account", "8151");
  await press("Review");
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Deposit Amount" })).toBeInvalid());
  expect(screen.getByText(/^Amount should be between ₹.1,000.00 and ₹.1,00,00,000.00$/)).toBeVisible();
  await enter("Deposit Amount", "100000");
  await press("Calculate Maturity");
  expect(await screen.findByText("7.1%")).toBeVisible();
  // Kept from the form, to check that the review shows the same amount as the calculation.
  const maturity = await beside("Maturity Amount");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect([await beside("Deposit Tenure"), await beside("Branch"), await beside("Maturity Amount")]).toEqual([
    "1 Year(s), 0 Month(s), 0 Day(s)",
    "Mumbai Main Branch-1 Fort Road,Mumbai",
    maturity,
  ]);
  const product = findOrRefuse(depositProducts, "TD01", "productId");
  // The rate changes after the review has been shown, so pressing "Proceed" must lead to a message
  // instead of a new deposit.
  product.slabs = product.slabs.map((one) => ({ ...one, rate: 4 }));
  await press("Proceed");
  // The amount follows from 4% a year with quarterly compounding: 100,000 x 1.01^4 = 104,060.40.
  expect(await screen.findByText(/^The interest rate is now 4%, and the maturity amount INR 1,04,060.40/)).toBeVisible();
  await back();
  expect(await screen.findByText("4%")).toBeVisible();
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect([await beside("Interest Rate"), await beside("Maturity Amount")]).toEqual(["4%", "₹ 1,04,060.40"]);
  await press("Proceed");
  expect(await screen.findByText("Your new Term Deposit has been created!")).toBeVisible();
  // Covers the calculations as well as the opening itself, as they are sent to the same address.
  for (const sent of bank.sent("POST accounts/deposit"))
    expect(sent, "the calculation names the branch, too").toMatchObject({
      dictionaryArray: [{ nameValuePairDTOArray: [{ value: "1004" }] }],
    });
  // The last request is the one that created the deposit; those before it were calculations or the
  // attempt with the old rate.
  expect(bank.sent("POST accounts/deposit").at(-1)).toMatchObject({
    productDTO: { productId: "TD01", name: "Term Deposit" },
    principalAmount: inr(100_000),
    rollOverType: "A",
    payoutInstructions: [{ type: "O", percentage: 100, payoutComponentType: "P" }],
    nomineeDTO: null,
  });
  await press("Go To Account Details");
  expect(await screen.findByText("Original Principal Amount")).toBeVisible();
  expect(await beside("Maturity Amount")).toBe("₹ 1,04,060.40");
});

// Follows one amount through the form, the review and the list of closed deposits, where it has to
// be the same each time. Before that, two deposits that can't be closed here are chosen, to see
// that each gives its own reason.
test("a deposit is closed for the amount that was shown before, and deposits that can't be closed here say why", async () => {
  await open("td-redeem", { as: "saver" });
  const table = await screen.findByRole("table", { name: "Term Deposits" });
  await userEvent.click(await within(table).findByRole("button", { name: /8215/ }));
  // The selector accepts the text just in an element with an error class or inside one, so the
  // same words in an ordinary hint wouldn't satisfy the test.
  expect(
    await screen.findByText(/Once Original Receipt is printed at Branch/, { selector: "[class*=error], [class*=error] *" }),
  ).toBeVisible();
  await choose("Select Account", "8213");
  expect(await screen.findByText("You can't withdraw from a joint deposit before it matures.")).toBeVisible();
  await choose("Select Account", "8210");
  expect(await screen.findByText("Charges/Penalty")).toBeVisible();
  const amount = await beside("Closure Amount");
  await ownAccount("Principal/Interest Payout Account", "8151");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect(await beside("Final Redemption Amount")).toBe(amount);
  await press("Proceed");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();

  await open("td-closed-list", { as: "saver" });
  await press(/8210/);
  expect(await beside("Net Credit Amount")).toBe(amount);
  const figures = await Promise.all(["Principal Amount", "Accrued Interest", "Charges"].map(beside));
  // Removes everything but digits and the decimal point, so that "₹ 1,04,060.40" becomes 104060.4
  // and can be used in the sum below.
  const [principal, interest, charges] = figures.map((text) => Number(text.replace(/[^\d.]/g, "")));
  // The charges are subtracted because the credited amount is what is left after them. toBeCloseTo
  // allows for the rounding errors of floating-point sums.
  expect(principal! + interest! - charges!, "principal, interest and charges add up to the credited amount").toBeCloseTo(
    Number(amount.replace(/[^\d.]/g, "")),
  );
});

// Each row names a screen, the label of its redemption amount, a deposit, and a change to that
// deposit. One change takes money out and the other pays some in, so the figures loaded with the
// form are outdated in both cases.
test.each([
  ["td-redeem", "Redemption Amount", "100430008210", (one: BankDeposit) => takeOut(one, 100_000, [{ type: "O", account: "100400008151" }])],
  ["rd-redeem", "Final Redemption Amount", "100440008220", (one: BankDeposit) => payIn(one, 4_000, "Top up", true)],
] as const)(
  "%s sends the reviewed figures, even if the deposit has changed since the form was opened",
  async (name, label, value, change) => {
    await open(name, { as: "saver", params: { id: { value, displayValue: "" } } });
    await choose("Pay To", "Own Account");
    await choose(/Credit Account Number|Payout Account/, "8151");
    // Has to happen after the form has been filled in and before the review is requested. Any
    // earlier, the form might already have loaded the new values, and the test would prove
    // nothing.
    change(findOrRefuse(accounts, value) as BankDeposit);
    await press(name === "td-redeem" ? "Review" : "Redeem");
    if (name === "rd-redeem") await press("Ok");
    await screen.findByRole("button", { name: "Proceed" });
    // For "rd-redeem" both labels are the same, so the text is there twice, and the redemption
    // amount and the net amount that are sent both have to match it.
    const shown = [await beside(label), await beside("Final Redemption Amount")];
    await press("Proceed");
    await screen.findByText(/^Request Submitted|^Your request has been accepted/);
    const sent = bank.calls.find(({ address }) => address.startsWith(`POST accounts/deposit/${value}/redemptions`))!
      .body as DepositRedemption;
    // The sent numbers are formatted like those on the screen, so that the comparison is between
    // what was reviewed and what was sent.
    expect([sent.redemptionAmount, sent.netCreditAmt!].map(({ amount }) => formatCurrency(amount, "INR"))).toEqual(shown);
  },
);

// Choosing the instruction that the deposit already has is refused, which also shows that the
// current one is known to the form. The approver's view is then checked for both the old and the
// new instruction.
test("the approver of a new maturity instruction also sees the current one", async () => {
  await open("td-amend", { as: "maker" });
  await press(/9031/);
  await choose("Maturity Instruction", "Renew Principal and Interest");
  await press("Review");
  expect(await screen.findByText(/cannot be the same/)).toBeVisible();
  await choose("Maturity Instruction", "Pay Out the Interest");
  await ownAccount("Principal/Interest Payout Account", "9002");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your request has been initiated successfully.")).toBeVisible();
  // An array in toMatchObject has to match in length too, so this also checks that exactly one
  // change was sent.
  expect(bank.sent("PUT accounts/deposit/D9031")).toMatchObject([
    { rollOverType: "P", payoutInstructions: [{ type: "O", payoutComponentType: "I", accountId: { value: "100300009002" } }] },
  ]);
  await openNewestRequest();
  expect(await screen.findByText("Existing Maturity Instruction")).toBeVisible();
  expect(await beside("Existing Maturity Instruction")).toBe("Renew Principal and Interest");
  expect(await beside("Maturity Instruction")).toBe("Renew Principal and Pay Out the Interest");
});

test("the approver of a company's new deposit sees the accounts for payment and payout", async () => {
  // This deposit's number is displayed like that of the account to be debited, but must not be confused with it.
  accounts.find(({ id }) => id.value === "D9031")!.id.displayValue = "xxxxxxxx9001";
  await open("td-open", { as: "maker" });
  await choose("Deposit Category", "Fixed Deposit");
  await press("OK");
  await choose("Choose Deposit Type", "Fixed Deposit Receipt");
  // A refused account comes first, to see that the message appears and that no exchange
  // calculation is offered; the account in rupees then replaces it.
  await choose("Account to be Debited", "9003"); // an account in dollars
  expect(await screen.findByText("Non-INR currency account is not allowed for Term deposit transaction.")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Calculate Exchange Amount" })).toBeNull();
  await choose("Account to be Debited", "9001");
  await enter("Deposit Amount", "250000");
  await choose("Maturity Instruction", "Close on Maturity");
  await ownAccount("Principal/Interest Payout Account", "9002");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/pending for approval/)).toBeVisible();
  await openNewestRequest();
  expect(await screen.findByText("Account to be Debited")).toBeVisible();
  // The name in brackets shows that the number was matched with the account to be debited. The
  // deposit has the same displayed number since the change above, so a lookup by that text could
  // have found the wrong one.
  expect([await beside("Account to be Debited"), await beside("Principal/Interest Payout Account")]).toEqual([
    "xxxxxxxx9001 (Operations)",
    "xxxxxxxx9002",
  ]);
});

// Sets up a request that is valid when it's sent, then changes what the bank offers before the
// maker gets it back. The product may stay, marked as no longer offered, while both account fields
// have to become invalid.
test("if a deposit is sent back, a withdrawn product stays chosen, and accounts that are no longer available have to be replaced", async () => {
  await open("td-open", { as: "maker" });
  await choose("Deposit Category", "Fixed Deposit");
  await press("OK");
  await choose("Choose Deposit Type", "Fixed Deposit Receipt");
  await choose("Account to be Debited", "9002");
  await enter("Deposit Amount", "250000");
  await choose("Maturity Instruction", "Close on Maturity");
  await ownAccount("Principal/Interest Payout Account", "9002");
  await press("Review");
  await press("Proceed");
  await screen.findByText(/pending for approval/);
  // Account 9002 is used for the payment as well as the payout, so leaving it out of the list
  // affects both fields.
  tell<{ accounts: Account[] }>("GET accounts/demandDeposit", ({ accounts }) => ({
    accounts: accounts.filter(({ id }) => !id.displayValue.endsWith("9002")),
  }));
  tell("GET products/deposit", () => ({}));
  await sentBack("maker", "approver");
  await waitFor(() =>
    expect(screen.getByRole("combobox", { name: "Choose Deposit Type" })).toHaveValue("Fixed Deposit Receipt (no longer offered)"),
  );
  await press("Review");
  for (const account of ["Account to be Debited", "Principal/Interest Payout Account"])
    await waitFor(() => expect(screen.getByRole("combobox", { name: account })).toBeInvalid());
});

test("the limits for a product with a fixed term show it in years, months and days", async () => {
  await open("td-open", { as: "saver" });
  await choose("Deposit Category", "Cumulative Deposit");
  await choose("Choose Deposit Type", "333 Days Deposit");
  // The term is expected twice in the message, because a fixed term is both the minimum and the
  // maximum. The 333 days stay days and aren't converted to months.
  const term = "0 Year(s), 0 Month(s), 333 Day(s)";
  expect(await screen.findByText(`Minimum allowed is ${term} and Maximum allowed is ${term}`)).toBeVisible();
});

// Tries the two limits one after the other and then a valid amount. With a unit of 100, 150 isn't
// a multiple; 9,600,100 is one, but exceeds the maximum of 9,600,000 by 100; 10,000 meets both
// rules.
test("a top-up is reviewed with the deposit's new principal", async () => {
  await open("td-topup", { as: "retail" });
  await choose("TD Account Number", "4131");
  await choose("Source Account", "4122");
  await enter("Top Up Amount", "150");
  await press("Review");
  expect(await screen.findAllByText("Top Up should be in multiples of ₹ 100.00.")).not.toHaveLength(0);
  await enter("Top Up Amount", "9600100");
  await press("Review");
  expect(await screen.findByText("Maximum Top Up should be ₹ 96,00,000.00.")).toBeVisible();
  await enter("Top Up Amount", "10000");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  // The new principal includes the 10,000 that were entered, and the account details have to show
  // the same amount after the top-up.
  expect(await beside("Revised Principal Amount")).toBe("₹ 4,10,000.00");
  await press("Proceed");
  await press("Go To Account Details");
  expect(await screen.findByText("Current Balance")).toBeVisible();
  expect(await beside("Current Balance")).toBe("₹ 4,10,000.00");
});

// Calls the flow's request, reviewData and rows directly, in the order in which a request passes
// through them. The first part pays out to an account in dollars; the second changes the principal
// between request and review.
test("a partial redemption shows the amount in the account's currency, and a full one the deposit's current principal", async () => {
  signIn("maker");
  const [deposit, own] = ["D9031", "100300009003"].map((number) => accounts.find(({ id }) => id.value === number)!);
  const { rules } = redemption;
  const payout = Object.assign(newPayout(), { own });
  // initialValues supplies the entries that the test doesn't care about, and the later properties
  // replace those that it does.
  const sent = await rules.request({ ...rules.initialValues({}), deposit: deposit as Deposit, payout, typeRedemption: "P", amount: 8320 });
  expect(sent.redemptionAmount).toEqual(inr(8320));
  const names = await rules.reviewData!(sent);
  // The sandbox's rate is 83.2 rupees per dollar. The expected value is calculated from the net
  // amount rather than the 8,320 that were asked for, since interest and charges make a
  // difference.
  const value = { amount: rounded(names.priced.netCreditAmt!.amount / 83.2, "USD"), currency: "USD" };
  expect(rules.rows(sent, names)).toContainEqual({ label: "Amount To Be Credited", value });

  // No type is given here, so the initial value "F" applies, and the amount comes from the
  // deposit's principal.
  const whole = await rules.request({ ...rules.initialValues({}), deposit: deposit as Deposit, payout });
  const grown = inr(whole.redemptionAmount.amount + 5000);
  (deposit as Deposit).currentPrincipalAmount = grown; // the deposit grows while the request awaits approval
  // The request still contains the old principal. The row has to show the one that reviewData has
  // just read, which is 5,000 higher.
  expect(rules.rows(whole, await rules.reviewData!(whole))).toContainEqual({ label: "Redemption Amount", value: grown });
});

test.each([
  ["CON", "Accrued Interest"],
  ["ISL", "Accrued Profit"],
] as const)("the earnings of a closed %s deposit are shown before charges", (module, label) => {
  // Without closure among the priced values, the earnings have to be derived: 1065 credited + 5
  // charges - 1000 principal = 70. Leaving out the charges would give 65.
  const asked = { accountId: { value: "1", displayValue: "1" }, module, typeRedemption: "F" as const, redemptionAmount: inr(1000) };
  const priced = { ...asked, charges: inr(5), netCreditAmt: inr(1065) };
  expect(redemption.rules.rows(asked, { priced })).toContainEqual({ label, value: inr(70) });
});

// Both cases enter the same nominee, so the difference in the result comes from the holding
// pattern of the paying account alone.
test.each([
  ["SINGLE", { name: "Nila" }],
  ["JOINT", null],
])("a new deposit that is paid from a %s account has the nominee %j", (holdingPattern, nomineeDTO) => {
  const product = { productId: "TD01", name: "Term Deposit", module: "CON" };
  const source = { id: { value: "1", displayValue: "1" }, holdingPattern };
  // The object has just the properties that the test needs, and the cast to never keeps the
  // compiler from asking for the rest.
  const opening = Object.assign(newOpening(), { product, source, amount: 1000, nominee: { name: "Nila" } });
  expect(depositOf(opening as never)).toMatchObject({ nomineeDTO });
});

test("the form and the review for a new maturity instruction show the payouts that it replaces", async () => {
  await open("td-amend", { as: "saver", params: { id: { value: "100430008210", displayValue: "xxxxxxxx8210" } } });
  // Waits for the heading before it collects the shares, as the payouts are loaded separately.
  // It's used for the form and again for the review.
  const replaced = async () => {
    await screen.findByText("Currently Paid To");
    return screen.getAllByText(/% of Interest Amount/).map((share) => share.textContent);
  };
  // The s flag lets the dot match line breaks too, since the account and its share may be on
  // different lines of the text.
  const both = [expect.stringMatching(/8151.*60% of/s), expect.stringMatching(/6677.*40% of/s)];
  expect(await replaced()).toEqual(both);
  await choose("Maturity Instruction", "Renew Interest and Pay Out the Principal");
  await ownAccount("Principal/Interest Payout Account", "8151");
  // Set after the form has shown the payouts, so that the failure hits the read for the review.
  // The retry below succeeds.
  bank.fail("GET accounts/deposit/100430008210/payOutInstructions");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect(await screen.findByText("We couldn't load this.")).toBeVisible(); // not as if there were no payouts
  await press("Try again");
  expect(await replaced()).toEqual(both);

  // The payouts have changed by now, so the confirmation must not show them as the current ones.
  await press("Proceed");
  expect(await screen.findByText("Your Term Deposit maturity instruction has been modified!")).toBeVisible();
  // The text could be missing merely because an answer is still on its way. Waiting until no calls
  // are pending makes its absence in the next line meaningful.
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  expect(screen.queryByText("Currently Paid To")).toBeNull();
  expect(await beside("Account Number")).toBe("xxxxxxxx8210");
});

test("a deposit that can only be closed on maturity offers no other instruction", async () => {
  await open("td-amend", { as: "saver", params: { id: { value: "100430008215", displayValue: "xxxxxxxx8215" } } });
  expect(await screen.findByText(/^Only Close on Maturity option/)).toBeVisible();
  // Checked after the message has appeared; on a screen that is still loading, the button would be
  // missing anyway.
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
});

// First shows that an account number entered for one type of payout is gone after a change to
// another. Then a complete payout to another bank is entered, and the review and the sent request
// have to contain the bank that belongs to the code.
test("a payout to another bank contains its code, and another type of payout clears the entries", async () => {
  await open("td-amend", { as: "saver", params: { id: { value: "100430008216", displayValue: "xxxxxxxx8216" } } });
  await choose("Maturity Instruction", "Renew Special Amount");
  await enter("Roll over Amount", "10000");
  await choose("Pay To", "Domestic Bank Account");
  await enter("Principal/Interest Payout Account", "1");
  await choose("Pay To", "Internal Account");
  expect(await screen.findByRole("textbox", { name: "Principal/Interest Payout Account" })).toHaveValue("");
  await choose("Pay To", "Domestic Bank Account");
  await enter("Principal/Interest Payout Account", "330011223344");
  await enter("Confirm Principal/Interest Payout Account", "330011223344");
  await enter("Account Name", "Arun Subramanian");
  await enter("Bank Code", "HARB0000303");
  // The code has been typed but not yet looked up, so the review has to be refused until "Submit"
  // has found the bank.
  await press("Review");
  expect(await screen.findByText("Please validate bank code by clicking on Submit")).toBeVisible();
  await press("Submit");
  expect(await screen.findByText(/^Harbour Bank/)).toBeVisible();
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect(await beside("Principal/Interest Payout Account")).toContain("Harbour Bank");
  expect(await beside("Network Type")).toContain("NEFT");
  expect(await beside("Bank Code")).toContain("HARB0000303");
  await press("Proceed");
  expect(await screen.findByText("Your Term Deposit maturity instruction has been modified!")).toBeVisible();
  expect(bank.sent("PUT accounts/deposit/100430008216")).toMatchObject([
    {
      rollOverType: "S",
      rollOverAmount: inr(10_000),
      payoutInstructions: [
        {
          type: "E",
          accountId: { value: "330011223344" },
          beneficiaryName: "Arun Subramanian",
          clearingCode: "HARB0000303",
          networkType: "NEFT",
          bankName: "Harbour Bank",
          address: { city: "Kochi", country: "IN" },
          account: null,
          branchId: null,
        },
      ],
    },
  ]);
});

test("a company sees its deposit's nickname and latest transactions", async () => {
  await open("td-corporate-details", { as: "maker", params: { id: { value: "D9031", displayValue: "xxxxxxxx9001" } } });
  await press("Add Nickname");
  await enter("Enter Nickname", "Reserve");
  await press("Save Nickname");
  expect(await screen.findByRole("heading", { name: /Reserve/ })).toBeVisible();
  const entries = await screen.findByRole("table", { name: "Last 10 Transactions" });
  // The header is a row as well, so more than one row means at least one transaction.
  expect(within(entries).getAllByRole("row").length).toBeGreaterThan(1);
});

test("if the bank doesn't return a deposit's interest rate, its card only says when it matures", async () => {
  type Told = { termDepositDetails: { interestRate: number } };
  // Keeps the rest of the bank's answer and takes out the rate alone, so the card still has what
  // it needs to show the maturity date.
  tell("GET accounts/deposit/", (told: Told) => ({ termDepositDetails: { ...told.termDepositDetails, interestRate: undefined } }));
  await open("td-list", { as: "retail" });
  // The pattern is anchored at the start and expects a digit right after "Maturing", so a leftover
  // text for the missing rate would be noticed.
  expect((await screen.findAllByText(/Maturing/))[0]).toHaveTextContent(/^Maturing \d/);
});

test("a deposit whose details can't be read still has its card, and the other cards are complete", async () => {
  bank.fail("GET accounts/deposit/100130004131", 500);
  await open("td-list", { as: "retail" });
  // The card of the other deposit contains "@", which the card with a failed read isn't expected
  // to have; that one is just checked for its number and principal.
  expect(await screen.findByRole("button", { name: /4132.*@/ })).toBeVisible();
  expect(screen.getByRole("button", { name: /4131.*4,00,000.00/ })).toBeVisible();
});

test("a matured deposit that couldn't be paid out stays in the lists and can be closed", async () => {
  accounts.find(({ id }) => id.value === "100430008214")!.status = "MATURED";
  await open("td-list", { as: "saver" });
  expect(await screen.findByRole("button", { name: /8214.*Matured$/ })).not.toHaveTextContent("Maturing");
  expect(screen.queryByRole("button", { name: /8217/ })).toBeNull();
  await open("td-summary", { as: "saver" });
  await userEvent.click(within(await rowOf(/8214/)).getByRole("button", { name: /Actions/ }));
  expect(await screen.findByRole("menuitem", { name: "Close Term Deposit(TD)" })).toBeVisible();
  // The menu is known to be open by now, because its entry for closing was found above, so the
  // missing entry really isn't offered.
  expect(screen.queryByRole("menuitem", { name: "Top Up" })).toBeNull();
});

// Each row names the details screen, the deposit, the button that has to be there and the one that
// must not. The status is changed before the screen is opened, so the first read already returns
// it.
test.each([
  ["td-details", "100430008214", "Redeem", "Top Up"],
  ["rd-details", "100440008223", "RD Redemption", "Edit Payout Instruction"],
] as const)("%s lets the customer close a matured deposit that couldn't be paid out", async (name, value, close, change) => {
  accounts.find(({ id }) => id.value === value)!.status = "MATURED";
  await open(name, { as: "saver", params: { id: { value, displayValue: value } } });
  expect(await screen.findByRole("button", { name: close })).toBeVisible();
  expect(screen.queryByRole("button", { name: change })).toBeNull();
  await press(close);
  // The form has to open with this deposit chosen. The last four digits identify it, such as 8214
  // for 100430008214.
  expect(await screen.findByRole("combobox", { name: "Select Account" })).toHaveDisplayValue(new RegExp(value.slice(-4)));
});

test("a deposit is shown before its branch and the bank of its payout are loaded", async () => {
  // Both answers are held back before the screen is opened and released one by one, which shows
  // that the deposit doesn't wait for either and that the branch doesn't wait for the bank.
  const release = bank.hold("GET financialInstitution/domesticClearingDetails/NEFT/HARB0000303");
  const releaseBranch = bank.hold("GET locations/branches");
  await open("td-details", { as: "saver", params: { id: { value: "100430008210", displayValue: "xxxxxxxx8210" } } });
  expect(await screen.findByText(/6677/)).not.toHaveTextContent("Kochi");
  expect(screen.queryByText("Deposit Branch")).toBeNull();
  releaseBranch();
  expect(await beside("Deposit Branch")).not.toBe("");
  release();
  await waitFor(() => expect(screen.getByText(/6677/)).toHaveTextContent("Kochi"));
});

test("the total value of the deposits is only shown if the value of each is known", async () => {
  // Two deposits in the same currency, but one that isn't the bank's local currency in the first
  // part. The number of deposits can be shown then, but no total.
  const currencies = ["KWD", "KWD"];
  tell<{ accounts: object[] }>("GET accounts/deposit", ({ accounts: [deposit] }) => ({
    accounts: currencies.map((currencyCode, at) => ({
      ...deposit,
      id: { value: `${at}`, displayValue: `${at}` },
      currencyCode,
      currentPrincipalAmount: { amount: 150_000, currency: currencyCode },
      dictionaryArray: [],
    })),
  }));
  await open("td-redeem");
  expect(await beside("No. of TD accounts")).toBe("2");
  expect(screen.queryByText(/^Total Fixed Deposit Account/)).toBeNull();

  // Removes the first screen; otherwise both would be in the document, and a label could be found
  // twice.
  cleanup();
  // With the dinar as local currency, the value of each deposit is known without an exchange rate,
  // and 150,000 + 150,000 gives the total below, with the three decimals of that currency.
  tell("GET bankConfiguration", () => ({ bankConfigurationDTO: { localCurrency: "KWD" } }));
  await open("td-redeem");
  expect(await beside("Total Fixed Deposit Account (KWD Equivalent)")).toBe("KWD 300,000.000");
});
