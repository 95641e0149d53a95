/*
 * Checks what users learn about a payment when the usual way to the confirm screen is disturbed.
 * One test leaves a later request without an answer, the other reports an outcome on another
 * screen.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";
import { tellOutcome } from "../../core/dashboard/own-dashboard";

test("a payment is confirmed even if the bank never answers the next request", async () => {
  await open("manage-goal", { params: { id: "3000000001" } });
  await enter("How much would you like to add to this Goal?", "500");
  await choose("Account to debit", "4121");
  // Held before the payment is sent, so a later request for this goal can't delay the
  // confirmation.
  bank.hold("GET goals/3000000001");
  await press("Top Up");
  await press("Yes");
  expect(await screen.findByText(/500.00 has been added to your Goal/)).toBeVisible();
  expect(screen.queryByText("36.25% Achieved"), "as if nothing had been added").toBeNull();
});

test("if the user has left before the outcome is shown, the message about it also contains the warning", async () => {
  const dashboard = await open("list-goal");
  const params = {
    transactionName: "Repeat Transfer",
    transactionResponse: { getResponseStatus: () => 201, getResponseHeader: () => null },
    warning: "Your one time transfer has failed.",
  };
  await tellOutcome(dashboard, { name: "confirm-screen", params, rootModel: {} });
  // The response has no reference number, which would otherwise follow the warning, so the warning
  // ends the message.
  expect(await screen.findByText(/^Repeat Transfer Confirmation: .* Your one time transfer has failed\.$/)).toBeVisible();
});
