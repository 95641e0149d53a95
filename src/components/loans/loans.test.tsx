/*
 * Plays through the loan pages as a user would, against a simulated bank. The tests open a screen
 * by name, find fields and buttons by their visible labels, and check what appears. With `bank`
 * and `tell` they look at the requests sent, make a call fail or alter an answer. Tests that move
 * on through the returned dashboard stay with the same simulated bank, which is how they see the
 * effect of an earlier repayment. Accounts are mostly picked by the last four digits of their
 * numbers.
 */
import { loan } from "@sandbox/data/accounts";
import { openAccount } from "@sandbox/data/ledger";
import { parties } from "@sandbox/data/parties";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, openTab, press, rowOf } from "@/test/open";

test("a part of a loan can be repaid from an account, but not more than is owed", async () => {
  await open("loan-repayment");
  await choose("Loan Account Number", "4152");
  await choose("Transfer From", "4121");
  await enter("Repayment Amount", "900000");
  await press("Review");
  // 900,000 is more than the loan still owes, so the form must not lead on to the review.
  expect(screen.queryByRole("button", { name: "Proceed" })).toBeNull();
  await enter("Repayment Amount", "1000");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your transaction is successful.")).toBeVisible();
  // The form was given only the last digits, but the request has to carry the full account
  // numbers.
  expect(bank.sent("POST accounts/loan/100150004152/repayments")).toMatchObject([{ casaAcctNo: { value: "100100004121" }, amt: 1000 }]);
  await press("Go To Loan Details");
  expect(await screen.findByRole("combobox", { name: "Loan Account" })).toHaveValue("xxxxxxxx4152");
});

test("a loan in rupees can only be repaid from an account in rupees, and the approver sees what was owed, even after the repayment", async () => {
  await open("loan-repayment", { as: "maker" });
  await choose("Loan Account Number", "9051");
  await userEvent.click(screen.getByRole("combobox", { name: "Transfer From" }));
  // Waiting for this option shows that the list has loaded. Without it, the next check could pass
  // merely because there were no options yet.
  const inRupees = await screen.findByRole("option", { name: /9001/ });
  expect(screen.queryByRole("option", { name: /Exports/ })).toBeNull();
  await userEvent.click(inRupees);
  // Kept from the form, to compare with the review, the approval and the later look at the
  // request.
  const owed = await beside("Outstanding Balance");
  await enter("Repayment Amount", "1000");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  // A function, because the rows must be read again on the approver's page.
  const told = async () => [await beside("Product Name"), await beside("Outstanding Balance"), await beside("Installment Arrears")];
  expect(await told()).toEqual(["Working Capital Loan", owed, "₹ 0.00"]);
  await press("Proceed");
  expect(await screen.findByText("Your request has been initiated successfully.")).toBeVisible();
  expect(screen.getByRole("button", { name: "Go To Loan Details" })).toBeVisible();
  await openNewestRequest();
  expect(await told()).toEqual(["Working Capital Loan", owed, "₹ 0.00"]);
  await press("Approve");
  await screen.findByText("You have successfully approved the request.");
  // The confirmation leaves out the amounts due, as the repayment has lowered them by then.
  expect(screen.queryByText("Outstanding Balance")).toBeNull();
  await openNewestRequest();
  expect(await beside("Outstanding Balance")).toBe(owed);
});

test("the negative balance of an agricultural loan is shown without a sign, and the loan can be repaid even if its details can't be read", async () => {
  // `-Math.abs` gives a negative balance whatever the sign was: 5,000 and -5,000 both become
  // -5,000.
  tell<{ accounts: { availableBalance: { amount: number } }[] }>("GET agriloan/getloans", ({ accounts }) => ({
    accounts: accounts.map(({ availableBalance: { amount, ...balance }, ...rest }) => ({
      ...rest,
      availableBalance: { ...balance, amount: -Math.abs(amount) },
    })),
  }));
  await open("agri-loan-repayment");
  await choose("Loan Account Number", "4152");
  // Only digits, commas and points may follow the rupee sign, so a minus would fail here. `\s`
  // also matches a non-breaking space.
  expect(screen.getByRole("combobox", { name: "Loan Account Number" })).toHaveAccessibleDescription(/^Balance : ₹\s[\d,.]+$/);
  // From here on the loan's details can't be read, so the review has to open without them.
  bank.fail("GET accounts/loan/100150004152", 500);
  await choose("Transfer From", "4121");
  await enter("Repayment Amount", "1000");
  await press("Review");
  expect(await screen.findByRole("button", { name: "Proceed" })).toBeVisible();
});

test("a loan in dollars is repaid in dollars, from an account in dollars", async () => {
  // The disbursement of 5,000 gives the loan a balance, so that a repayment of 1,000 stays below
  // what is owed.
  openAccount(loan(parties.company, "100350009777", "Export Loan", 0, 12, 9, { currencyCode: "USD" }), [-5_000, "Disbursement"]);
  await open("loan-repayment", { as: "maker" });
  await choose("Loan Account Number", "9777");
  await choose("Transfer From", "9003");
  await enter("Repayment Amount", "1000");
  await press("Review");
  expect(await screen.findByText("$ 1,000.00")).toBeVisible();
});

test("a loan's page shows what is overdue", async () => {
  // Must not be zero, as the details page passes no value for arrears of 0.
  const installmentArrears = { amount: 13_500, currency: "INR" };
  tell("GET accounts/loan/100150004152", ({ loanAccountDetails }: { loanAccountDetails: object }) => ({
    loanAccountDetails: { ...loanAccountDetails, installmentArrears },
  }));
  await open("loan-details", { params: { id: { value: "100150004152", displayValue: "" } } });
  expect(await beside("Installment Arrears")).toBe("₹ 13,500.00");
});

