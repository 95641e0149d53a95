/*
 * Exercises money transfers from the filled-in form to the confirmation, and on to approval where
 * a company's user made the request. Each test opens a screen as a certain user, acts on it
 * through its visible labels, and checks the text on the screen, the requests sent or the
 * sandbox's own data. The sandbox answers the requests, and a test can change an answer, make one
 * fail, edit the data arrays directly or move the clock. Where a test needs a second screen or a
 * second user, it unmounts the first one before it opens the next, so that queries find only the
 * current screen.
 */
import { sweepIns } from "@sandbox/accounts/data/sweep-ins";
import { accounts } from "@sandbox/data/accounts";
import { instructions } from "@sandbox/payments/data/instructions";
import { transactions } from "@sandbox/server/approval";
import { moveOn } from "@sandbox/server/clock";
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, onTestFinished, test, vi } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import type { Instruction } from "@/records/payments";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, pick, press, tick } from "@/test/open";

/**
 * Reads the sandbox's data and not the screen, so it shows what was really booked. It throws if no
 * account has this number.
 */
const balance = (number: string) => accounts.find(({ id }) => id.value === number)!.availableBalance.amount;

test("a transfer to a beneficiary within the bank arrives after its review, and can be saved as a favourite", async () => {
  await open("payments-money-transfer");
  await choose("Transfer To", /^Ravi Menon.*Internal/);
  await enter("Amount", "1250.75");
  await enter("Note", "Lunch");
  // Read before the transfer is confirmed, so the check below depends on the difference and not on
  // the account's initial balance.
  const before = balance("100200005271");
  await press("Review");
  expect(await screen.findByText(/You initiated a request for Internal Transfer/)).toBeVisible();
  expect(screen.getByText(/1,250.75/)).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  // Compares to two decimals, as adding 1250.75 to a balance can leave a tiny floating-point
  // error.
  expect(balance("100200005271")).toBeCloseTo(before + 1250.75, 2);
  expect(
    bank.calls.filter(({ address }) => address.endsWith("/entries")),
    "entries are only stored for requests that await approval",
  ).toEqual([]);
  await press("Add Favourite");
  await press("Yes");
  expect(await screen.findByText("Transaction marked as favorite successfully.")).toBeVisible();
});

test("choosing an account in another currency clears the amount", async () => {
  await open("payments-money-transfer", { as: "maker" });
  await choose("Transfer To", /^Cotton Mills/);
  await enter("Amount", "5000");
  // The control case: this account has the currency that already applied, so the amount must
  // survive the change of payee. Without this check, a form that cleared the amount at every
  // change would pass too.
  await choose("Transfer To", /9002/);
  expect(screen.getByLabelText("Amount")).toHaveValue("5,000");
  await choose("Transfer To", /9003/);
  expect(screen.getByLabelText("Amount")).toHaveValue("");
  // Removes the first screen. Otherwise both forms would have a field called "Amount", and the
  // queries below would find two.
  cleanup();
  // The same rule on another form. Changing the virtual account under the same real account keeps
  // the amount, and moving to the real account in another currency clears it.
  await open("create-move-money", { as: "maker" });
  await choose("Real Account Number", /9001/);
  await choose("Transfer From", /VA9001001/);
  await enter("Amount", "5000");
  await choose("Transfer From", /VA9001003/);
  expect(screen.getByLabelText("Amount")).toHaveValue("5,000");
  await choose("Real Account Number", /9003/);
  await choose("Transfer From", /VA9003001/);
  expect(screen.getByLabelText("Amount")).toHaveValue("");
});

test("a long list of beneficiaries is shortened, but the search finds all of them", async () => {
  type Group = { listPayees: { id: string; nickName: string }[] };
  // Builds 3000 groups out of the first one, each with a single payee. The IDs and names run from
  // 0 to 2999, so no two payees coincide and the last one can be searched for.
  tell<{ payeeGroups: Group[] }>("GET payments/payeeGroup", ({ payeeGroups: [group] }) => ({
    payeeGroups: Array.from({ length: 3000 }, (_, at) => ({
      ...group,
      listPayees: group!.listPayees.slice(0, 1).map((payee) => ({ ...payee, id: `many-${at}`, nickName: `Supplier ${at}` })),
    })),
  }));
  await open("payments-money-transfer");
  // Clicks instead of choosing, because the list has to stay open while its options are counted.
  await userEvent.click(await screen.findByRole("combobox", { name: "Transfer To" }));
  expect(await screen.findByRole("option", { name: "More available. Type to search." })).toBeVisible();
  // A generous bound: it proves that the 3000 payees aren't all rendered, without fixing the exact
  // length of the shortened list.
  expect(screen.getAllByRole("option").length).toBeLessThan(300);
  // Own accounts must not be pushed out of the shortened list by the many beneficiaries.
  expect(screen.getByRole("option", { name: /4121.*Own Account/ })).toBeVisible();
  // Types into the field that the click has focused. Lower case shows that the search ignores
  // case, and 2999 is the last payee, far beyond the part that was listed.
  await userEvent.keyboard("supplier 2999");
  expect(await screen.findByRole("option", { name: /Supplier 2999/ })).toBeVisible();
});

test("if the beneficiaries can't be read, money can still be moved between own accounts, and the user can try again", async () => {
  // Both failures are set up before the form opens. Own accounts are still offered then, and the
  // list is complete only after the user tries again.
  for (let reads = 0; reads < 2; reads++) bank.fail("GET payments/payeeGroup");
  await open("payments-money-transfer");
  await choose("Transfer To", /4121.*Own Account/);
  await press("Try again");
  await choose("Transfer To", /^Ravi Menon.*Internal/);
});

