/*
 * Tests forex deals through the screens, against a sandbox bank: the settings for currency pairs,
 * booking and listing deals, and payments that use a deal's rate. The helpers operate the fields,
 * while the bank object records what was sent and can move the bank's clock forward. Some tests
 * also read or change the sandbox's data directly, and the expected amounts depend on that data.
 */
import { ledger } from "@sandbox/data/ledger";
import { deals } from "@sandbox/forex-deals/data/deals";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { beside, choose, enter, flip, open, openNewestRequest, pick, press } from "@/test/open";

/**
 * The pair is added with the status that's set at that moment, so flipping "Active" between two
 * calls produces a mixture.
 */
const add = async (pair: string) => {
  await choose("Currency Pair", pair);
  await press("Add");
};

// The steps build on each other: each refused attempt leaves the form as it was, and only AED-INR
// ends up in the list that is saved.
test("staff can add currency pairs that all have the same status, but none twice", async () => {
  await open("view-forex-deal-settings", { as: "adminmaker" });
  expect(await screen.findByRole("row", { name: /EUR-INR/ })).toHaveTextContent("Active5 min(s) : 30 sec(s)");
  await press("Save");
  await screen.findByText("No Currency Pair selected to Save.");
  await press("Add");
  await screen.findByText("No Currency Pair selected to Add.");
  await add("USD-INR");
  await screen.findByText("USD-INR : Currency pair is already added to the list.");
  await add("AED-INR");
  // AED-INR was added as active, so SGD-INR would now be added as inactive and must be refused.
  await flip("Active");
  await add("SGD-INR");
  await screen.findByText("You can add the Currency Pairs as either all Active or all In-active, but not a mixture.");
  // With the refresh window switched on but no time entered, saving must fail.
  await flip("Refresh Rate Window");
  await press("Save");
  await screen.findByText("Refresh Rate Time Frame is Mandatory when the Refresh Window is set Active.");
  await enter("Min(s)", "1.5");
  // Leaving the field is what triggers the check of the decimal number.
  await userEvent.tab();
  await screen.findByText("Only Numeric. No Decimals or Special Characters or Alphabets.");
  await enter("Min(s)", "2");
  await press("Save");
  await press("Confirm");
  // Save was pressed three times, but only the valid attempt may reach the bank.
  await waitFor(() => expect(bank.sent("POST forexDeals/configurations")).toHaveLength(1));
  const refreshWindow = { active: true, minutes: 2, seconds: 0 };
  // The list contains just the new pair, neither those that the bank already has nor those that
  // were refused. The empty seconds are sent as 0.
  expect(bank.sent("POST forexDeals/configurations").at(-1)).toEqual({
    forexDealMaintenanceList: [{ currency1: "AED", currency2: "INR", status: "A", refreshWindow }],
  });
  await openNewestRequest("adminapprover");
  expect(await screen.findByRole("row", { name: /AED-INR/ })).toHaveTextContent("2 min(s) : 0 sec(s)");
  const { transactionId } = transactions[0]!;
  // Sending the request back is what lets its maker edit it. The form must then be filled from the
  // stored request, including the 2 minutes.
  await send("adminapprover", `PATCH transactions/${transactionId}`, { action: "MODIFY", remarks: "Three" });
  cleanup();
  await open("transaction-detail", { as: "adminmaker", params: { transactionId } });
  await press("Edit");
  expect(await screen.findByRole("textbox", { name: "Min(s)" })).toHaveValue("2");
});

// Unlike the test for adding, this one changes a pair that exists, so there's an earlier value to
// compare with.
test("staff can change currency pairs, and an approver also sees the previous values", async () => {
  await open("edit-forex-deal-settings", { as: "adminmaker" });
  await press("Save");
  await screen.findByText("No Currency Pair selected to Save.");
  await flip("GBP-INR Active");
  await press("Save");
  await press("Confirm");
  const window = { active: false, minutes: 0, seconds: 0 };
  // Only the pair that was changed is sent, although the screen lists others too.
  await waitFor(() =>
    expect(bank.sent("PUT forexDeals/configurations")).toEqual([
      { forexDealMaintenanceList: [{ currency1: "GBP", currency2: "INR", status: "A", refreshWindow: window }] },
    ]),
  );
  // The change to GBP-INR isn't approved yet, so a second request for the same pair has to be
  // refused, even if it's of another kind.
  const other = await send("adminmaker", "DELETE forexDeals/configurations?currency1=GBP&currency2=INR");
  expect(other.body.message.detail).toBe("Another request for this already awaits approval.");
  await openNewestRequest("adminapprover");
  const row = await screen.findByRole("row", { name: /GBP-INR/ });
  // The row can appear before the previous value does, hence the wait. The old status is marked as
  // deleted and the new one as inserted.
  await waitFor(() => expect(row.querySelector("del, s")).toHaveTextContent("Inactive"));
  expect(row.querySelector("ins")).toHaveTextContent("Active");
});

