/*
 * Follows the choice of alerts from the tabs and dashboards through review to the request that the
 * bank receives. It covers customers, company users whose changes need approval, and staff who act
 * for a user. The address tells the last case apart: users save to alertSubscriptions, staff to
 * the same path below the user's name.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { questions } from "@/base-models/questions";
import { bank } from "@/test/bank";
import { back, choose, enter, flip, open, openNewestRequest, openTab, press, rowOf, tick } from "@/test/open";

// One account gets a new alert while the other already has one, to show that entries survive a
// change of account, a declined change of tab and a return from the review.
test("a customer can choose an alert for one account, and keeps the alerts of the other", async () => {
  await open("alerts-list");
  await openTab("Saving & Current");
  await choose("Select Account", "4122");
  // Each alert has a switch with this name, so the first one is taken.
  await userEvent.click((await screen.findAllByRole("switch", { name: "Subscription" }))[0]!);
  await press("Review");
  expect(await screen.findByText(/choose/i)).toBeVisible(); // for a delivery channel
  // Hides the account with the missing channel. The error must then name that account, as its own
  // field isn't on the page.
  await choose("Select Account", "4121");
  await press("Review");
  expect(await screen.findByText("Account Number xxxxxxxx4122: Delivery channels: Please choose an option.")).toBeVisible();
  await choose("Select Account", "4122");
  await tick("SMS Alert");
  await enter("Transaction Limit", "100");
  await openTab("Payments");
  await press("No"); // stays, so the entries are kept
  await press("Review");
  expect(await screen.findByText(/Account Number xxxxxxxx4122/)).toBeVisible();
  await back();
  expect(await screen.findByLabelText("Transaction Limit", { exact: false })).toHaveValue("100");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Alert Subscription changes are saved.")).toBeVisible();
  // The description and the channel are the same for both accounts, so just the account and the
  // amount vary.
  const chosen = (account: string, amount: number) => ({
    alertId: "CH_DEBIT",
    description: "Money leaves your account",
    accountId: { value: account, displayValue: expect.any(String) },
    channels: ["SMS"],
    transactionLimit: { amount, currency: "INR" },
  });
  // The first account wasn't touched, yet it is sent with its limit of 5000, because the request
  // contains all active alerts and not just the changed ones.
  expect(bank.sent("PUT alertSubscriptions/CH")).toEqual([{ subscriptions: [chosen("100100004121", 5000), chosen("A4122", 100)] }]);
});

// The account is in dollars, so its currency has to win over the local one that the screen passes
// along.
test("the minimum amount of an alert is in the account's currency", async () => {
  await open("alerts-list", { as: "maker" });
  await openTab("Saving & Current");
  await choose("Select Account", "9003");
  await userEvent.click((await screen.findAllByRole("switch", { name: "Subscription" }))[0]!);
  await tick("SMS Alert");
  await enter("Transaction Limit", "100");
  await press("Review");
  // The \s also matches a no-break space, which currency formatting may put after the symbol.
  expect(await screen.findByText(/Transaction Limit \$\s100\.00/)).toBeVisible();
  await press("Proceed");
  await waitFor(() => expect(bank.sent("PUT alertSubscriptions/CH")).toHaveLength(1));
  const [{ subscriptions }] = bank.sent("PUT alertSubscriptions/CH") as [{ subscriptions: [{ transactionLimit: object }] }];
  expect(subscriptions[0].transactionLimit).toEqual({ amount: 100, currency: "USD" });
});

// Tries the same tab, then a refusal and then consent, as just the last may discard the entries.
test("switching to another module asks before changes are lost", async () => {
  await open("alerts-list");
  await openTab("Payments");
  await flip("Subscription");
  await openTab("Payments"); // the current tab
  // Choosing the tab that is already open loses nothing, so no question may be waiting.
  expect(questions).toHaveLength(0);
  await openTab("Loans");
  await press("No");
  expect(screen.getByRole("tab", { name: "Payments", selected: true })).toBeVisible();
  await openTab("Loans");
  await press("Yes");
  expect(await screen.findByRole("tab", { name: "Loans", selected: true })).toBeVisible();
});

// Nothing is or was active here, which is the one case where the first switch is required.
test("at least one alert must be chosen", async () => {
  await open("alerts-profile");
  await press("Review");
  expect(await screen.findByText("Please select at least one alert for subscription.")).toBeVisible();
});

// Without an alert of type S, alerts-choice isn't rendered, so there is no "Review" button either.
test("a module with only mandatory alerts offers no choice", async () => {
  await open("subscription-dashboard");
  expect(await screen.findByText("Savings & Current")).toBeVisible();
  await userEvent.click(screen.getByText("Loans"));
  expect(await screen.findByText(/are sent by default/)).toBeVisible();
  expect(screen.getByRole("heading", { name: "Manage Alerts" })).toBeVisible();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
});

// Goes through the whole round: the user submits, sees the pending request, gets it sent back by
// the approver and edits it.
test("a company user's choice is shown as awaiting approval, and opens with its entries after it was sent back", async () => {
  await open("alerts-list", { as: "maker" });
  await userEvent.click(await screen.findByText("Payments"));
  await userEvent.click(await screen.findByRole("switch"));
  await userEvent.click(await screen.findByText("Email Alert"));
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  // Removes the first page, so that what is found next comes from the newly opened one.
  cleanup();
  await open("alerts-list", { as: "maker" });
  await userEvent.click(await screen.findByText("Payments"));
  // The notice comes from PendingApproval, which here looks under the user's own name because no
  // userId was passed.
  expect(await screen.findByText(/A request for this already awaits approval/)).toBeVisible();
  await openNewestRequest();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  await press("Edit");
  // The entries come from the request that was sent back, so both the switch and the channel must
  // be restored.
  expect(await screen.findByRole("switch", { name: "Subscription" })).toBeChecked();
  expect(screen.getByRole("checkbox", { name: "Email Alert" })).toBeChecked();
});

test("staff can choose alerts for a customer's user", async () => {
  await open("manage-alerts-subscription", { as: "adminapprover" });
  await enter("Customer ID", "000412");
  await press("Fetch");
  expect(await rowOf(/^retail .* Retail User/)).toBeVisible();
  await press("retail");
  await openTab("Payments");
  expect(await screen.findByText("Asha Verma")).toBeVisible();
  // The alert is active at the start, so flipping the switch turns it off.
  await flip("Subscription");
  await press("Review");
  expect(await screen.findByText("Inactive")).toBeVisible();
  for (const name of ["retail", "Asha Verma"]) expect(screen.getByText(name)).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText("Alert Subscription saved successfully.")).toBeVisible();
  // Switching off is sent as an empty list of channels, since leaving the alert out wouldn't tell
  // the bank about the change.
  expect(bank.sent("PUT users/retail/alertSubscriptions/PC")).toEqual([
    { subscriptions: [{ alertId: "PC_BILL", description: "A bill is paid", channels: [] }] },
  ]);
});