test("a favourite in another currency keeps its amount if the beneficiaries arrive after the user's own accounts", async () => {
  for (let reads = 0; reads < 2; reads++) bank.fail("GET payments/payeeGroup");
  // The payee's ID can't be found while the list is incomplete. The view model must then wait
  // instead of treating the payee as deleted, which would clear both the payee and the amount of
  // 20.
  const transferObject = { transactionType: "INTERNATIONALFT", payeeId: "7021", amount: 20, currency: "GBP" };
  await open("payments-money-transfer", { params: { transferObject } });
  await press("Try again");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Transfer To" })).toHaveDisplayValue(/Tom Hill/));
  expect(screen.getByRole("textbox", { name: "Amount" })).toHaveValue("20");
  // The currency comes from the earlier payment, as its type is international. It has to be there
  // together with the amount, or 20 pounds would turn into 20 of something else.
  expect(screen.getByRole("combobox", { name: /Currency/ })).toHaveDisplayValue(/GBP/);
});

test("a transfer between own accounts can't use the same account twice, and Back keeps the entries", async () => {
  await open("payments-money-transfer");
  // Waits until the form has filled in the paying account. If the same account were chosen as the
  // payee before that, there would be no conflict to resolve.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Transfer From" })).toHaveDisplayValue(/4121/));
  await choose("Transfer To", /4121.*Own Account/);
  await enter("Amount", "40");
  await press("Review");
  expect(await screen.findByText(/You initiated a request for Self Transfer/)).toBeVisible();
  // The payee took the account that was going to pay, so `chooseTarget` emptied that field. The
  // request shows that another own account has taken its place.
  expect(bank.sent("POST payments/transfers/self")).toMatchObject([{ debitAccountId: { value: "A4122" } }]);
  // Going back happens outside the user-event helpers, so `act` lets React process the updates
  // that it causes.
  act(() => history.back());
  expect(await screen.findByRole("textbox", { name: "Amount" })).toHaveValue("40");
});

test("the form says if a new beneficiary can't be paid yet, but only warns of a low balance and leaves the decision to the bank", async () => {
  const remark = /This exceeds today's account balance/;
  await open("payments-money-transfer");
  await choose("Transfer To", /Added Just Now/);
  const notYet = /You can't pay this beneficiary yet/;
  expect(await screen.findByText(notYet)).toBeVisible();
  // This button belongs to the message and switches the form to a later day. The date field proves
  // the switch, and the message disappears because the waiting time only matters for paying now.
  await press("Schedule for Later");
  expect(await screen.findByRole("textbox", { name: "Scheduled On" })).toBeVisible();
  expect(screen.queryByText(notYet)).toBeNull();
  await pick("Now");
  await choose("Transfer To", /Ravi Menon.*Internal/);
  await enter("Amount", "999999");
  expect(await screen.findByText(remark)).toBeVisible();
  // The warning doesn't block the button. The request goes out, and the refusal that follows is
  // the bank's own.
  await press("Review");
  expect(await screen.findByText("The account's balance is too low.")).toBeVisible();

  // Both limits are derived from the current balance. With 1234.56, for example, rounding down
  // gives 1234, which is covered, and adding 5000 and rounding up gives 6235, which isn't.
  const held = balance("100100004121");
  await enter("Amount", String(Math.floor(held)));
  expect(screen.queryByText(remark)).toBeNull();
  await enter("Amount", String(Math.ceil(held + 5000))); // a linked deposit pays the rest
  expect(screen.getByText(remark)).toBeVisible();
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
});

test("if nothing more can be paid, the form blames the limits and, for a beneficiary, names both possible reasons", async () => {
  const none = { amount: 0, currency: "INR" };
  // Covers both kinds of transfer used below, as the limits are read per task: one for own
  // accounts and one for a beneficiary within the bank. The maximum of zero means that nothing
  // more can be paid.
  for (const taskCode of ["PC_F_SELF", "PC_F_INTRNL"])
    tell(`GET me/availableLimits/${taskCode}`, () => ({ amountRange: { minTransaction: none, maxTransaction: none } }));
  await open("payments-money-transfer");
  await choose("Transfer To", /4121.*Own Account/);
  expect(await screen.findByText("The amount that your limits allow has been used up for now.")).toBeVisible();
  await choose("Transfer To", /Ravi Menon.*Internal/);
  const eitherReason = /Either a limit has been reached, or the beneficiary is new/;
  expect(await screen.findByText(eitherReason)).toBeVisible();
  await press("View Limits");
  // Searches only inside the dialog. The form behind it shows the same sentence, and a search of
  // the whole screen would find two matches and fail.
  expect(await within(screen.getByRole("dialog")).findByText(eitherReason)).toBeVisible();
});

/** Sets the time to the next Wednesday. It mustn't be much later, as the customer's own limit for RTGS starts in a month. */
function onNextWednesday(hour: number): void {
  const now = new Date();
  // Wednesday is day 3. On a Sunday (0) this adds 10 % 7 = 3 days, and on a Thursday (4) it adds
  // 6. On a Wednesday the remainder is 0, so 7 is added and the result is always in the future.
  now.setDate(now.getDate() + ((10 - now.getDay()) % 7 || 7));
  // Sets only the hour and keeps the current minutes, so a test that needs an exact time has to
  // set the minutes itself.
  now.setHours(hour);
  // Replaces only the date. Real timers keep running, as the helpers that wait for the screen
  // depend on them.
  vi.useFakeTimers({ toFake: ["Date"], now });
  // Also runs if the test fails, so the fake date doesn't reach the next test.
  onTestFinished(() => void vi.useRealTimers());
}

