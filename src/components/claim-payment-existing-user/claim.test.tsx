/*
 * Claims a payment from the dashboard to its completion, once as a retail customer and once as a
 * company whose claims need approval. The first test also checks the form's messages along the
 * way. Both compare what the page shows with the requests that the bank received, and the second
 * also sends requests directly to see whether the bank itself refuses them.
 */
import { accounts } from "@sandbox/data/accounts";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { choose, enter, open, openNewestRequest, pick, press, type } from "@/test/open";

test("money that was sent to an email address can be claimed into an account", async () => {
  await open("claim-payment-dashboard");
  // Has 17 characters, one more than allowed.
  await enter("Payment ID", "12345678901234567");
  await press("Verify");
  expect(await screen.findByText("Payment Id cannot be greater than 16 characters")).toBeVisible();
  // The selected mode decides which address field appears, and with it the message for leaving it
  // empty.
  for (const [mode, address, missing] of [
    ["Twitter", "Twitter Handle", "Please fill in this field."],
    ["Mobile", "Mobile Number", "Please enter mobile number"],
  ] as const) {
    await choose("Select Mode", mode);
    await press("Verify");
    await waitFor(() => expect(screen.getByLabelText(address)).toHaveAccessibleDescription(missing));
  }
  await enter("Payment ID", "5270000001");
  await choose("Select Mode", "Email");
  // The capitals are deliberate: the request checked at the end has the address in lower case.
  await enter("Email Address", "Asha.Verma@Example.com");
  await type("Security Code", "412412");
  await press("Verify");
  expect(await screen.findByText(/Ravi Menon has sent you ₹ 2,000.00/)).toBeVisible();
  await pick("Other Bank");
  // Leaving the field with Tab triggers its check. This code has 12 characters, and the longest
  // allowed is 11.
  await type("IFSC Code", "NRTH00001011{Tab}");
  expect(await screen.findByText("Please enter valid bank code")).toBeVisible();
  expect(
    bank.sent("GET financialInstitution/domesticClearingDetails/INDIA/NRTH00001011"),
    "a code that is too long isn't looked up",
  ).toHaveLength(0);
  await userEvent.clear(screen.getByLabelText("IFSC Code"));
  // With 11 characters, this one passes the length check and is looked up, but no bank has it.
  await type("IFSC Code", "NRTH0009999{Tab}");
  expect(await screen.findByText("Please enter valid code")).toBeVisible();
  expect(screen.getByLabelText("IFSC Code"), "a code that no bank has is cleared").toHaveValue("");
  // Hides the bank code field, so its emptied value no longer prevents the review.
  await pick("This Bank");
  await type("Account Number", "100100004122");
  await type("Confirm Account Number", "100100004122");
  const account = accounts.find(({ id }) => id.value === "A4122")!;
  // Keeps the number itself, because the payment changes the balance in this same account object.
  const before = account.currentBalance.amount;
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  expect(account.currentBalance.amount).toBe(before + 2_000);
  // The `@` is encoded as `%40` in the path. "INTERNAL" shows that the earlier choice of another
  // bank left no trace.
  expect(bank.sent("PUT payments/globalPayees/asha.verma%40example.com")).toMatchObject([{ payeeType: "INTERNAL" }]);
});

test("a company's claim can't be changed or taken over while it awaits approval, and its approver sees the sender, the amount and the account", async () => {
  await open("claim-payment-dashboard", { as: "maker" });
  await enter("Payment ID", "5270000001");
  await choose("Select Mode", "Email");
  await enter("Email Address", "asha.verma@example.com");
  await type("Security Code", "412412");
  await press("Verify");
  await type("Account Number", "100300009001");
  await type("Confirm Account Number", "100300009001");
  await press("Review");
  await press("Proceed");
  // "Review" has already saved the account, while "Proceed" has only created a request for
  // approval.
  await screen.findByText("Pending for Approval");
  // Until the approval, neither the account nor the claimant can be changed.
  const [attached] = bank.sent("PUT payments/globalPayees/asha.verma%40example.com") as object[];
  const proof = { paymentId: "5270000001", aliasType: "EMAIL", aliasValue: "asha.verma@example.com", securityCode: "412412" };
  // The same request as the form's, except for the account.
  const elsewhere = { ...attached, accountId: "100300009002" };
  // Both go to the bank without the form, which wouldn't offer them now: the maker tries to switch
  // the account, and the clerk to claim the same payment with the correct code.
  for (const answer of [
    await send("maker", "PUT payments/globalPayees/asha.verma%40example.com", elsewhere),
    await send("clerk", "POST payments/claims/verification", proof),
  ])
    expect(answer.body.message.detail).toBe("This payment awaits approval.");
  await openNewestRequest();
  // None of these come from the approver's own entries. The review loads them from the bank by the
  // payment's ID.
  for (const text of ["Ravi Menon", "₹ 2,000.00", "100300009001"]) expect(await screen.findByText(text)).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
  // The maker can still open the request after the approval and see who sent the money.
  await openNewestRequest("maker");
  expect(await screen.findByText("Ravi Menon")).toBeVisible();
});
