/*
 * Takes requests to stop or unblock cheques from the form to the bank's answer. The tests check
 * what is sent, how the flow copes with failed reads and lost responses, what the form keeps after
 * a review, and how a second user approves a request.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, loseAnswer } from "@/test/bank";
import { back, beside, choose, enter, open, openNewestRequest, pick, press } from "@/test/open";

test("a cheque can be stopped and unblocked", async () => {
  const dashboard = await open("cheque-stop-unblock");
  // With the form still empty, this must show the fault rather than the review.
  await press("Review");
  expect(await screen.findByText("Please enter a valid cheque number")).toBeVisible();

  await choose("Select Account Number", "4121");
  await enter("Cheque Number", "412110");
  await enter("Specify Reason", "Lost");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();
  // The account is in the address and not in the body, and neither is the choice between number
  // and range. For a single cheque, the end number is sent as an empty string.
  expect(bank.sent("PATCH accounts/demandDeposit/100100004121/issuedCheques")).toEqual([
    { chequeInstructionType: "STOP", startChequeNumber: "412110", endChequeNumber: "", reason: "Lost" },
  ]);

  // The parameter fills in the cheque number and selects unblocking, so only the account is left
  // to choose.
  await dashboard.loadComponent("cheque-stop-unblock", { unblock: "412110" });
  await choose("Select Account Number", "4121");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/unblock cheque number 412110 has been submitted/)).toBeVisible();
});

test("a cheque can be stopped even if the account's cheques can't be read", async () => {
  // Refuses the lookup that precedes the review. The flow must treat this as "unknown", not as "no
  // such cheque".
  bank.fail("GET accounts/demandDeposit/100100004121/issuedCheques", 403);
  await open("cheque-stop-unblock");
  await choose("Select Account Number", "4121");
  await enter("Cheque Number", "412110");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();
});

test("after a lost response, the customer is asked before the same cheque is stopped again, but not for another cheque", async () => {
  const dashboard = await open("cheque-stop-unblock");
  const stop = async (number: string) => {
    await choose("Select Account Number", "4121");
    await enter("Cheque Number", number);
    await press("Review");
    await press("Proceed");
  };
  loseAnswer("PATCH accounts/demandDeposit/100100004121/issuedCheques");
  await stop("412110");
  // Makes sure that the bank has received the first request before the test leaves the screen.
  await waitFor(() => expect(bank.sent("PATCH accounts/demandDeposit/100100004121/issuedCheques")).toHaveLength(1));
  await dashboard.loadComponent("cheque-stop-unblock", {});
  // A different number is a different request, so it must be accepted without a question.
  await stop("412111");
  expect(await screen.findByText("Your request has been accepted.")).toBeVisible();
  await dashboard.loadComponent("cheque-stop-unblock", {});
  // Repeats the first request exactly: same account, same cheque, same action. Its outcome is
  // still unknown to the customer, which is why the question appears.
  await stop("412110");
  expect(await screen.findByText("Send Again?")).toBeVisible();
});

test("a range of cheques is kept after the review, and cleared when the customer switches to a single cheque", async () => {
  await open("cheque-stop-unblock");
  await choose("Select Account Number", "4121");
  await pick("Range");
  await enter("From", "412110");
  await enter("To", "412112");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  // The label "From" also shows that the review treats the request as a range, as a single cheque
  // would have "Cheque Number" here.
  expect(await beside("From")).toContain("412110");
  await back();
  expect(await screen.findByRole("textbox", { name: "To" })).toHaveValue("412112");
  await pick("Number");
  // The start of the range, 412110, must not remain as the single number, or the customer might
  // stop a cheque by accident.
  expect(await screen.findByRole("textbox", { name: "Cheque Number" })).toHaveValue("");
});

// Uses an account and a user whose requests need a second person's approval.
test("a maker's request awaits approval, and the approver sees the same details", async () => {
  await open("cheque-stop-unblock", { as: "maker" });
  await choose("Select Account Number", "9001");
  await enter("Cheque Number", "900110");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();

  // From here on, the test acts on the stored request, whose review has to work without the form's
  // entries.
  await openNewestRequest();
  expect(await beside("Cheque Number")).toContain("900110");
  // The review shows the account number masked, with its last four digits readable.
  expect(await beside("Account Number")).toContain("xxxxxxxx9001");
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
});
