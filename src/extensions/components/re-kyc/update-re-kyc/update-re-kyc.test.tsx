/*
 * Plays the renewal through the real form against a simulated bank: a customer's own request, a
 * company's request that needs approval, and a refusal by the host. "tell" replaces the answer to
 * a call, "bank.fail" makes a call fail, and "bank.sent" returns what was sent to an address.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { beside, open, openNewestRequest, pick, press } from "@/test/open";

// With an empty answer, "isDue" is undefined rather than false, so the form still appears. The ID
// can only come from the customer's own party record.
test("a renewal contains the customer ID and the day, even if the bank returns no details of the customer", async () => {
  tell("POST KYC/FetchDetails", () => ({}));
  tell("POST KYC/reKYC", () => ({}));
  await open("update-re-kyc");
  await pick("Yes, nothing has changed");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your KYC details have been renewed.")).toBeVisible();
  // The first ten characters of an ISO timestamp are the day: "2024-05-07T09:30:00.000Z" becomes
  // "2024-05-07".
  const day = new Date().toISOString().slice(0, 10);
  expect(bank.sent("POST cz/v1/KYC/reKYCUpdate")).toMatchObject([{ sessionContext: { userId: "000412" }, reKYCSubDat: day, makerId: "" }]);
});

test("an approver can decide on the company's KYC even if its details can't be read", async () => {
  await open("update-re-kyc", { as: "maker" });
  await pick("Yes, nothing has changed");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  // The reading fails only now, because the maker needed the details to fill in the form.
  bank.fail("POST cz/v1/KYC/FetchDetails", 403, "You have view access only.");
  await openNewestRequest();
  expect(await beside("Customer ID")).toContain("000900");
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
});

// Plain strings and "detail" texts are both shown, joined by a space. An entry with only a code is
// skipped, and an empty list leads to the general text.
test.each([
  { messagesArray: ["The customer is deceased.", "Ask the branch."], told: "The customer is deceased. Ask the branch." },
  { messagesArray: [{ code: "9" }, { detail: "The branch is closed." }], told: "The branch is closed." },
  { messagesArray: [], told: "We couldn't renew your KYC details. Please try again later." },
])("if the host refuses the renewal, the customer reads: $told", async ({ messagesArray, told }) => {
  await open("update-re-kyc");
  await pick("Yes, nothing has changed");
  await press("Review");
  tell("POST KYC/reKYCUpdate", () => ({ reKYCUpdateResponse: { status: { errorCode: "9", extendedReply: { messagesArray } } } }));
  await press("Proceed");
  expect(await screen.findByText(told)).toBeVisible();
  expect(screen.queryByText(/may have gone through/)).toBeNull();
  await press("Proceed"); // no question is asked, as the first request was refused
  await waitFor(() => expect(bank.sent("POST cz/v1/KYC/reKYCUpdate")).toHaveLength(2));
});
