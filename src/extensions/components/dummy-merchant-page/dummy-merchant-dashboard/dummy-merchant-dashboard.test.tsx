/*
 * Checks the field order of each kind of request, then plays a merchant against the sandbox bank.
 * The second test is one sequence: later steps verify payments that earlier steps have handed
 * over.
 */
import { handedPayments } from "@sandbox/payments/data/handed-payments";
import { screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { tell } from "@/test/bank";
import { enter, open, press } from "@/test/open";
import { encryptedRequest, plainRequest, verificationRequest } from "./request";

/**
 * Only the first three slots are filled. The first contains "+", "/" and "=", which must be
 * encoded in a form body.
 */
const slots = Array.from({ length: 47 }, (_, slot) => (slot < 3 ? ["a+b/c=", "KSBCL", "Y"][slot]! : ""));

test("each kind of request has its own fields, in the order in which the bank reads them", () => {
  // URLSearchParams keeps the order of the fields, so the names can be compared by position.
  const namesOf = (body: string) => [...new URLSearchParams(body).keys()];
  const ksbcl = namesOf(plainRequest("KSBCL", slots));
  expect([ksbcl[0], ksbcl.at(-1), ksbcl.includes("encData")]).toEqual(["fldSucStatFlg", "fldMerchCode", false]);
  const generic = namesOf(plainRequest("GENERIC", slots));
  expect([generic.slice(0, 2), generic.includes("fldMerchCode")]).toEqual([["encData", "PID"], false]);
  // Unencoded, the "+" would be read as a space.
  expect(encryptedRequest(slots)).toBe("encData=a%2Bb%2Fc%3D&pid=KSBCL");
  expect(namesOf(verificationRequest(slots, 2))).not.toContain("encData");
  expect(namesOf(verificationRequest(slots, 0)).slice(0, 2)).toEqual(["encData", "pid"]);
  // Empty fields are sent as well, not left out.
  expect(plainRequest("KSBCL", slots)).toContain("&fldFree29=&");
});

test("a merchant's request reaches the bank, and its status can be verified", async () => {
  // Replaced so that following the bank's redirect doesn't try to leave the test page.
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  await open("dummy-merchant-dashboard");
  await enter("Merchant Reference Number", "T77");
  await press("Submit");
  // The amount is the preset "100.00", received as a number.
  await waitFor(() => expect(handedPayments.at(-1)).toMatchObject({ merchRefNbr: "T77", txnAmt: { amount: 100 } }));
  await press("Dual Norm Verification");
  expect(await screen.findByText("fldMerchRefNbr=T77&fldTxnAmt=100.00&status=NEW&fldBankRefNbr=")).toBeVisible();
  // No payment was submitted as T78, so the bank refuses, and both the general message and its
  // reason appear.
  await enter("Merchant Reference Number", "T78");
  await press("Dual Norm Verification (GET)");
  expect(await screen.findByText("System cannot process the request currently. Please try later.")).toBeVisible();
  expect(screen.getByText("There is no payment with this reference number.")).toBeVisible();
  // The encoded text contains "+" and "/".
  await enter("Encrypted Data", btoa("fldMerchRefNbr=E77&fldTxnAmt=12.50&fldTxnCurr=INR&fldAddDtl1=?>>>???"));
  await press("Submit Encripted");
  await waitFor(() => expect(handedPayments.at(-1)).toMatchObject({ merchRefNbr: "E77", txnAmt: { amount: 12.5 } }));
  await press("Dual Encryp Verification");
  expect(await screen.findByText(/^fldMerchRefNbr=E77&/)).toBeVisible();
  // There is no link in this answer, so its text is displayed.
  tell("POST payments/externaltransfer/verify", () => ({ paramForRU: "fldMerchRefNbr=E77&status=ERROR" }));
  await press("Dual Encryp Verification");
  expect(await screen.findByText("fldMerchRefNbr=E77&status=ERROR"), "the status of a failed payment is shown, too").toBeVisible();
  // An unknown code is refused on submission, and the bank's explanation is listed on the page.
  await enter("Merchant Code", "NOBODY");
  await press("Submit");
  expect(await screen.findByText("The bank has no merchant with this code.")).toBeVisible();
  left.mockRestore();
});
