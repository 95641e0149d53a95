/*
 * Hands a merchant's request to the sandbox bank, opens the payment page with the resulting
 * reference and acts as a customer, maker or approver. The tests then check the screen, the calls
 * to the bank, the sandbox's own records and the address for which the browser leaves. Those
 * records are shared by the whole file and changed by the tests, so many tests use their own order
 * number, take the newest entry or compare with a copy made beforehand. One test calls the
 * functions for sums and rows directly, without a page.
 */
import { accounts } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { ledger } from "@sandbox/data/ledger";
import { merchants } from "@sandbox/data/merchants";
import { users } from "@sandbox/data/users";
import { handedPayments, handOver } from "@sandbox/payments/data/handed-payments";
import { contents } from "@sandbox/reports/data/report-contents";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { authViewModel } from "@/base-models/second-factor";
import { signedOut } from "@/framework/session/sign-out";
import { initiatePayment } from "@/records/merchants";
import { bank, loseAnswer, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, pick, press, tick } from "@/test/open";
import { paymentOf } from "./epi-transaction/view-model";
import { layoutOf, reviewOf } from "./layouts";
import type { MerchantRequest } from "./payment";

/**
 * Leaving for the merchant's site is only recorded, so the test page stays in place and the
 * address can be read from `left`.
 */
const left = vi.spyOn(location, "assign").mockImplementation(() => {});
// Tests read the first recorded call, so earlier ones have to go. Without `void`, the hook would
// return the mock, which is a function, and Vitest would run it as a cleanup.
beforeEach(() => void left.mockClear());

/**
 * Unless `fields` says otherwise, the order is 100 plus a charge of 11.80, hence the ₹ 111.80 in
 * many tests. The space and the ampersand in the default reference number reveal any address in
 * which it isn't encoded.
 */
const come = (code: string, fields: Record<string, string> = {}, as = "retail") => {
  const { epiRefId } = handOver(code, { fldMerchRefNbr: "T 100&x", fldTxnAmt: "100", fldTxnScAmt: "11.8", ...fields });
  return open("epi-transaction", { as, params: { epiRefId } });
};

test("a customer pays for a ticket and returns to the merchant, logged out", async () => {
  await come("IRCTC");
  expect(await screen.findByText("₹ 111.80")).toBeVisible();
  // The accounts arrive separately from the amount, so the test waits until one is selected before
  // it presses Next.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Next");
  await press("Edit"); // which leads back to the choice of the account
  await press("Next");
  await screen.findByText("Review Payment");
  history.back(); // so does this
  await press("Next");
  await press("Confirm");
  expect(await screen.findByText("Your Payment of ₹ 111.80 is successful")).toBeVisible();
  // Each Next sends the chosen account to the bank. It was pressed three times, so the third
  // request is left after `slice(2)`, and the match also requires that there is no fourth. The
  // amount and the charge travel separately.
  expect(bank.sent("POST payments/transfers/external").slice(2)).toMatchObject([
    { transferDetails: { transactionAmount: inr(100), serviceCharges: { amount: 11.8 } } },
  ]);
  await press("Done");
  await waitFor(() => expect(left).toHaveBeenCalled());
  const address = new URL(left.mock.calls[0]![0], "http://localhost");
  expect(address.pathname).toBe("/pern/EPIRedirect.jsp");
  // The merchant's address is itself a parameter, and reading it removes one layer of encoding.
  // The ampersand must still be `%26` here, or the merchant would read the reference number as "T
  // 100". The amount is the merchant's 100, without the charge.
  expect(address.searchParams.get("url")).toBe("/sandbox/portal/IRCTC?from=bank&merchRefNbr=T+100%26x&status=SUCCESS&amount=100.00");
  expect(bank.calls.some(({ address }) => address === "DELETE session")).toBe(true);
});