test("if no network accepts a payment, the form shows each one's reason and offers a later day", async () => {
  // At nine in the evening NEFT is closed, and the beneficiary's bank doesn't take IMPS. Together
  // with the small amount this leaves no network.
  onNextWednesday(21);
  await open("adhoc-payments");
  await pick("Other Bank Transfer");
  await enter("IFSC Code", "NRTH0001010");
  await enter("Amount", "2000");
  await press("Review");
  await screen.findByText("This payment can't be made now."); // shown only once
  // Goes from the button up to the status message around it, so both reasons are checked in the
  // same message and not just somewhere on the screen.
  const reasons = screen.getByText("Schedule for Later").closest("[role=status]")!;
  expect(reasons).toHaveTextContent("IMPS: not offered by the beneficiary's bank");
  expect(reasons).toHaveTextContent("NEFT: closed now");
  // An amount beyond what the networks support gets a different message, as waiting for another
  // day wouldn't help. The amount then goes back to 2000, so that only the time stands in the way.
  await enter("Amount", "1500000");
  expect(await screen.findByText(/^The amount entered is not within supported network limits/)).toBeVisible();
  await enter("Amount", "2000");
  await press("Schedule for Later");
  // Whether the payment is for today is one of the values that trigger a new read of the networks.
  // Choosing a later day therefore brings a usable network without further input.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Payment Network" })).toHaveValue("NEFT"));
});

test("a transfer that is refused because its network has closed in the meantime can be made on a later day", async () => {
  onNextWednesday(18);
  // Makes it 18:59, one minute before the hour that matters here. The form can still suggest NEFT.
  vi.setSystemTime(new Date().setMinutes(59, 0));
  await open("payments-money-transfer");
  await choose("Transfer To", /^Nila Kapoor/);
  await enter("Amount", "500000.01");
  await choose("Purpose", "Family");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Payment Network" })).toHaveValue("NEFT"));
  // Two minutes later, at 19:01, the form still holds the network it read before. Only the bank
  // can notice that it has closed, which is the case under test.
  vi.setSystemTime(new Date().setHours(19, 1));
  await press("Review");
  await screen.findByText("The payment network isn't accepting this payment now.");
  // The refused request makes the view model read the networks again, and their new state brings
  // up this offer.
  await screen.findByText("Schedule for Later");
  await pick("Repeat Transfer");
  await enter("Start Transferring", "2031-02-03");
  await tick("Also Transfer Today");
  await press("Schedule for Later");
  // The repeated payment starts in the future anyway, so only the additional one for today needs
  // an open network. Scheduling for later therefore means dropping that one.
  expect(screen.getByRole("checkbox", { name: "Also Transfer Today" })).not.toBeChecked();
  await press("Review");
  expect(await screen.findByRole("button", { name: "Proceed" })).toBeVisible();
});

test("the suggested network follows the amount, and the user's own choice returns once it accepts the amount again", async () => {
  onNextWednesday(12);
  await open("adhoc-payments");
  await pick("Other Bank Transfer");
  // Keeps the working function, to pass on the other requests and to put it back once the failure
  // has been seen.
  const answering = globalThis.fetch;
  // Fails only the requests about networks. The rest of the form has to work, or the test would
  // show some other error.
  const asked = vi.fn(async (...call: Parameters<typeof fetch>) =>
    String(call[0]).includes("payments/networks") ? new Response("{}", { status: 500 }) : answering(...call),
  );
  // Installed before the bank code and the amount are entered, so the first request about networks
  // is already one that fails.
  globalThis.fetch = asked;
  await enter("IFSC Code", "NRTH0000202");
  await enter("Amount", "2000");
  // On a slow machine, requests for the first digits of the amount may come before.
  await waitFor(() => expect(asked.mock.calls.join()).toContain("amount=2000&"));
  expect(asked.mock.calls.join(), "no request before there is an amount").not.toContain("amount=&");
  await screen.findByRole("button", { name: "Try again" });
  globalThis.fetch = answering;
  await press("Try again");
  const network = () => screen.getByRole("combobox", { name: "Payment Network" });
  await waitFor(() => expect(network()).toHaveValue("NEFT"));
  await enter("Amount", "1200000"); // more than NEFT accepts
  await waitFor(() => expect(network()).toHaveValue("RTGS"));
  await enter("Amount", "300000"); // as long as the user hasn't chosen a network, the bank's suggestion applies
  await waitFor(() => expect(network()).toHaveValue("NEFT"));
  // From here on the user's choice counts. It's kept apart from the network in use, so the steps
  // below can replace the network without losing the choice.
  await choose("Payment Network", /^RTGS$/);
  await enter("Amount", "4"); // while the user types, the amount is too low for RTGS
  await waitFor(() => expect(network()).toHaveValue("NEFT"));
  // Adds five zeros to the 4 that is already there, which makes 400000. RTGS accepts that, so the
  // remembered choice comes back.
  await userEvent.type(screen.getByRole("textbox", { name: "Amount" }), "00000");
  await waitFor(() => expect(network()).toHaveValue("RTGS"));
  await enter("Amount", "2000"); // too low for RTGS
  await waitFor(() => expect(network()).toHaveValue("NEFT"));
});

test("the limits that are shown are those of the chosen network", async () => {
  bank.moveOn(31); // when the customer's own limit for RTGS applies
  await open("payments-money-transfer");
  await choose("Transfer To", /^Nila Kapoor/);
  await enter("Amount", "200000");
  await pick("Later"); // opening hours don't matter then
  await choose("Payment Network", /^RTGS$/);
  await press("View Limits");
  // The leading space matters: without it, a limit such as 12,00,000.00 would match as well.
  expect(await beside("Max Amount")).toContain(" 2,00,000.00");
});