test("a loan that was fully repaid is closed, and can't be repaid again", async () => {
  const dashboard = await open("loan-details", { params: { id: { value: "100150004152", displayValue: "" } } });
  const owed = await beside("Outstanding Amount");
  await press("Repayment");
  await choose("Transfer From", "4121");
  // Leaves only digits and the point, so that "₹ 13,500.00" would be entered as "13500.00". Paying
  // exactly this amount is what closes the loan.
  await enter("Repayment Amount", owed.replace(/[^\d.]/g, ""));
  await press("Review");
  await press("Proceed");
  await screen.findByText("Your transaction is successful.");
  await dashboard.loadComponent("loan-repayment");
  await userEvent.click(await screen.findByRole("combobox", { name: "Loan Account Number" }));
  // The other loan has to appear first, so that the missing one isn't just a list that is still
  // loading.
  expect(await screen.findByRole("option", { name: /4151/ })).toBeVisible();
  expect(screen.queryByRole("option", { name: /4152/ })).toBeNull();

  await dashboard.loadComponent("loan-closed-listing");
  await userEvent.click(await screen.findByText(/4152/));
  expect(await beside("Outstanding Amount")).toContain("₹ 0.00");
  // The status CLOSED removes this service, while the statement stays available.
  expect(screen.queryByRole("button", { name: "Repayment" })).toBeNull();
  await press("View Statement");
  expect(await rowOf(/Repayment/)).toBeVisible();
});

test("widgets show a loan's amount and interest rate, which the list doesn't contain", async () => {
  const dashboard = await open("loan-listing");
  // The name must contain the product, the end of the account number and the rate, in this order.
  expect(await screen.findByRole("button", { name: /Home Loan.*4151.*@ 8.6%/ })).toBeVisible();
  await dashboard.loadComponent("loan-analysis");
  expect(await screen.findByRole("progressbar", { name: /4151/ })).toBeVisible();
});

test("if the details of a loan can't be read, the analysis still shows what is owed", async () => {
  bank.fail("GET accounts/loan/100150004151", 404);
  await open("loan-analysis");
  // The amount owed is still there, and the dash takes the place of the figure that couldn't be
  // read. The `$` makes sure that nothing follows it.
  expect((await screen.findByText(/4151/)).parentElement).toHaveTextContent(/4151₹ [\d,.]+ \/ -$/);
});

test("a repayment that isn't part of the schedule doesn't count as an instalment", async () => {
  const dashboard = await open("loan-schedule");
  // Taken before the repayment, to compare with the same two rows afterwards.
  const [count, interest] = [await beside("Installments Paid"), await beside("Interest Paid")];
  await dashboard.loadComponent("loan-repayment");
  await choose("Loan Account Number", "4151");
  await choose("Transfer From", "4121");
  await enter("Repayment Amount", "1000");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Your transaction is successful.");
  await dashboard.loadComponent("loan-schedule");
  expect([await beside("Installments Paid"), await beside("Interest Paid")]).toEqual([count, interest]);
});

test("the schedule shows paid and future instalments, and can be limited to a period", async () => {
  await open("loan-schedule");
  // A text that isn't a number becomes NaN, which isn't greater than 10, so it fails here too.
  expect(Number(await beside("Installments Paid"))).toBeGreaterThan(10);
  await enter("From Date", "01 Jan 2038");
  const rows = within(screen.getByRole("table")).getAllByRole("row");
  // The first row holds the column headings, so this is the earliest instalment shown, due in 2038
  // or 2039.
  expect(rows[1]).toHaveTextContent(/203[89]/);
});

test("the eligibility calculator shows how much a household can repay, and names the page", async () => {
  await open("loan-calculations");
  await enter("Your Average Monthly Income", "100000");
  await enter("Your Average Monthly Expenses", "40000");
  await enter("Years", "10");
  await enter("@Interest", "9");
  await press("Calculate");
  // 100,000 of income less 40,000 of expenses leaves 60,000, and the expected instalment is half
  // of that.
  expect(await screen.findByText("₹ 30,000.00 / month")).toBeVisible();
  await openTab("Loan Calculator");
  expect(await screen.findByRole("textbox", { name: "Loan Amount" })).toBeVisible();
  // Removes the first page, so that the heading found below belongs to the one opened next.
  cleanup();
  await open("loan-calculations");
  expect(await screen.findByRole("heading", { level: 1 }), "even after both calculators were loaded").toHaveTextContent(
    "Eligibility Calculator",
  );
});

test("F1 opens the help about the calculators while they are shown", async () => {
  // Records the address without opening a window.
  const opened = vi.spyOn(window, "open").mockReturnValue(null);
  const dashboard = await open("loan-calculations");
  history.replaceState(history.state, "", "?module=home");
  // Kept before the stub takes its place, as calling `fetch` inside the stub would call the stub
  // again without end.
  const askBank = fetch;
  // Answers only the request for the help mappings and passes the others on.
  vi.stubGlobal("fetch", (address: string, ...more: [RequestInit]) =>
    address.includes("webhelpMappings") ? Promise.resolve(Response.json({ "loans-calculator": "loans.htm" })) : askBank(address, ...more),
  );
  // The first round presses F1 on the calculators, which the mapping sends to "loans.htm". It then
  // loads the schedule, so the second round checks that the help no longer opens at the
  // calculators' page.
  for (const page of ["loans.htm", "qumaintroduction.htm"]) {
    await userEvent.keyboard("{F1}");
    // Looks at the latest call only, since the spy still holds the one from the first round.
    await waitFor(() => expect(opened.mock.lastCall?.[0]).toContain(page));
    await dashboard.loadComponent("loan-schedule");
  }
});
