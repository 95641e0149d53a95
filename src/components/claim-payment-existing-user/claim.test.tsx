import { accounts } from "@sandbox/data/accounts";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";

test("money that was sent to an address is claimed into an account", async () => {
  await open("claim-payment-dashboard");
  await enter("Payment ID", "12345678901234567");
  await press("Verify");
  expect(await screen.findByText("Payment Id cannot be greater than 16 characters")).toBeVisible();
  await enter("Payment ID", "5270000001");
  await choose("Select Mode", "Email");
  await enter("Email Address", "Asha.Verma@Example.com");
  await userEvent.type(screen.getByLabelText("Security Code"), "412412");
  await press("Verify");
  expect(await screen.findByText(/Ravi Menon has sent you ₹ 2,000.00/)).toBeVisible();
  await userEvent.type(screen.getByLabelText("Account Number"), "100100004122");
  await userEvent.type(screen.getByLabelText("Confirm Account Number"), "100100004122");
  const account = accounts.find(({ id }) => id.value === "100100004122")!;
  const before = account.currentBalance.amount;
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  expect(account.currentBalance.amount).toBe(before + 2_000);
  expect(bank.sent("PUT payments/globalPayees/asha.verma%40example.com")).toMatchObject([{ version: 1, payeeType: "INTERNAL" }]);
});
