import { handedPayments, handOver } from "@sandbox/payments/data/handed-payments";
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { open, press } from "@/test/open";

test("a customer pays what a merchant has asked for", async () => {
  const { epiRefId } = handOver("MER0002", { fldMerchRefNbr: "B100", fldTxnAmt: "250" });
  await open("external-payment-dashboard", { params: { epiRefId } });
  expect(await screen.findByText("You initiated a payment for MER0002.")).toBeVisible();
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Select Account" })).not.toHaveValue(""));
  await press("Review");
  await press("Pay");
  expect(await screen.findByText(/A payment of ₹ 250.00 has been made/)).toBeVisible();
  expect(handedPayments.at(-1)).toMatchObject({ status: "PAID" });
});