test("a transfer that is sent right after its amount was typed uses a network that accepts the amount", async () => {
  await open("payments-money-transfer");
  await choose("Transfer To", /^Nila Kapoor/);
  await enter("Amount", "1000");
  await choose("Payment Network", "IMPS");
  await choose("Purpose", "Family");
  // More than the chosen IMPS accepts here, while the networks on the screen are still those for
  // 1000.
  await enter("Amount", "550000");
  // Submits at once from the amount field, without waiting for the networks of the new amount. The
  // request must still carry a suitable one.
  await userEvent.keyboard("{Enter}");
  await waitFor(() => expect(bank.sent("POST payments/payouts/domestic")).toMatchObject([{ network: "NEFT" }]));
});

test("payments are possible at a bank that offers no purposes, quotes or information about networks", async () => {
  await open("payments-money-transfer");
  const answering = globalThis.fetch;
  // Answers with 404 where an earlier test uses 500. A service that the bank doesn't have must not
  // look like an error to the user, which the check for alerts below confirms.
  const asked = vi.fn(async (...call: Parameters<typeof fetch>) =>
    /payments\/(networks|quote)|purposes/.test(String(call[0])) ? new Response("{}", { status: 404 }) : answering(...call),
  );
  vi.stubGlobal("fetch", asked);
  await choose("Transfer To", /^Tom Hill/);
  await enter("Amount", "25");
  // Waits until the quote was really requested. Otherwise the test could move on before the
  // missing service had any effect.
  await waitFor(() => expect(asked.mock.calls.flat().join()).toContain("payments/quote"));
  await choose("Transfer To", /^Nila Kapoor/);
  await enter("Amount", "2000");
  await choose("Payment Network", "IMPS"); // which is open at any time
  expect(screen.queryByRole("alert")).toBeNull();
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
});

test("a transfer that the bank refuses in a response with status 200 is shown as failed, with the bank's reason", async () => {
  // Empties the array in place, as the sandbox uses this same array.
  sweepIns.splice(0); // a linked deposit would cover the payment
  await open("payments-money-transfer");
  await choose("Transfer To", /^Ravi Menon.*Internal/);
  await enter("Amount", "55");
  await press("Review");
  // The review has to be there before the balance changes. If the balance were too low from the
  // start, the payment would already be refused at the first step.
  const proceed = await screen.findByRole("button", { name: "Proceed" });
  // One hundredth less than the 55 to be paid, so the payment fails by the smallest possible
  // difference.
  accounts.find(({ id }) => id.value === "100100004121")!.availableBalance.amount = 54.99;
  bank.refuseInside();
  await userEvent.click(proceed);
  expect(await screen.findByText("The account's balance is too low.")).toBeVisible();
  expect(screen.queryByText(/Completed/)).toBeNull();
});

test("if the bank's response contains only a reference number, the confirmation shows the transfer as it was prepared", async () => {
  // Cuts the answer down to its status, so the confirmation can't take the amount or the payee
  // from it and has to use the details from the review.
  tell("PATCH payments/", ({ status }) => ({ status }));
  await open("payments-money-transfer");
  await choose("Transfer To", /^Ravi Menon.*Internal/);
  await enter("Amount", "61.50");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  expect(await beside("Reference Number")).toMatch(/^\d+$/);
  expect(screen.getByText("₹ 61.50")).toBeVisible();
  await press("Add Favourite");
  await press("Yes");
  expect(await screen.findByText("Transaction marked as favorite successfully.")).toBeVisible();
});

test("a transfer for a later day is shown as scheduled, not as completed", async () => {
  await open("payments-money-transfer");
  await choose("Transfer To", /^Ravi Menon.*Internal/);
  await enter("Amount", "999999"); // the balance may be higher by then
  await pick("Later");
  expect(screen.queryByText(/exceeds today's account balance/)).toBeNull();
  await enter("Scheduled On", "2031-02-03");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Scheduled On 03 Feb 2031")).toBeVisible();
  expect(screen.queryByText(/Completed/)).toBeNull();
});

test("a transfer for a later day that the bank accepts but can't carry out is shown as failed", async () => {
  // The request itself succeeds, but the instruction has ended with a failed execution. The screen
  // has to look at the execution and not just at the answer's own status.
  tell<{ instruction: Instruction }>("PATCH payments/instructions", ({ instruction, ...answer }) => ({
    ...answer,
    instruction: { ...instruction, status: "END", executions: [{ status: "ERR", failureReason: "The account is blocked." }] },
  }));
  await open("payments-money-transfer");
  await choose("Transfer To", /^Ravi Menon.*Internal/);
  await enter("Amount", "78");
  await pick("Later");
  await enter("Scheduled On", dayFromToday(1));
  await press("Review");
  await press("Proceed");
  expect(await beside("Status")).toBe("Rejected by Host");
  expect(await beside("Reason")).toBe("The account is blocked.");
  expect(screen.queryByText(/successfully/)).toBeNull();
});

test("a transfer that the bank accepts but can't carry out is shown as failed, also if it accompanies a repeated one", async () => {
  // The same for a payment made at once, where the failure is in the payment itself.
  tell<{ payment: object }>("PATCH payments/transfers/internal", ({ payment, ...answer }) => ({
    ...answer,
    payment: { ...payment, status: "ERR", failureReason: "The account is blocked." },
  }));
  await open("payments-money-transfer");
  await choose("Transfer To", /^Ravi Menon.*Internal/);
  await enter("Amount", "78");
  await press("Review");
  await press("Proceed");
  expect(await beside("Status")).toBe("Rejected by Host");
  expect(await beside("Reason")).toBe("The account is blocked.");
  expect(screen.queryByText(/success/i)).toBeNull();
  // A failed payment must not be offered as a favourite either.
  expect(screen.queryByText("Add Favourite")).toBeNull();
  cleanup();

  // The changed answer still applies here, but only to the payment for today, as the repeated one
  // is confirmed at the address for instructions. One part succeeds and the other fails, and the
  // failure must be visible.
  await open("payments-money-transfer", { params: { repeat: true } });
  await choose("Transfer To", /^Ravi Menon.*Internal/);
  await enter("Amount", "79");
  await enter("Start Transferring", "2031-02-03");
  await tick("Also Transfer Today");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/The account is blocked/)).toBeVisible();
  expect(screen.queryByText(/one time transfer is successful/)).toBeNull();
});

