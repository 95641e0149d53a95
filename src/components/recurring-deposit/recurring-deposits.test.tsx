/*
 * Tests how recurring deposits are opened, displayed, paid into, amended and closed, from the
 * user's steps to the requests that the bank receives. The screens talk to a sandbox bank that
 * keeps its state within a test, so a payment or a closure shows up on the next screen. Tests bend
 * its behaviour with tell, loseAnswer or a change to its data, and read the requests back from
 * bank.
 */
import { inr } from "@sandbox/data/amounts";
import { depositProducts } from "@sandbox/deposits/data/deposit-products";
import { findOrRefuse } from "@sandbox/server/records";
import { cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { getDate } from "@/base-models/dates";
import { formatCurrency } from "@/base-models/formatters";
import type { DepositRedemption } from "@/records/deposits";
import { bank, loseAnswer, tell } from "@/test/bank";
import { back, beside, choose, enter, open, openNewestRequest, pick, press } from "@/test/open";

/**
 * Picks a deposit from the list that a screen shows when it is opened without one. The search for
 * the button is limited to the table, and both steps wait because the list is loaded first.
 */
const chooseDeposit = async (number: RegExp) => {
  const table = await screen.findByRole("table", { name: "Recurring Deposits" });
  await userEvent.click(await within(table).findByRole("button", { name: number }));
};

// Also covers what happens when the answer to the final request gets lost.
test("a recurring deposit within its product's limits can be opened with a nominee", async () => {
  await open("create-rd", { as: "saver" });
  await choose("Product", /^Recurring Deposit$/);
  await press("View Interest Rates");
  const rates = await screen.findByRole("dialog");
  expect(await within(rates).findByText("0 Day to 7 Days")).toBeVisible();
  await press("Ok");
  await enter("Deposit Amount", "2000");
  await choose("Deposit Tenure: Years", "10 Years");
  // The months haven't been chosen yet: selecting 10 years sets them to 0.
  expect(screen.getByRole("combobox", { name: "Deposit Tenure: Months" })).toHaveValue("0 Month");
  await choose("Deposit Tenure: Years", "1 Year");
  await choose("Deposit Tenure: Months", "6 Months");
  await choose("Source Account", "8151");
  await choose("Pay To", "Own Account");
  await choose("Principal & Interest Credit Account Number", "8151");
  await pick("Yes");
  await pick("Existing Nominee");
  const [first] = await screen.findAllByRole("button", { name: "Mira Subramanian" });
  await userEvent.click(first!);
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect(await beside("Deposit Tenure")).toBe("1 Year, 6 Months");
  expect(await beside("Nominee Name")).toBe("Mira Subramanian");
  expect(await beside("Relationship")).toBe("Grandchild");
  expect(await beside("Guardian Name")).toBe("Arun Subramanian");
  // Without an answer, the form can't know whether the deposit was opened. It therefore offers to
  // check, and sending again takes a confirmation with Yes.
  loseAnswer("POST tddetails/rdOpen");
  await press("Proceed");
  expect(await screen.findByRole("button", { name: "Check Now" })).toBeVisible();
  await press("Proceed");
  await press("Yes");
  expect(await screen.findByText("Request Submitted Successfully.")).toBeVisible();
  // The order matters here: the first request merely asks the bank to validate, and the second,
  // without the header, is a real one.
  const [asked, sent] = bank.calls.filter(({ address }) => address === "POST cz/v1/tddetails/rdOpen");
  expect(asked!.headers.get("X-Validate-Only")).toBe("Y");
  expect(sent!.headers.get("X-Validate-Only")).toBeNull();
  expect(sent!.body).toMatchObject({
    rollOverType: "A",
    tenure: { days: "0", months: "6", years: "1" },
    nomineeDTO: { name: "Mira Subramanian" },
  });
});

// Three rules meet here: the currency comes from the product, another branch has to be named, and
// the reviewed interest is binding.
test("a recurring deposit can be opened in any currency of its product, at another branch, and only for the interest that was reviewed", async () => {
  await open("create-rd", { as: "founder" });
  await choose("Product", "Exporter's Savings Plan");
  await enter("Deposit Amount", "40000");
  await userEvent.selectOptions(screen.getByRole("combobox", { name: "Currency" }), "USD");
  // An amount in rupees means something else in dollars, so a change of currency empties the
  // field.
  expect(screen.getByRole("textbox", { name: "Deposit Amount" })).toHaveValue("");
  await enter("Deposit Amount", "250");
  await choose("Deposit Tenure: Years", "2 Years");
  await choose("Deposit Tenure: Months", /^0 Month/);
  await choose("Source Account", "9003");
  await choose("Pay To", "Own Account");
  await choose("Principal & Interest Credit Account Number", "9003");
  await pick("Other Branch");
  // Pressed before a branch is chosen, to see that Other Branch alone isn't enough.
  await press("Review");
  expect(await screen.findByText("Select a branch using the Search Option to proceed.")).toBeVisible();
  await choose("State", "Kerala");
  await choose("City", "Kochi");
  await choose("Branch", "Kochi Main Branch,1002");
  await press("Review");
  expect(await beside("Rate of Interest")).toBe("4.25%");
  // Changes the rate in the sandbox's own data between review and confirmation, so the 4.25% on
  // the screen no longer matches the bank's 2%.
  const product = findOrRefuse(depositProducts, "257", "productId");
  product.slabs = product.slabs.map((one) => ({ ...one, rate: 2 }));
  await press("Proceed");
  expect(await screen.findByText(/^The interest rate is now 2%/)).toBeVisible();
  // The deposit can't go ahead at the old rate. Returning to the form and reviewing again brings
  // in the new one, which the user then sees before confirming.
  await back();
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect(await beside("Rate of Interest")).toBe("2%");
  await press("Proceed");
  expect(await screen.findByText("Request Submitted Successfully.")).toBeVisible();
  expect([await beside("Deposit Amount"), await beside("Branch")]).toEqual(["$ 250.00", "Kochi Main Branch-3 Harbour Street,Kochi"]);
  const deposit = {
    principalAmount: { amount: 250, currency: "USD" },
    payInInstruction: [{ accountId: { value: "100300009003" } }],
    payoutInstructions: [{ branchId: "1002" }],
  };
  // The last request must carry the rate from the second review.
  expect(bank.sent("POST cz/v1/tddetails/rdOpen").at(-1)).toMatchObject({ ...deposit, interestRate: 2 });
});

test("a deposit is shown even if the bank returns no additional fields", async () => {
  // Leaves one empty entry in dictionaryArray, so the list of additional fields exists but
  // contains none of them.
  tell("GET accounts/deposit?", ({ accounts }: { accounts: object[] }) => ({
    accounts: accounts.map((account) => ({ ...account, dictionaryArray: [{}] })),
  }));
  await open("rd-details", { as: "saver" });
  await chooseDeposit(/8221/);
  // This label belongs to the last section of the details, after the rows that use additional
  // fields, so those rows didn't stop the page from being displayed.
  expect(await screen.findByText("Maturity Date")).toBeVisible();
});

test.each(["rd-details", "rd-redeem", "rd-arrears"] as const)(
  "%s lists all recurring deposits, including closed ones, but no other deposits that the bank returns",
  async (name) => {
    // Although the request asks for module RD, the first deposit comes back with another module
    // and has to be dropped by the screen. The second is closed and has to stay.
    tell("GET accounts/deposit?module=RD", ({ accounts: [first, second, ...rest] }: { accounts: object[] }) => ({
      accounts: [{ ...first, module: "CON" }, { ...second, status: "CLOSED" }, ...rest],
    }));
    await open(name, { as: "saver" });
    const rows = within(await screen.findByRole("table", { name: "Recurring Deposits" }));
    // Numbers are masked with a leading x, so the last four digits identify the deposits. The
    // order counts, too.
    expect((await rows.findAllByRole("button", { name: /^x/ })).map(({ textContent }) => textContent?.slice(-4))).toEqual([
      "8221",
      "8222",
      "8223",
    ]);
  },
);

// Follows one payment from the refused amount to the counter on the details page.
test("exactly one instalment has to be paid, and the deposit's page then counts it", async () => {
  await open("rd-arrears", { as: "saver" });
  await chooseDeposit(/8221/);
  expect(await screen.findByText(/Minimum topup amount is 500/)).toBeVisible();
  // Read before paying, so that the test compares with the deposit's own count and not with a
  // fixed number.
  const paid = Number(await beside("Total no. of Installments paid"));
  await choose("Source Account", "8151");
  // One rupee above the instalment of 1500 and well above the minimum of 500, yet refused, because
  // the amount has to match exactly.
  await enter("Amount", "1501");
  await press("Submit");
  expect(await screen.findByText("Payment amount is not equal to Installment Amount.")).toBeVisible();
  await enter("Amount", "1500");
  await press("Submit");
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  expect(await beside("Branch")).toBe("Mumbai Main Branch");
  expect(Number(await beside("Total no. of Installments paid"))).toBe(paid + 1);
  await press("Go To Deposit Details");
  expect(await screen.findByText("Total no. of Installments paid")).toBeVisible();
  expect(Number(await beside("Total no. of Installments paid"))).toBe(paid + 1);
  // The list has a single entry, so the attempt with 1501 never reached the bank.
  expect(bank.sent("POST cz/v1/arrearsadvpay")).toEqual([
    {
      rdAccount: "100440008221",
      casaAccount: "100400008151",
      topupAmt: { currency: "INR", amount: 1500 },
      rdInstallType: "R",
      productId: "255",
      installmentAmount: inr(1500),
    },
  ]);
});

// Goes through a joint deposit that is refused, a deposit that is closed, and the same deposit
// once more after its closure.
test("a deposit is closed for the amount that was shown, and joint or closed deposits can't be closed here", async () => {
  await open("rd-redeem", { as: "saver" });
  await chooseDeposit(/8222/);
  await press("Redeem");
  expect(await screen.findByText("This facility is available for singly held deposits only.")).toBeVisible();
  // Choosing another deposit in the same form removes the obstacle, and the amounts for it are
  // requested right away.
  await choose("Select Account", "8220");
  expect(await screen.findByText("Final Redemption Amount")).toBeVisible();
  // Kept to compare it with the review and with the amount that is finally sent.
  const amount = await beside("Final Redemption Amount");
  await choose("Pay To", "Own Account");
  await choose("Principal & Interest Credit Account Number", "8151");
  await press("Redeem");
  expect(await screen.findByText(/penal interest will be applied/)).toBeVisible();
  // The notice about penal interest has to be accepted first. Until then, there is no way to
  // proceed.
  expect(screen.queryByRole("button", { name: "Proceed" })).toBeNull();
  await press("Ok");
  await screen.findByRole("button", { name: "Proceed" });
  expect(await beside("Final Redemption Amount")).toBe(amount);
  await press("Proceed");
  expect(await screen.findByText("Request Submitted Successfully.")).toBeVisible();
  const [sent] = bank.sent("POST accounts/deposit/100440008220/redemptions") as DepositRedemption[];
  // What is redeemed is the net amount after charges, not the principal that the calculation
  // started from.
  expect(sent!.redemptionAmount).toEqual(sent!.netCreditAmt);
  expect(sent).toMatchObject({ date: getDate("ISO_DATE"), revisedMaturityAmount: inr(0) });
  // The first calculation is requested as soon as the deposit is chosen, before a payout account
  // is known. That is why its instruction covers 100 percent but has neither type nor account.
  const [asked] = bank.sent("POST accounts/deposit/100440008220/penalities") as DepositRedemption[];
  expect(asked!.payoutInstructions).toMatchObject([{ percentage: 100, type: null, accountId: null }]);
  expect(formatCurrency(sent!.redemptionAmount.amount, "INR")).toBe(amount);
  // The value before charges is the payout plus the charges. Comparing to two decimals tolerates
  // the rounding of floating point sums.
  expect(sent!.maturityAmount!.amount).toBeCloseTo(sent!.redemptionAmount.amount + sent!.charges!.amount, 2);
  expect(screen.getByText("Closed")).toBeVisible();
  // The closed deposit has another label for its amount, so the label for maturity must be gone.
  expect(screen.queryByText("Maturity Amount")).toBeNull();

  // Removes the first screen, as two forms in one document would make the searches ambiguous. The
  // sandbox still knows that the deposit was closed.
  cleanup();
  await open("rd-redeem", { as: "saver" });
  await chooseDeposit(/8220/);
  await press("Redeem");
  expect(await screen.findByText(/^This deposit is closed/)).toBeVisible();
});

// Each case has the screen's name, the steps that fill in its form, and a text that the approver
// must find: the masked payout account or the amount in Indian digit grouping, where 100000 reads
// 1,00,000.00.
test.each([
  [
    "rd-amend",
    async () => {
      await choose("Pay To", "Own Account");
      await choose("Principal & Interest Credit Account Number", "9002");
      await press("Review");
    },
    "xxxxxxxx9002",
  ],
  [
    "rd-topup",
    async () => {
      await choose("Source Account", "9001");
      await enter("Top Up Amount", "100000");
      await press("Submit");
    },
    "₹ 1,00,000.00",
  ],
] as const)("the approver of a company's %s sees the deposit and what was entered", async (name, fill, shown) => {
  // The maker's request isn't carried out at once but waits for approval, hence the different
  // message after Proceed.
  await open(name, { as: "maker" });
  await chooseDeposit(/9041/);
  await fill();
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // From here on, the page is the one for approval. It must show both the entered value and the
  // deposit that it applies to.
  await openNewestRequest();
  expect(await screen.findByText(shown)).toBeVisible();
  expect(screen.getByText(/^xxxxxxxx9041/)).toBeVisible();
});
