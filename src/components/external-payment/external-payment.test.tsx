/*
 * Follows customers from a merchant's handover to their return, for a payment made, an order
 * already paid, one cancelled and one awaiting approval. Each case hands an order over, opens the
 * page with its reference, and checks the address to which the customer is finally sent.
 */
import { handedPayments, handOver } from "@sandbox/payments/data/handed-payments";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { signedOut } from "@/framework/session/sign-out";
import { beside, open, press } from "@/test/open";

test("a customer can pay a merchant's order and return there, and another one sees that it's already paid", async () => {
  // Records the address instead of going there, which would take the test away from its page.
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  // Each call hands over the same merchant reference, B100, so the second customer meets the order
  // that the first has paid.
  const come = (as?: string) => {
    const { epiRefId } = handOver("MER0002", { fldMerchRefNbr: "B100", fldTxnAmt: "250", fldTxnScAmt: "11.8" });
    return open("external-payment-dashboard", { as, params: { epiRefId } });
  };
  await come();
  expect(await screen.findByText("You initiated a payment for MER0002.")).toBeVisible();
  // Review needs an account, so the test waits until the field has filled itself in.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Review");
  // The sum of 250 and the service charge of 11.8.
  expect(await beside("Total Amount")).toContain("₹ 261.80");
  await press("Pay");
  expect(await screen.findByText(/A payment of ₹ 261.80 has been made/)).toBeVisible();
  expect(handedPayments.at(-1)).toMatchObject({ status: "PAID" });
  await press("Done");
  await waitFor(() => expect(left).toHaveBeenCalledWith(expect.stringContaining("merchRefNbr=B100&status=SUCCESS")));

  cleanup();
  // Returning to the merchant signed the first customer out, and cleanup only removes the rendered
  // page, so the flag is reset by hand.
  signedOut.set(false);
  await come("saver");
  expect(await screen.findByText(/Someone else has already paid this order/)).toBeVisible();
  expect(screen.queryByText("Successful!")).toBeNull(); // this customer has paid nothing
});

test("a customer who cancels also returns to the merchant, and so does a maker whose payment awaits approval", async () => {
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  const come = (as: string) => {
    signedOut.set(false);
    return open("external-payment-dashboard", {
      as,
      params: { epiRefId: handOver("MER0002", { fldMerchRefNbr: "B7", fldTxnAmt: "250" }).epiRefId },
    });
  };
  await come("retail");
  // No account is chosen here: an order can be cancelled without one.
  await press("Cancel");
  await press("Yes");
  await press("Done");
  await waitFor(() => expect(left).toHaveBeenCalledWith(expect.stringContaining("merchRefNbr=B7&status=CANCELLED")));
  cleanup();
  await come("maker");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Review");
  await press("Pay");
  expect(await screen.findByText("A payment of ₹ 250.00 awaits approval.")).toBeVisible();
  expect(screen.getByText("You initiated a payment for MER0002.")).toBeVisible();
  // The merchant's reference and the bank's are different things: the second is the ID of the
  // transaction awaiting approval.
  expect([await beside("Reference Id"), await beside("Reference Number")]).toEqual(["B7", transactions[0]!.transactionId]);
  await press("Done");
  await waitFor(() => expect(left).toHaveBeenCalledWith(expect.stringContaining("merchRefNbr=B7&status=PENDING")));
});