test("a transfer whose response is lost is confirmed, and was made only once", async () => {
  await open("payments-money-transfer");
  await choose("Transfer To", /^Ravi Menon.*Internal/);
  await enter("Amount", "77");
  await press("Review");
  // The review must be complete before the balance is noted and the requests are intercepted, as
  // only the confirmation is meant to lose its response.
  await screen.findByRole("button", { name: "Proceed" });
  const before = balance("100200005271");
  const answering = globalThis.fetch;
  globalThis.fetch = async (...call) => {
    // The request reaches the bank first and only its answer is dropped, so the money has already
    // moved when the app sees an error.
    const answer = await answering(...call);
    if (call[1]?.method !== "PATCH") return answer;
    // Restores the function before it throws, so only one response is lost and a repeated request
    // gets through.
    globalThis.fetch = answering;
    throw new TypeError("Failed to fetch");
  };
  await press("Proceed");
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
  // Exactly 77 more. If the repeated request had been booked as a second payment, the difference
  // would be 154.
  expect(balance("100200005271")).toBeCloseTo(before + 77, 2);
});

test("an international transfer is in the beneficiary's currency, and the form shows its cost", async () => {
  await open("payments-money-transfer");
  await choose("Transfer To", /Tom Hill/);
  await enter("Amount", "123.45");
  expect(await screen.findByText(/^At the rate of .* with charges of ₹ 750.00 this costs ₹ 13,952.98/)).toBeVisible();
  await choose("Purpose", "Family");
  await pick("Later");
  await enter("Scheduled On", formatDate(dayFromToday(20)));
  await press("Review");
  expect(await screen.findByText("£ 123.45")).toBeVisible();
  // `paymentRows` adds this sentence to the rate for an instruction without executions or a deal
  // number, as the rate isn't fixed yet.
  expect(await beside("Exchange Rate")).toContain("The rate on the payment date applies.");
  // Nobody chose how to split the charges, so this is the form's initial value, "SHA", in words.
  expect(await beside("Correspondence Charges")).toContain("Shared");
});

test("international transfers offer the currencies in which the bank deals, or common ones if the bank doesn't return any", async () => {
  // A function, so that each call reads the options anew. They change when the bank's list arrives
  // after the form.
  const offered = async () => within(await screen.findByRole("combobox", { name: "Currency" })).getAllByRole("option");
  tell("GET currency", () => ({ currencyList: [{ code: "JPY", description: "Yen" }] }));
  await open("payments-money-transfer");
  await choose("Transfer To", /Tom Hill/);
  await waitFor(async () => expect((await offered()).at(-1)).toHaveValue("JPY"));
  cleanup();
  // Without a list in the answer, the form falls back to its common currencies. A demand draft is
  // used here, so this covers a second form as well.
  tell("GET currency", () => ({}));
  await open("issue-demand-draft", { params: { payeeId: "7051", transactionType: "INTERNATIONALDRAFT" } });
  expect(await offered()).toHaveLength(6);
});

test("an international transfer keeps the currency that the user has chosen or that the earlier payment had, even if it's the bank's own", async () => {
  // Makes dollars the bank's own currency. A choice of dollars then looks the same as the default,
  // and the form must not mistake it for no choice and go back to pounds.
  tell("GET bankConfiguration", () => ({ bankConfigurationDTO: { localCurrency: "USD" } }));
  const currency = () => screen.findByRole("combobox", { name: "Currency" });
  await open("payments-money-transfer");
  await choose("Transfer To", /Tom Hill/);
  expect(await currency()).toHaveValue("GBP");
  await userEvent.selectOptions(await currency(), "USD");
  // Entering an amount after the choice must not bring back the currency suggested by the country
  // of the beneficiary's bank.
  await enter("Amount", "100");
  expect(await currency()).toHaveValue("USD");

  cleanup();
  await open("payments-money-transfer", {
    params: { transferObject: { transactionType: "INTERNATIONALFT", payeeId: "7021", amount: 20, currency: "USD" } },
  });
  // The earlier payment's currency was copied when the form started, so it takes precedence over
  // the pounds that the bank's country would suggest.
  expect(await currency()).toHaveValue("USD");
});