// Follows one deal from the offer through approval to the list of deals, and checks the charge
// that was posted for it.
test("a company can book a deal at the bank's rate, and finds it among its deals", async () => {
  bank.moveOn(2); // the device's clock is now behind the bank's
  await open("forex-deal-create", { as: "maker" });
  await choose("Currency Pair", "USD-INR");
  await enter("Amount", "1000");
  await pick("Forward");
  await choose("Validity", "30 Days");
  await press("Initiate");
  await screen.findByText("84.229");
  // Two values are accepted because a minute may tick over while the test runs. If the time left
  // were measured with the device's clock, it would be far from 30 minutes.
  await screen.findByText(/29 min\(s\)|30 min\(s\)/);
  expect(screen.getByText(/^Confirm exchange rate/)).toBeVisible();
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  expect(screen.queryByText(/^Confirm exchange rate/), "the user has already confirmed it").toBeNull();
  await openNewestRequest("maker");
  await screen.findByText(/29 min\(s\)|30 min\(s\)/);
  // The maker has confirmed the rate already, so the prompt must stay away when the request is
  // opened again too.
  expect(screen.queryByText(/^Confirm exchange rate/)).toBeNull();
  cleanup();
  // Nothing of the entries is sent with the booking, only the ten digits of the offer's ID.
  expect(bank.sent("POST forexDeals").at(-1)).toEqual({ offerId: expect.stringMatching(/^\d{10}$/) });
  await openNewestRequest();
  await screen.findByText("84.229");
  expect(await beside("Settlement Account")).toContain("xxxxxxxx9001");
  await press("Approve");
  await screen.findByText("Completed");
  // The cut-off time has now passed, but the deal was booked before that, so it must not be shown
  // as timed out.
  bank.moveOn(1);
  await openNewestRequest();
  await screen.findByText("84.229");
  expect(screen.queryByText("Transaction has timed out, please initiate again.")).toBeNull();
  cleanup();

  await open("view-forex-deal", { as: "viewer" });
  await press("Search");
  // Row 0 is the header, so row 1 is the newest deal, the one just booked. Nothing of it has been
  // used, so all $ 1,000.00 are available.
  expect((await screen.findAllByRole("row"))[1]).toHaveTextContent("$ 1,000.00Active");
  const booked = ledger.filter(({ description }) => description.startsWith("Charges for deal FXD"));
  // Comparing the whole list also proves that the charge of 500 was posted just once, and to the
  // settlement account.
  expect(booked.map(({ key, amount }) => [key.accountId, amount.amount])).toEqual([["100300009001", 500]]);
  // The digits without the prefix are enough to find FXD4410021.
  await enter("Deal Number", "4410021");
  await press("Search");
  // The 37,500.00 available and the 12,500.00 used, checked below, add up to a booked amount of
  // 50,000.00.
  expect(await screen.findByRole("row", { name: /FXD4410021/ })).toHaveTextContent("37,500.00");
  expect(screen.queryByRole("button", { name: "Create" })).toBeNull();
  await press(/details/i);
  await screen.findByText("Forward : 30 Days");
  expect(await beside("Utilized Amount")).toContain("$ 12,500.00");
});

// The same deal has 37,500.00 available in the test above. Once it has ended, the unused part must
// no longer be counted.
test("nothing is available on a deal after its last day", async () => {
  bank.moveOn(21);
  await open("view-forex-deal", { as: "viewer" });
  await press("Search");
  expect(await screen.findByRole("row", { name: /FXD4410021/ })).toHaveTextContent("$ 0.00Canceled");
});

test("an offered rate can't be accepted after its cut-off time", async () => {
  await open("forex-deal-create", { as: "maker" });
  await choose("Currency Pair", "EUR-INR");
  await enter("Amount", "500");
  await press("Initiate");
  // This offer is open for about 5 minutes, far less than the 30 of the forward deal above.
  await screen.findByText(/5 min\(s\)/);
  // Moves only the bank's clock, so it's the bank that has to refuse the offer when the user
  // proceeds.
  bank.moveOn(1);
  await press("Proceed");
  await screen.findByText("Transaction has timed out, please initiate again.");
});