test("an order that has been paid isn't paid again under the same reference number", async () => {
  const fields = { fldMerchRefNbr: "PNR777" };
  // The same order, handed over a second time before it is paid. It is kept aside to try paying
  // through it later.
  const stale = handOver("IRCTC", { ...fields, fldTxnAmt: "100" });
  await come("IRCTC", fields);
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Next");
  await press("Confirm");
  await screen.findByText("Your Payment of ₹ 111.80 is successful");
  // Other tests may have debited 111.80 as well, so the number of such entries is compared before
  // and after, not with 1.
  const debits = () => ledger.filter(({ amount }) => amount.amount === 111.8).length;
  const paid = debits();
  cleanup();
  await come("IRCTC", fields);
  expect(await screen.findByText("Your Payment of ₹ 111.80 is successful")).toBeVisible();
  // This handover was still open when it was created, yet it must answer with the outcome of the
  // order instead of starting a payment.
  await expect(initiatePayment({ epiRefId: stale.epiRefId, transferDetails: {} } as never)).resolves.toMatchObject({ end: "SUCCESS" });
  expect(debits()).toBe(paid);
  // Asks for the status by the merchant's reference number alone, without the page, and has to
  // find the paid handover among several with that number.
  const verified = await bank.browser()("/pern/cz/v1/payments/externaltransfer/verify/IRCTC?fldMerchRefNbr=PNR777");
  expect((await verified.json()).paramForRU).toContain("status=SUCCESS");
  cleanup();
  // 250 + 11.80 = 261.80, and Next is offered again because the reference number alone doesn't
  // identify an order.
  await come("IRCTC", { ...fields, fldTxnAmt: "250" }); // another amount makes it another order
  expect(await screen.findByText("₹ 261.80")).toBeVisible();
  expect(screen.getByRole("button", { name: "Next" })).toBeVisible();
});

test("a customer whose order someone else has paid is told so, and can return to the merchant", async () => {
  // The amount and the charge equal the defaults of `come`, so both handovers are the same order.
  // The first is marked as paid by another party directly in the sandbox's records.
  Object.assign(handOver("IRCTC", { fldMerchRefNbr: "PNR778", fldTxnAmt: "100", fldTxnScAmt: "11.8" }), { status: "PAID", partyId: "1" });
  await come("IRCTC", { fldMerchRefNbr: "PNR778" });
  expect(await screen.findByText(/Someone else has already paid this order/)).toBeVisible();
  // Tests that end with a logout leave this shared state behind, so it is reset before Done is
  // pressed.
  signedOut.set(false);
  await press("Done");
  await waitFor(() => expect(left).toHaveBeenCalledWith(expect.stringContaining("PNR778")));
});

test.each(["entry", "review"])("a customer is told if someone else pays the order while they are at the %s", async (step) => {
  // Each run needs its own order, since the first one leaves its order paid.
  const fields = { fldMerchRefNbr: `PNR779 ${step}` };
  await come("IRCTC", fields);
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  if (step === "review") {
    await press("Next");
    await screen.findByText("Review Payment");
  }
  // The other payment is made after the page has loaded, so the page can only learn of it from the
  // answer to the next button.
  const other = handOver("IRCTC", { ...fields, fldTxnAmt: "100" });
  Object.assign(other, { status: "PAID", partyId: "1" });
  await press(step === "review" ? "Confirm" : "Next");
  expect(await screen.findByText(/Someone else has already paid this order/)).toBeVisible();
  expect(screen.getByRole("button", { name: "Done" })).toBeVisible();
});