test("a payment in rupees from an account in dollars shows its cost in dollars", async () => {
  await open("payments-money-transfer", { as: "maker" });
  await choose("Transfer To", /Nila Kapoor/);
  await choose("Transfer From", /9003/);
  await enter("Amount", "83200000");
  // 83200000 / 83.20 = 1000000, written with Indian grouping as 10,00,000.00.
  expect(await screen.findByText("At the rate of ₹ 83.20 this costs $ 10,00,000.00.")).toBeVisible();
  await enter("Amount", "83200"); // more rupees than the account has dollars
  await press("Review"); // before the cost was read
  expect(await screen.findByText("₹ 83,200.00")).toBeVisible();
  // 83200 / 83.20 = 1000. The amount in rupees must not be compared with a balance in dollars.
  expect(screen.getByText("$ 1,000.00")).toBeVisible();
});

test("an approver sees the payee's mobile number and the payment's RRN, or that the payment failed because the balance was too low", async () => {
  // Makes the payment and ends with the approver's view of it open. It unmounts the previous
  // screen first, so it can be called twice.
  const pay = async () => {
    cleanup();
    await open("payments-money-transfer", { as: "maker" });
    await choose("Transfer To", /Loom Repairs/);
    await enter("Amount", "4800");
    await choose("Purpose", "Family");
    await press("Review");
    await press("Proceed");
    expect(await screen.findByText("You have successfully initiated the transaction.")).toBeVisible();
    await openNewestRequest();
    expect((await screen.findAllByText("9800000803"))[0]).toBeVisible();
  };
  await pay();
  // Payees with a mobile number have an account number of zeros, which `paymentRows` leaves out.
  // The approver must see the mobile number instead.
  expect(screen.queryByText("000000000000")).toBeNull();
  expect(screen.getAllByText(/4,800/)[0]).toBeVisible();
  await press("Approve");
  expect(await beside("RRN Number")).toMatch(/^\d{12}$/);
  expect(await beside("Status")).toBe("Completed");
  await pay();
  // Emptied after the request was made and opened, so it's the approval that fails and not the
  // maker's request.
  accounts.find(({ id }) => id.displayValue === "xxxxxxxx9001")!.availableBalance.amount = 0;
  await press("Approve");
  expect(await screen.findByText("Rejected by host.")).toBeVisible();
  expect(await beside("Status")).toBe("Failed");
});

test("a maker who sends the same payment again before its approval is asked first, and the approver sees the earlier request", async () => {
  // Stops after the last button without waiting for a result, because the result differs: the
  // request is either accepted or questioned.
  const pay = async (amount: string, later?: string) => {
    cleanup();
    await open("payments-money-transfer", { as: "maker" });
    await choose("Transfer To", /Nila Kapoor/);
    await enter("Amount", amount);
    if (later) await pick("Later");
    if (later) await enter("Scheduled On", later);
    await press("Review");
    await press("Proceed");
  };
  const initiated = () => screen.findByText("You have successfully initiated the transaction.");
  // One round for a payment made now and one for a scheduled payment, as both must recognise a
  // repetition.
  for (const later of [undefined, "2031-02-03"]) {
    // The second amount differs, so it must go through without a question. It also makes the
    // request for 731 the second newest, so the question has to name the right one and not simply
    // the latest.
    for (const amount of ["731", "732"]) {
      await pay(amount, later);
      await initiated();
    }
    // Takes the length and the item at index 1 from the array. The newest request comes first, so
    // index 1 is the one for 731. The length is a copy and stays as it is when the array grows.
    const { length, 1: first } = transactions;
    // The brackets around the user's role are escaped, as they would otherwise form a group and
    // not match the text.
    const question = new RegExp(`Meera Iyer \\(maker\\) made the same request on .* ${first!.transactionId}`);
    await pay("731", later);
    expect(await screen.findByText(question)).toBeVisible();
    await press("No");
    await waitFor(() => expect(screen.queryByText(question)).toBeNull());
    // Answering No must not leave a request behind. The next attempt therefore has to ask again,
    // and only Yes sends it.
    expect(transactions).toHaveLength(length);
    await press("Proceed");
    await screen.findByText(question);
    await press("Yes");
    await initiated();
    await openNewestRequest();
    expect(await screen.findByRole("button", { name: first!.transactionId })).toBeVisible();
  }
});

test("a repeated payment and the one for today are separate requests, and only the repeated one is replaced if it was sent back", async () => {
  await open("payments-money-transfer", { as: "maker", params: { repeat: true } });
  await choose("Transfer To", /Nila Kapoor/);
  await enter("Amount", "650");
  await enter("Start Transferring", "2031-02-03");
  await tick("Also Transfer Today");
  await press("Review");
  expect(await beside("Also Transfer Today")).toBe("₹ 650.00");
  await press("Proceed");
  const reference = await beside("Also Transfer Today: Reference Number");
  // The newest request comes first: the payment for today, then the repeated one.
  const [today, instruction] = transactions;
  expect(reference).toBe(today!.transactionId);
  expect(screen.getByText(instruction!.transactionId)).toBeVisible();

  // Opens the repeated payment's request as the given user. The test alternates between the
  // approver, who sends it back, and the maker, who edits it.
  const openInstruction = (as: string) => {
    cleanup();
    return open("transaction-detail", { as, params: { transactionId: instruction!.transactionId } });
  };
  await openInstruction("approver");
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openInstruction("maker");
  await press("Edit");
  // The first payment for today may already have been made.
  expect(await screen.findByRole("checkbox", { name: "Also Transfer Today" })).not.toBeChecked();
  await tick("Also Transfer Today");
  await enter("Amount", "655");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Also Transfer Today: Reference Number");
  // The two newest requests after the change. The new payment for today replaces nothing, while
  // the new instruction names the one that was sent back.
  expect(transactions.slice(0, 2).map(({ replaces }) => replaces)).toEqual([undefined, instruction!.transactionId]);
});