// Goes through the choice of the deal, the limits on amount and date, a change of currency, and a
// request that is sent back, before the payment is approved and counted against the deal.
test("an international payment can use the rate of a deal, which reduces the amount left on that deal", async () => {
  // Asks the bank directly for the amount already used on the deal, so the result doesn't depend
  // on a screen. It rises with each payment.
  const left = async () =>
    (await (await bank.browser("maker")("/pern/v1/forexDeals?dealNumber=FXD4410021")).json()).forexDeals[0].utilizedAmount.amount;
  expect(await left()).toBe(12_500);
  // A rate of its own for this deal shows that the cost is worked out with it: 100 × 83.9512 =
  // 8,395.12, and with charges of 750.00 that makes 9,145.12.
  deals.find(({ dealNumber }) => dealNumber === "FXD4410021")!.exchangeRate = 83.9512;
  await open("payments-money-transfer", { as: "maker" });
  await choose("Transfer To", /Hudson Fibres/);
  await choose("Transfer From", /9001/);
  await enter("Amount", "100");
  await pick("Yes");
  expect(await screen.findByText(/^At the rate of ₹ 83.9512 and with charges of ₹ 750.00 this costs ₹ 9,145.12/)).toBeVisible();
  expect(screen.getByRole("combobox", { name: "Deal Number" })).toHaveDisplayValue(/: ₹\s83.9512, .*37,500.00 left$/);
  // More than the 37,500.00 that are left, so the review must be refused.
  await enter("Amount", "40000");
  await choose("Purpose", "Family");
  await press("Review");
  expect(await screen.findByText("This is more than the amount left on the deal.")).toBeVisible();
  await enter("Amount", "100");
  await pick("Later");
  // One day after the deal ends. The amount is valid again by now, so the date is the only reason
  // for a refusal.
  await enter("Scheduled On", "14 Apr 2027");
  await press("Review");
  expect(await screen.findByText("The deal ends on 13 Apr 2027, before this has all been paid.")).toBeVisible();
  await pick("Now");
  // There is no deal in euros, and the one in dollars must not stay selected invisibly.
  const currency = screen.getByRole("combobox", { name: "Currency" });
  await userEvent.selectOptions(currency, "EUR");
  await waitFor(() => expect(screen.queryByRole("radio", { name: "Yes" })).toBeNull());
  await userEvent.selectOptions(currency, "USD");
  // The deal was deselected when the currency became EUR. Going back to USD offers it again but
  // must not select it by itself.
  expect(await screen.findByRole("radio", { name: "No" })).toBeChecked();
  await pick("Yes");
  await press("Review");
  expect(await screen.findByText("FXD4410021")).toBeVisible();
  await press("Proceed");
  await screen.findByText(/submitted for approval|Pending/i);
  await openNewestRequest();
  expect(await screen.findByText("FXD4410021")).toBeVisible();
  const { transactionId } = transactions[0]!;
  // The deal's number has to survive being stored, sent back and edited, so the form must open
  // with the deal still selected.
  await send("approver", `PATCH transactions/${transactionId}`, { action: "MODIFY", remarks: "Next week, please" });
  cleanup();
  await open("transaction-detail", { as: "maker", params: { transactionId } });
  await press("Edit");
  expect(await screen.findByRole("radio", { name: "Yes" })).toBeChecked();
  await press("Review");
  await press("Proceed");
  await screen.findByText(/submitted for approval|Pending/i);
  await openNewestRequest();
  expect(await screen.findByText("FXD4410021")).toBeVisible();
  await press("Approve");
  // The 100 count as used only after approval: 12,500 becomes 12,600.
  await waitFor(async () => expect(await left()).toBe(12_600));
});

// Starts from a payment that names a deal which isn't on offer for it, as happens when an old
// payment is repeated.
test("if a payment is repeated whose deal is used up, the user is told that the day's rate applies", async () => {
  const again = { transactionType: "INTERNATIONALFT", payeeId: "7151", amount: 100, currency: "USD", dealNumber: "FXD0000001" };
  await open("payments-money-transfer", { as: "maker", params: { transferObject: again } });
  expect(await screen.findByText("Deal FXD0000001 can no longer be used for this payment. The day's rate will apply.")).toBeVisible();
  // This selects a deal that fits, so the notice about the lost one has to disappear.
  await pick("Yes");
  expect(screen.queryByText(/FXD0000001/)).toBeNull();
});
