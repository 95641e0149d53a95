/*
 * Follows payments through the gateway from the form that leaves the bank to the pages that users
 * return to, and the merchant services that credit a wallet. The tests play the gateway's part
 * themselves: they catch the posted form, create top-ups in the sandbox with `beginTopUp` and set
 * their status to PAID by hand. Screens are opened several times in a test, with `cleanup` in
 * between, to act out reloads and returns.
 */
import { inr } from "@sandbox/data/amounts";
import { balanceOf, wallets } from "@sandbox/data/wallets";
import { beginTopUp } from "@sandbox/wallets/data/top-ups";
import { cleanup, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { handoff } from "@/base-models/page";
import { baseService } from "@/base-models/service-base";
import { bank } from "@/test/bank";
import { beside, enter, open, openNewestRequest, pick, press } from "@/test/open";

test("a payment from outside the bank is posted with the entered amount as plain text", async () => {
  const posted: [string, string][] = [];
  // Submitting is replaced by a recorder, so the page isn't left. It must be a `function`, since
  // `this` is the submitted form.
  vi.spyOn(HTMLFormElement.prototype, "submit").mockImplementation(function (this: HTMLFormElement) {
    // The action comes first and the fields follow in document order, which the expected list
    // relies on.
    posted.push(["action", this.getAttribute("action")!], ...([...new FormData(this)] as [string, string][]));
    this.remove();
  });
  await open("add-money-to-wallet");
  await pick("External Sources");
  await enter("Amount", "250.5");
  await press("Review");
  await pick("Net Banking");
  await press("Make Payment");
  expect(posted.map(([name, value]) => `${name}=${value}`)).toEqual([
    "action=/pern/v1//payments/transfers/merchantTransferData",
    "merchantCode=NB",
    "failureStaticFlag=",
    "userAccountNumber=",
    "accNoRequestFlag=",
    "successStaticFlag=",
    "transactionAmt=250.5",
    "merchantRefNumber=",
    "serviceCharges=0",
    "checksumValue=",
    "txnCurrency=INR",
  ]);

  // The failure is shown to users who return from the gateway, but not to those who only follow a link.
  cleanup();
  // `handoff()` passes on the note that was saved before the form was posted. Opening the page
  // calls `saveHandoff()` without a note, so the same address counts as a followed link the second
  // time.
  await open("add-fund-failure", { params: { transactionReferenceNo: "4711", sessionStorageData: handoff() } });
  await screen.findByText(/^Unable to complete the transaction/);
  cleanup();
  await open("add-fund-failure", { params: { transactionReferenceNo: "4711", sessionStorageData: handoff() } });
  await waitFor(() => expect(location.search).toBe("?module=wallet"));
  expect(screen.queryByText(/^Unable to complete/)).toBeNull();
});

test("the bank credits only what the gateway has reported, only once, and only to the wallet that it was meant for", async () => {
  const [asha, farida] = wallets;
  const paid = beginTopUp(asha!, inr(300), "CC");
  // The address claims 999 while the top-up is for 300, so the balance checked below shows which
  // amount was credited.
  const params = { transactionReferenceNo: paid.reference, bankReferenceNo: paid.bankReferenceNo, amount: "999" };
  await open("add-fund-success", { params });
  const told = (outcome: string) => screen.findByText(new RegExp(`^${outcome}\\s*Reference Number is ${paid.reference}$`));
  // The top-up isn't PAID yet, so the bank refuses the credit and the page shows a failure instead
  // of an offer to try again.
  await told("Unable to complete the transaction.Please contact bank administrator");
  paid.status = "PAID";
  cleanup();
  bank.fail(`PUT wallets/${paid.reference}/credit`); // the money may have been credited, so this isn't shown as a failure
  await open("add-fund-success", { params });
  await press("Try again");
  await told("Transaction Successful");
  // Each reload sends the credit again and must still report success, while the balance may grow
  // only once.
  for (const _ of ["paid", "loaded once more"]) {
    cleanup();
    await open("add-fund-success", { params });
    await told("Transaction Successful");
  }
  expect(balanceOf(asha!).amount).toBe(1620.5);
  const { amount: _, ...numbers } = params;
  const record = { transactionAmount: { amount: 999, currency: "AUD" }, transactionStatus: "SUCCESSFUL", comments: null };
  // The entered amount goes out as the number 999, with AUD, although the wallet holds rupees.
  expect(bank.sent(`PUT wallets/${paid.reference}/credit`)[0]).toEqual({ payInDTO: { ...numbers, ...record } });

  // This top-up belongs to the other wallet. It must fail for the current user and stay PAID
  // instead of becoming CREDITED.
  const other = Object.assign(beginTopUp(farida!, inr(10), "AGG"), { status: "PAID" });
  cleanup();
  await open("external-funding-verification", { params: { paymentId: other.reference } });
  await screen.findByText(/Transaction Failed/);
  expect(other.status).toBe("PAID");

  const sent = Object.assign(beginTopUp(asha!, inr(20), "AGG"), { status: "PAID" });
  cleanup();
  // A failed call leaves the outcome open, so the page offers another attempt, and that attempt
  // credits the top-up.
  bank.fail(`PATCH wallets/transfer/external/${sent.reference}`);
  await open("external-funding-verification", { params: { paymentId: sent.reference } });
  await press("Try again");
  await screen.findByText(/Transaction Successful/);
  expect(sent.status).toBe("CREDITED");
});

test("only staff can try the services for merchants, and they need an approver", async () => {
  await open("wallet-api-test", { as: "adminmaker" });
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  expect(bank.sent("POST wallets/external/payin")).toMatchObject([
    { walletId: "9800000412", walletDetail: "9800000412", comments: "Big billion day payback" },
  ]);
  await openNewestRequest("adminapprover");
  expect(await beside("Service")).toContain("Credit a Wallet");
  cleanup();
  await open("wallet-activity");
  // Calls the service directly, without its screen, to show that the service itself refuses other
  // users with a 403.
  await expect(baseService.add({ url: "wallets/external/payin", data: "{}" })).rejects.toMatchObject({ status: 403 });
});