test("a company's payment for a later day is scheduled once it's approved", async () => {
  // Gives the instruction a type with a suffix for later payments. The approver's screen must
  // still recognise it and show it as scheduled.
  tell<{ instruction: object }>("GET payments/instructions/", ({ instruction }) => ({
    instruction: { ...instruction, transactionType: "INDIADOMESTICFT_PAYLATER" },
  }));
  await open("payments-money-transfer", { as: "maker" });
  await choose("Transfer To", /Nila Kapoor/);
  await enter("Amount", "640");
  await pick("Later");
  await enter("Scheduled On", "2031-02-03");
  await press("Review");
  await press("Proceed");
  await screen.findByText("You have successfully initiated the transaction.");
  await openNewestRequest();
  expect(await screen.findByRole("heading", { name: "Scheduled Payment" })).toBeVisible();
  expect(await beside("Value Date")).toContain("03 Feb 2031");
  await press("Approve");
  // Checks the sandbox's own data: the approval must have activated the instruction for the chosen
  // day, not just changed the text on the screen.
  await waitFor(() => expect(instructions.at(-1)).toMatchObject({ status: "ACT", nextDate: "2031-02-03" }));
  expect(await beside("Status")).toBe("Scheduled On 03 Feb 2031");
});

// The two cases differ in what is left after the overdue payment. A single payment is then
// complete, while a repeated one stays scheduled and shows today's payment in a section of its
// own, which `besides` counts.
test.each([
  { when: "Later", from: "Scheduled On", status: "Completed", besides: 0 },
  { when: "Repeat Transfer", from: "Start Transferring", status: /^Scheduled On/, besides: 1 },
])("an approver sees that an overdue payment will be made at once: $when", async ({ when, from, status, besides }) => {
  await open("payments-money-transfer", { as: "maker" });
  await choose("Transfer To", /Nila Kapoor/);
  await enter("Amount", "640");
  await pick(when);
  // Worked out before the clock moves, so it remains the original date. With the clock three days
  // on, the payment is two days overdue.
  const due = dayFromToday(1);
  await enter(from, due);
  await press("Review");
  await press("Proceed");
  await screen.findByText("You have successfully initiated the transaction.");
  moveOn(3);
  await openNewestRequest();
  expect(await screen.findByText(`Payment date: ${formatDate(due)}. This payment will be made as soon as it's approved.`)).toBeVisible();
  await press("Approve");
  expect(await screen.findByText(/₹ 640.00 was paid immediately/)).toBeVisible();
  expect(await beside("Status")).toMatch(status);
  // Calculated after the clock has moved, so it's the day of the approval and not the day that was
  // planned.
  expect(await beside("Transaction Date")).toBe(formatDate(dayFromToday(0)));
  expect(screen.queryAllByText("Details for Transfer Today")).toHaveLength(besides);
  cleanup();
  await openNewestRequest();
  await screen.findByText("Transfer From");
  // Once approved, the payment has been made, so the announcement must be gone when the request is
  // opened again.
  expect(screen.queryByText(/This payment will be made/)).toBeNull();
});

test("an approver who decides late sees the total of a standing instruction's missed payments, which the bank then pays", async () => {
  await open("payments-money-transfer", { as: "maker" });
  await choose("Transfer To", /Nila Kapoor/);
  await enter("Amount", "66");
  await pick("Repeat Transfer");
  await choose("Transfer Frequency", "Daily");
  const start = dayFromToday(2);
  await enter("Start Transferring", start);
  await choose("Stop Transferring", "Date");
  // Daily from day 2 to day 8, both included, makes 7 payments, and 7 × 66 = 462.
  await enter("End Date", dayFromToday(8));
  await press("Review");
  await press("Proceed");
  await screen.findByText("You have successfully initiated the transaction.");
  // Day 15 is after the end date, so all seven payments have been missed.
  moveOn(15);
  await openNewestRequest();
  expect(
    await screen.findByText(`7 payments have been due since ${formatDate(start)}. ₹ 462.00 will be paid as soon as this is approved.`),
  ).toBeVisible();
  await press("Approve");
  expect(await screen.findByText(/₹ 462.00 was paid immediately/)).toBeVisible();
});

test("an approver sees that a transfer for now is overdue, but only from the day after the request", async () => {
  await bank.caller("approver")("GET transactions");
  // Picks a transfer between own accounts and passes on its position in the list, as it needn't be
  // the newest request.
  const transfer = transactions.findIndex(({ taskDTO }) => taskDTO.id === "PC_F_SELF");
  await openNewestRequest("approver", transfer);
  await screen.findByText("Transfer From");
  expect(screen.queryByText(/This payment will be made/)).toBeNull();
  // Noted before the clock moves, as the message has to name the day of the request and not the
  // day on which it's read.
  const asked = formatDate(dayFromToday(0));
  moveOn(1);
  await openNewestRequest("approver", transfer);
  expect(await screen.findByText(`Payment date: ${asked}. This payment will be made as soon as it's approved.`)).toBeVisible();
});

test("an approver who decides too late about stopping a payment sees that it was already made", async () => {
  await open("payments-money-transfer", { as: "founder" });
  // This user's payment is scheduled without waiting for approval, so the only request to decide
  // on later is the one to stop it.
  await choose("Transfer To", /Northern Retail/);
  await enter("Amount", "640");
  await pick("Later");
  const due = dayFromToday(1);
  await enter("Scheduled On", due);
  await press("Review");
  await press("Proceed");
  await screen.findByText(/^Scheduled On/);
  cleanup();
  // New instructions are added at the end, unlike the requests for approval, where the newest
  // comes first.
  const { instructionId } = instructions.at(-1)!;
  await open("review-scheduled-payments", { as: "maker", params: { instructionId } });
  await press("Delete Upcoming Payment");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  const paid = /^This was paid on/;
  await openNewestRequest();
  await screen.findByText("Transfer From");
  // Before the due date there is nothing to report yet, so the message must be missing. The same
  // request is opened again after that date.
  expect(screen.queryByText(paid)).toBeNull();
  moveOn(3);
  await openNewestRequest();
  expect(await screen.findByText(paid)).toHaveTextContent(formatDate(due));
});