test("a customer without enough money in the wallet can only return to the merchant", async () => {
  // With the charge, the wallet would have to hold 5,011.80. The shortage is shown without any
  // button being pressed.
  await come("WALLET", { fldTxnAmt: "5000" });
  expect(await screen.findByText("You do not have sufficient fund to perform this transfer")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Confirm" })).toBeNull();
  expect(screen.getByRole("button", { name: "Cancel" })).toBeVisible();
});

test("an invalid request by a merchant leads to an error page with a link back to the merchant", async () => {
  const request = new URLSearchParams({ fldMerchRefNbr: "D2", fldTxnAmt: "x" });
  const address = `/pern/cz/v1/payments/externaltransfer/create/GBM?${request}`;
  // Calls the bank directly, as a browser coming from the merchant's site would. The answer is an
  // HTML page of the bank, not a screen of the app, so it is parsed separately.
  const answer = await bank.browser()(address, { headers: { Accept: "text/html" } });
  const page = new DOMParser().parseFromString(await answer.text(), "text/html");
  expect(page.body).toHaveTextContent("The amount isn't valid.");
  expect(page.querySelector("a")?.getAttribute("href")).toContain("/GBM");
});

test("a direct tax is paid to the paisa, though the sum of its parts is shown without decimals", async () => {
  // The parts are 1000 + 10.75 + 5 + 2 = 1017.75, which is exactly the amount. Total Sum drops the
  // 75 paise, but the payment must not.
  await come("NSDL", { fldTxnAmt: "1017.75", fldTxnScAmt: "0", fldFree6: "1000", fldFree8: "10.75", fldFree10: "5", fldFree11: "2" });
  expect(await screen.findByText("Total Sum")).toBeVisible();
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Next");
  await press("Confirm");
  expect(await screen.findByText("Your Payment of ₹ 1,017.75 is successful")).toBeVisible();
});

// Each row must be refused when the request is handed over, before a customer sees it. With the
// first one, a tax of 90,000 would shrink to 1, as the further charge is added to the amount.
test.each([
  ["a negative charge", "GBM", { fldTxnAmt: "90000", fldFree3: "-89999" }],
  ["nothing to pay", "MER0001", { fldTxnAmt: "0" }],
  ["parts of a paisa", "MER0001", { fldTxnAmt: "10.005" }],
  ["dollars for a railway ticket", "IRCTC", { fldTxnAmt: "100", fldTxnCurr: "USD" }],
])("the bank refuses a merchant's request with %s", (_, code, fields) => {
  expect(() => handOver(code, { fldMerchRefNbr: "X", ...fields })).toThrow(/isn't (valid|paid in)/);
});

test("if the response to a payment is lost, the customer still learns that it was successful, at the latest when cancelling", async () => {
  const review = async (fldMerchRefNbr: string) => {
    await come("IRCTC", { fldMerchRefNbr });
    await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
    await press("Next");
    await screen.findByText("Review Payment");
    // Set only after the review has appeared, so that Next still gets its answer. The trailing
    // slash limits it to the confirming call, which the bank carries out although the page never
    // hears of it.
    loseAnswer("POST payments/transfers/external/");
  };
  await review("L1");
  await press("Confirm");
  // Having lost the answer, the page has to ask the bank for the outcome instead of reporting a
  // failure.
  expect(await screen.findByText("Your Payment of ₹ 111.80 is successful")).toBeVisible();
  cleanup();

  await review("L2");
  bank.fail("GET payments/transfers/merchantTransferData"); // the outcome can't be read either
  await press("Confirm");
  await screen.findByText(/may have gone through/);
  // The money has already moved, so cancelling can't undo it. The page must show the success that
  // the bank reports rather than a cancelled payment.
  await press("Cancel");
  await press("YES");
  expect(await screen.findByText("Your Payment of ₹ 111.80 is successful")).toBeVisible();
});

test.each(["viewer", "approver", "corpadmin"])("%s is told immediately that they can't pay, and can return to the merchant", async (as) => {
  signedOut.set(false);
  await come("IRCTC", {}, as);
  expect(await screen.findByText(/You can't make payments for your company/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Next" })).toBeNull();
  await press("Done");
  // Done cancels the order as well, because these users can't complete it: the merchant is told
  // CANCELLED and the bank's record becomes CAN.
  await waitFor(() => expect(left).toHaveBeenCalledWith(expect.stringMatching(/EPIRedirect.*CANCELLED/)));
  expect(handedPayments.at(-1)).toMatchObject({ status: "CAN" });
});

test.each(["entry", "review"])("cancelling a payment at the %s moves no money", async (step) => {
  // The sandbox changes its accounts in place, so a deep copy is needed. A mere reference would be
  // compared with itself and the test would pass whatever happened.
  const before = structuredClone(accounts);
  await come("KSBCL");
  await screen.findAllByText("KSBCL Reference Number");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  if (step === "review") {
    await press("Next");
    await screen.findByText("Review Payment");
  }
  await press("Cancel");
  await press("YES");
  expect(await screen.findByText("Your Payment of ₹ 111.80 is cancelled")).toBeVisible();
  expect(handedPayments.at(-1)).toMatchObject({ status: "CAN" });
  // At the review, Next has already sent the account to the bank, and even then nothing may be
  // debited before Confirm.
  expect(accounts).toEqual(before);
});

test("a payment that no merchant has requested can't be made", async () => {
  // The handover itself is in order. Only the answer that the page reads is altered, so that it
  // names no merchant.
  tell("GET payments/transfers/merchantTransferData", (asked) => ({ ...asked, merchantType: "OTHER", merchantCode: "" }));
  await come("DVAT");
  expect(await screen.findByText(/Please start on the merchant's site/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Next" })).toBeNull();
});

test("registering a mandate debits nothing, and the merchant's own address replaces an unknown return address", async () => {
  const before = structuredClone(accounts);
  const merchant = merchants.find(({ merchantCode }) => merchantCode === "EMANDATE")!;
  merchant.dynamicUrl = "https://shop.example";
  // This address begins with the same characters as the merchant's own one but belongs to another
  // host. Comparing only the beginnings would accept it, so the host as a whole has to match.
  await come("EMANDATE", { fldTxnAmt: "9000000", fldTxnScAmt: "0", fldReturnUrl: "https://shop.example.evil.example/" });
  await tick(/Accept Terms/);
  // The first Confirm leads from the entry to the review, the second registers the mandate.
  await press("Confirm");
  await screen.findByText("Review Payment");
  await press("Confirm");
  expect(await screen.findByText("Your mandate is registered. Nothing has been debited yet.")).toBeVisible();
  expect(accounts).toEqual(before);
  // The order counts as PAID although no account has changed, and the return address is the
  // merchant's static one instead of the one in the request.
  expect(handedPayments.at(-1)).toMatchObject({ status: "PAID", returnUrl: merchant.staticUrl });
});

test("a customer can't pay another customer's order, and reopening a paid one shows its outcome", async () => {
  await come("DVAT");
  // A handover names no customer. Once the page has read it, it belongs to the user who opened it,
  // so another user's request below gets 403.
  await screen.findByText("Payment Request Amount");
  const { epiRefId } = handedPayments.at(-1)!;
  const read = (user: string) => bank.browser(user)(`/pern/v1/payments/transfers/merchantTransferData?epiRefId=${epiRefId}`);
  expect((await read("saver")).status).toBe(403);
  cleanup();
  await open("epi-transaction", { params: { epiRefId } });
  await press("Next");
  await press("Confirm");
  expect(await screen.findByText("Successful")).toBeVisible();
  expect(await beside("CIN No (Challan Identification Number)")).not.toBe("");
  cleanup(); // after a reload, the page shows the outcome
  await open("epi-transaction", { params: { epiRefId } });
  expect(await screen.findByText("Your Payment of ₹ 111.80 is successful")).toBeVisible();
  // Only the last four digits of the account number may be shown.
  expect(await beside("Debit Account Number")).toMatch(/xxxx\d{4}$/);
  // Starting a paid order again answers with its outcome, even with no account in the request.
  await expect(initiatePayment({ epiRefId, transferDetails: {} } as never)).resolves.toMatchObject({ end: "SUCCESS" });
  signedOut.set(false);
  await press("Redirect to Merchant Portal");
  await waitFor(() => expect(left).toHaveBeenCalledWith(expect.stringContaining("status=SUCCESS")));
});

test("if another account was chosen in another window, the customer is told before paying from it", async () => {
  await come("IRCTC", { fldMerchRefNbr: "W2" });
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Next");
  await screen.findByText("Review Payment");
  // Takes the request that Next has just sent and repeats it with another account, which is what a
  // second window would do.
  const [{ transferDetails }] = bank.sent("POST payments/transfers/external") as [{ transferDetails: object }];
  const { epiRefId } = handedPayments.at(-1)!;
  await initiatePayment({ epiRefId, transferDetails: { ...transferDetails, debitAccountId: { value: "A4122" } } } as never);
  await press("Confirm");
  // The text may also occur outside the main part of the page, and `findByText` fails if it finds
  // two matches.
  expect(
    await screen.findByText(/A different account was chosen for this payment in another window/, { selector: "main *" }),
  ).toBeVisible();
  // Going back and pressing Next sends this window's account again, so the bank and the page agree
  // before Confirm.
  await press("Edit");
  await press("Next");
  await press("Confirm");
  expect(await screen.findByText("Your Payment of ₹ 111.80 is successful")).toBeVisible();
  expect(handedPayments.at(-1)).toMatchObject({ status: "PAID", debitAccountId: "100100004121" });
});

test("the actual status replaces the one in the merchant's return address", async () => {
  // The return address in a request is used only if it fits the one registered for the merchant,
  // so that is set first.
  merchants.find(({ merchantCode }) => merchantCode === "MER0002")!.dynamicUrl = "https://books.example/";
  await come("MER0002", { fldReturnUrl: "https://books.example/paid?order=7&status=SUCCESS" });
  await press("Cancel");
  await press("YES");
  signedOut.set(false);
  await press("Done");
  await waitFor(() => expect(left).toHaveBeenCalled());
  // The merchant's own `order` stays, while its `status=SUCCESS` gives way to CANCELLED instead of
  // a second status being added. Any further parameters come after these two.
  expect([...new URL(left.mock.calls[0]![0]).searchParams.entries()].slice(0, 2)).toEqual([
    ["order", "7"],
    ["status", "CANCELLED"],
  ]);
});

test("the charge for a state service depends on the account, and the merchant can name the only account to pay from", async () => {
  const fields = { fldAcctNo: "100100004121", fldFree2: "Licence", fldFree7: "Asha Verma" };
  await come("EMITRA", fields);
  // The account's charge of 5.90 replaces the 11.80 in the request, so 100 + 5.90 = 105.90 is
  // debited below.
  await waitFor(async () => expect(await beside("Payment Gateway Charges")).toContain("₹ 5.90"));
  expect([await beside("Purpose"), await beside("Name of Customer")]).toEqual(["Licence", "Asha Verma"]);
  await pick(/Corner Bakery/);
  await press("Next");
  await waitFor(async () => expect(await beside("Coupon Code")).toContain("BREAD10"));
  expect(bank.sent("POST cz/v1/epi/coupons/preference")).toMatchObject([{ enablecoupon: true, userid: "retail" }]);
  await press("Confirm");
  expect(await screen.findByText("Your Payment of ₹ 105.90 is successful")).toBeVisible();
  // Looks for the newest debit, as earlier tests have left theirs in the same ledger.
  expect(ledger.findLast(({ transactionType }) => transactionType === "D")).toMatchObject({
    key: { accountId: "100100004121" },
    amount: { amount: 105.9 },
  });
  cleanup();
  await come("EMITRA", { ...fields, fldMerchRefNbr: "E2", fldAcctNo: "100400008151" });
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).toBeEnabled());
  // The merchant has named the account ending in 8151. The one ending in 4121 was accepted above
  // but isn't allowed for this order.
  await choose("Select Account", /4121/);
  await press("Next");
  expect(await screen.findByText("Invalid account")).toBeVisible();
});

test("a company's tax payment awaits approval, and the approver sees everything that is debited", async () => {
  // The charges are 10 + 5.9 = 15.9, of which only the whole rupees count: 50,000 + 15 = 50,015.
  await come("GBM", { fldTxnAmt: "50000", fldTxnScAmt: "10", fldFree1: "CL1", fldFree3: "5.9" }, "maker");
  expect(await screen.findByText("₹ 50,015.00")).toBeVisible();
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Next");
  await press("Confirm");
  expect(await screen.findByText("Your Payment of ₹ 50,015.00 awaits approval")).toBeVisible();
  expect([await beside("Merchant"), await beside("Reference Number")]).toEqual(["GBM", transactions[0]!.transactionId]);
  // The page sends only the charge of 10. The further charge isn't part of this figure, though the
  // total and the approver's view include it.
  expect(bank.sent("POST payments/transfers/external")).toMatchObject([{ transferDetails: { serviceCharges: { amount: 10 } } }]);
  const { epiRefId, debitAccountId } = handedPayments.at(-1)!;
  const other = { epiRefId, transferDetails: { debitAccountId: { value: "100300009002" } } } as never;
  // The approver decides on the account that was shown, so it can't be changed now.
  await expect(initiatePayment(other)).resolves.toMatchObject({ end: "PENDING" });
  // The order stays NEW while it awaits approval, and the attempt above must not have replaced its
  // account.
  expect(handedPayments.at(-1)).toMatchObject({ status: "NEW", debitAccountId });
  await openNewestRequest();
  expect(await beside("Merchant Reference No.")).not.toBe("");
  expect(await beside("Total Amount")).toContain("₹ 50,015.00");
  expect([await beside("Client Code"), await beside("Service Charge")]).toEqual(["CL1", "₹ 15.00"]);
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  // The maker goes through the same entry and review again, now from the request that was sent
  // back.
  await press("Edit");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Next");
  await press("Confirm");
  await screen.findByText("Your Payment of ₹ 50,015.00 awaits approval");
  expect(screen.getByRole("button", { name: "Go To Dashboard" })).toBeVisible(); // the maker hasn't come from the merchant's page
  await openNewestRequest();
  await press("Approve");
  await waitFor(() => expect(handedPayments.at(-1)).toMatchObject({ status: "PAID" }));
  // Staff compare the amount that was debited with those that the tax office has requested.
  const [row] = contents.A16!({ merchantCode: "GBM" }, users[0]!);
  // The two requested amounts, 50,000 and 15, have to add up to the 50,015 that was debited.
  expect(row).toMatchObject({ "Total Transaction Amount": { amount: 50_015 }, "Amount 1": { amount: 50_000 }, "Amount 2": { amount: 15 } });
});

test("a payment isn't shown as failed if the customer cancels its authorisation or if the response is lost", async () => {
  await come("DVAT", {}, "careful");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Next");
  await press("Confirm");
  // This user has to authorise the payment with a second factor, so Confirm waits for that dialog
  // instead of finishing.
  await waitFor(() => expect(authViewModel.get()).toBeDefined());
  authViewModel.get()!.cancel();
  // Once the authorisation is cancelled, Confirm stops loading and can be pressed again.
  await waitFor(() => expect(screen.getByRole("button", { name: "Confirm" })).not.toHaveAttribute("data-loading"));
  // From here every call fails, including the one that would read the outcome. The page can't know
  // what happened, so it must say neither that the payment failed nor that it succeeded.
  vi.stubGlobal("fetch", () => Promise.reject(new TypeError("Failed to fetch")));
  await press("Confirm");
  await screen.findByText(/may have gone through/);
  expect(screen.queryByText(/Your Transaction was failed/)).toBeNull();
});

test("each kind of merchant has its own sums and rows", () => {
  // Builds a payment from the least that the bank would answer, with an amount of 100 and a charge
  // of 10 unless `values` replaces them.
  const request = (merchantCode: string, values: Partial<MerchantRequest> = {}) =>
    paymentOf({
      merchantType: "OTHER",
      merchantCode,
      merchRefNbr: "R1",
      txnAmt: inr(100),
      txnScAmt: inr(10),
      ...values,
    });
  const free = (values: Record<string, string>) => Object.entries(values).map(([reqFieldName, value]) => ({ reqFieldName, value }));

  // Without an amount, only the charges remain: 10 + 5.9 counts as 15, and 10 without the further
  // charge. The further charge is taken out of the free fields, which leaves the ward as the only
  // row.
  const tax = request("GBM", { merchantType: "GBM", txnAmt: undefined, freeFieldList: free({ fldTxnScAmt: "5.9", Ward: "7" }) });
  expect(tax).toMatchObject({ serviceCharge: { amount: 15 }, total: { amount: 15 }, totalWithoutFurther: 10, fields: [{ value: "7" }] });
  // A negative further charge is ignored, so the total is 100 + 10 = 110 and not 21.
  const less = request("GBM", { merchantType: "GBM", freeFieldList: free({ fldTxnScAmt: "-89" }) });
  expect(less).toMatchObject({ serviceCharge: { amount: 10 }, total: { amount: 110 } });

  // These merchants are told apart by their code alone, as their type is OTHER. Those in `types`
  // share a plain code and differ by type.
  const codes = "ABC TOLV_KHAJANE MAHGOVT TOLV_UPCT MH-CST KSBCL NSDL DVAT KARVAT ICEGATE PCSMGL EMANDATE".split(" ");
  const types = ["GBM", "EIPO", "IRCTC", "RJIO", "EMITRA", "IVL", "PRELOGIN"] as const;
  const payments = [...codes.map((code) => request(code)), ...types.map((merchantType) => request("MER1", { merchantType }))];
  // Whatever the layout, the customer must see whom they pay, both at the entry and at the review.
  // The second argument of `expect` names the payment that fails.
  for (const payment of payments)
    for (const rows of [layoutOf(payment).asked(payment), reviewOf(payment)])
      expect(rows, `${payment.type} ${payment.merchantCode}`).toContainEqual(expect.objectContaining({ value: payment.merchantCode }));

  // Maps the labels of the outcome's rows to their values. A layout without `done` gives an empty
  // object, and rows without a value are left out.
  const rowsOf = (payment: ReturnType<typeof request>) =>
    Object.fromEntries(
      (layoutOf(payment).done?.({ ...payment, confirmStatus: "Cancelled" }) ?? []).flatMap((row) =>
        row && "value" in row ? [[row.label, row.value]] : [],
      ),
    );
  // The position of a part decides its meaning here, not its name, so the empty ones keep the
  // others in place. The sum is 1000 + 10.75 + 0 + 5 + 2 = 1017.75, shown as 1017.
  const parts = ["", "", "", "", "", "1000", "", "10.75", "0", "5", "2"].map((value, at) => ({ reqFieldName: `f${at}`, value }));
  expect(rowsOf(request("NSDL", { freeFieldList: parts }))["Total Sum"]).toMatchObject({ amount: 1017 });
  expect(rowsOf(request("KARVAT"))["Transaction Status"]).toBe("--");
  // A single field, the dealer's name, fills both rows.
  expect(rowsOf(request("TOLV_UPCT", { freeFieldList: free({ Dlr_name: "Rao" }) }))).toMatchObject({
    "Dealer Name": "Rao",
    "Depositor Name": "Rao",
  });
  const account = { availableBalance: inr(500) } as never;
  // 500 - 111.8 = 388.2. The balance is worked out from `totalWithoutFurther`, which is set apart
  // from the total of 110 to show which of them is used.
  expect(rowsOf({ ...request("DVAT"), totalWithoutFurther: 111.8, account })["Balance in Source Account after transfer"]).toMatchObject({
    amount: 388.2,
  });
});

test("approvers find pending tax payments in the list for their company's number of approval levels", async () => {
  await come("GBM", { fldMerchRefNbr: "TAX7" }, "maker");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Next");
  await press("Confirm");
  await screen.findByText("Your Payment of ₹ 111.80 awaits approval");
  cleanup();
  await open("tax-payment-multi-level-txns", { as: "approver" });
  const dayFrom = (days: number) => dayFromToday(days);
  // Both dates lie in the future, so each field must show its own message.
  await enter("From Date", dayFrom(2));
  await enter("To Date", dayFrom(2));
  await press("Search");
  expect(await screen.findByText("From Date cannot be greater than Current Business date")).toBeVisible();
  expect(screen.getByText("To Date cannot be greater than Current Business date")).toBeVisible();
  // Both dates are now in the past but in the wrong order, which leaves only the comparison
  // between them to fail.
  await enter("From Date", dayFrom(-2));
  await enter("To Date", dayFrom(-4));
  await press("Search");
  expect(await screen.findByText("From Date cannot be greater than To date")).toBeVisible();
  // With neither a date nor a reference number, the search has nothing to go by and asks for the
  // number. A From Date alone is enough further down.
  await press("Clear");
  await press("Search");
  expect(await screen.findByText("Please enter EBanking Reference No")).toBeVisible();
  await enter("From Date", dayFrom(-2));
  await press("Search");
  // The payment exists but needs only one approval, so this list for several levels must not
  // contain it.
  expect(await screen.findByText("No Records Found")).toBeVisible();
  cleanup();
  await open("tax-payment-single-level-txns", { as: "approver" });
  await press("Search");
  expect(await screen.findByText("0/1 approvals")).toBeVisible();
  expect(screen.getByText("₹ 111.80")).toBeVisible();
  await press(transactions[0]!.transactionId);
  // The first Reject asks for a reason, and the second sends the decision with the remarks.
  await press("Reject");
  await screen.findByText("Please Provide the reason for Rejection");
  await enter("Remarks (Optional)", "Another challan");
  await press("Reject");
  await waitFor(() => expect(transactions[0]!.approvalDetails).toMatchObject({ status: "REJECTED", remarks: "Another challan" }));
});

test("a customer who pays a merchant is warned of passwords that expire soon, as no menu leads to them", async () => {
  await come("DVAT", {}, "clerk");
  // The number of days depends on the sandbox's data and the current day, so any number is
  // accepted.
  expect(await screen.findByText(/Your login password is about to expire in \d+ days/)).toBeVisible();
  expect(screen.getByText(/Your Transaction password is about to expire in \d+ days/)).toBeVisible();
});