test("a user who tries to delete a payment that was made in the meantime sees its date, and can no longer delete it", async () => {
  await open("scheduled-payments");
  // Looks for an active payment of this customer without a frequency, which means one that is made
  // only once. A repeated one would still have payments left to delete.
  const planned = instructions.find(({ status, frequency, partyId }) => partyId === "000412" && status === "ACT" && !frequency)!;
  cleanup();
  await open("review-scheduled-payments", { params: { instructionId: planned.instructionId } });
  await press("Delete Upcoming Payment");
  await screen.findByRole("button", { name: "Proceed" });
  // Moves the clock while the user is being asked to confirm, so the payment is made between the
  // question and the answer.
  moveOn(40);
  await press("Proceed");
  expect(await screen.findByText(/^This was paid on/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Delete Upcoming Payment" })).toBeNull();
});

test("an approver sees why an overdue payment failed, even if the bank accepted the instruction", async () => {
  await open("payments-money-transfer", { as: "maker" });
  await choose("Transfer To", /Nila Kapoor/);
  await enter("Amount", "640");
  await pick("Later");
  await enter("Scheduled On", dayFromToday(1));
  await press("Review");
  await press("Proceed");
  await screen.findByText("You have successfully initiated the transaction.");
  moveOn(3);
  await openNewestRequest();
  // Describes a request that was approved and fully processed, while the execution below has
  // failed. The screen must report the failure in spite of it.
  const isOver = { processingDetails: { status: "S", currentStep: "exec" }, approvalDetails: { status: "APPROVED" } };
  tell<{ instruction: Instruction }>("PATCH transactions/", ({ instruction, ...answer }) => ({
    ...answer,
    transactionAction: { transactionDTO: isOver },
    instruction: {
      ...instruction,
      executions: [{ ...instruction.executions![0], status: "ERR", failureReason: "The account is blocked." }],
    },
  }));
  await press("Approve");
  expect(await screen.findByText("Rejected by host.")).toBeVisible();
  expect(await beside("Status")).toBe("Failed");
  expect(await beside("Reason")).toBe("The account is blocked.");
  expect(screen.getByText("Error")).toBeVisible();
});

test("a deleted beneficiary can be paid again as a one-time beneficiary", async () => {
  // No payee has this ID, so the view model takes the name, account number and bank code from the
  // earlier payment and switches to a one-time transfer.
  const transferObject = {
    transactionType: "DOMESTICFT",
    payeeId: "gone",
    accountName: "Mohan Das & Sons",
    creditAccountId: "330011220099",
    bankCode: "NRTH0000101",
    amount: 12,
  };
  await open("payments-money-transfer", { params: { transferObject } });
  expect(await screen.findByRole("textbox", { name: "Account Name" })).toHaveValue("Mohan Das & Sons");
  expect(screen.getByLabelText("Account Number")).toHaveValue("330011220099");
  await choose("Purpose", "Savings");
  await press("Review");
  expect(await screen.findByText("Mohan Das & Sons")).toBeVisible();
});

test("if the payee is no longer in the list, the user is told their name, and an amount in another currency is cleared", async () => {
  // International payments need a saved beneficiary, so this one can't become a one-time payment.
  // Without a payee the form is back to the bank's own currency, and an amount meant as 20 pounds
  // is cleared.
  const abroad = { transactionType: "INTERNATIONALFT", payeeId: "gone", accountName: "Tom Hill", amount: 20, currency: "GBP" };
  await open("payments-money-transfer", { params: { transferObject: abroad } });
  expect(await screen.findByText("Tom Hill is no longer in your list. Please choose who to pay.")).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Amount" })).toHaveValue("");
  cleanup();
  // An own account is named by its masked number, as there is no account name. The amount was in
  // rupees, which still apply, so the 100 stays.
  const own = { transactionType: "SELFFT", creditAccountId: "1", creditAccountDisplayValue: "xxxx0001", amount: 100, currency: "INR" };
  await open("payments-money-transfer", { params: { transferObject: own } });
  expect(await screen.findByText(/^xxxx0001 is no longer in your list/)).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Amount" })).toHaveValue("100");
});

test("a review without a payment's ID fails instead of reading all payments", async () => {
  await open("review-payment-internal", { as: "approver", params: { data: {}, mode: "approval" } });
  expect(await screen.findByText("We couldn't load this.")).toBeVisible();
  // The error alone isn't enough: no request for transfers may have been sent, as an address
  // without an ID would ask for the whole list.
  expect(bank.calls.filter(({ address }) => address.startsWith("GET payments/transfers"))).toEqual([]);
});

test("a payee's mobile number is only read once the payee is chosen, not with the list", async () => {
  await open("payments-money-transfer", { as: "retail" });
  await choose("Transfer To", "Leela mobile");
  expect(await screen.findByText("9800000802")).toBeVisible();
  // Exactly one request, made for the chosen payee. Reading the numbers together with the list
  // would cause one for every such payee.
  expect(bank.calls.filter(({ address }) => address.includes("/payees/peerToPeer/"))).toHaveLength(1);
});
