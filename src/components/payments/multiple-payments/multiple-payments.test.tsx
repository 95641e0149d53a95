/*
 * Takes multiple transfers through the real screens against a simulated bank: from the form to the
 * review, the confirmation and the status table. Elements are found by their visible texts and
 * accessible names, so a changed text can fail a test even if the behaviour is the same. Several
 * tests alter the bank's records or responses midway, and the step at which they do so decides
 * which part of the flow meets the failure.
 */
import { sweepIns } from "@sandbox/accounts/data/sweep-ins";
import { accounts } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { bank, loseAnswer, tell } from "@/test/bank";
import { choose, enter, open, pick, press } from "@/test/open";

// Three transfers are entered: 12.50 for today, 13 for a later day, and 14, which is never saved.
// Two are therefore sent, and only the first is paid at once.
test("saved transfers are sent together, and an unsaved one is left out only after a question", async () => {
  await open("multiple-payments");
  // Nothing is saved yet, so the review is refused. The messages say what is missing and where to
  // save, and the open fields show their own errors too.
  await press("Review");
  expect(await screen.findByText("At least one transaction must be saved to proceed.")).toBeVisible();
  expect(screen.getByText("Select “Save” below each transfer.")).toBeVisible();
  expect(screen.getByText("Please enter a valid amount")).toBeVisible();
  await choose("Transfer To", "Ravi Menon");
  expect(await screen.findByText(/due within the next 7 days/)).toBeVisible();
  await enter("Amount", "12.50");
  // The first transfer is still open here, so there are two Save buttons. Saving the first turns
  // it into a summary, which leaves one set of fields for the next entries.
  await press("Add Another Payment");
  await userEvent.click((await screen.findAllByRole("button", { name: "Save" }))[0]!);
  await choose("Transfer To", "Ravi Menon");
  await enter("Amount", "13");
  await pick("Later");
  await enter("Scheduled On", "2031-02-03");
  expect(screen.getByText("Total Amount : ₹ 12.50"), "the other one isn't saved, and wouldn't be sent").toBeVisible();
  await press("Add Another Payment");
  expect(screen.getAllByRole("combobox", { name: "Transfer To" }).at(-1), "the new fields stand before the button").toHaveFocus();
  await userEvent.type((await screen.findAllByRole("textbox", { name: "Amount" })).at(-1)!, "14");
  // The first transfer has no Save button any more, so the first one found now belongs to the
  // second transfer. The third stays unsaved.
  await userEvent.click((await screen.findAllByRole("button", { name: "Save" }))[0]!);
  await press("Review");
  const question = await screen.findByRole("dialog", { name: "Warning" });
  expect(within(question).getByText(/You have 1 unsaved transaction/)).toBeVisible();
  await userEvent.click(within(question).getByRole("button", { name: "Yes" }));
  expect(await screen.findByText(/You have initiated 2 new fund transfers/)).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Transfers initiated successfully.")).toBeVisible();
  await press("Multiple Transfers Status");
  const outcomes = within(await screen.findByRole("table", { name: "Multiple transfers status table" }));
  expect(outcomes.getAllByText("Completed")).toHaveLength(1);
  expect(outcomes.getByText("Initiated"), "it's scheduled for a later day").toBeVisible();
  expect(outcomes.getAllByRole("button", { name: /^e-Receipt/ }), "only what was paid has a receipt").toHaveLength(1);
  // One for each saved transfer. The unsaved one never reached the bank.
  expect(bank.sent("POST payments/transfers/internal")).toHaveLength(2);
});

test("only companies are pointed to the upload of payment files", async () => {
  await open("multiple-payments", { as: "maker" });
  expect(await screen.findByText(/To pay many at once, use Bulk File Upload/)).toBeVisible();
  // Removes the first user's screen, whose hint would otherwise still be in the document during
  // the second check.
  cleanup();
  await open("multiple-payments", { as: "retail" });
  expect(await screen.findByText(/^For beneficiaries at this bank only/)).not.toHaveTextContent("Bulk File Upload");
});

// The review works on the copies that `makeReady` returned, and not on the form's transfers.
test("changes to the form after Back don't affect a review that was already prepared", async () => {
  await open("multiple-payments");
  await choose("Transfer To", "Ravi Menon");
  await enter("Amount", "5000");
  await press("Save");
  await press("Add Another Payment");
  await choose("Transfer To", "Ravi Menon");
  await enter("Amount", "222");
  await press("Save");
  await press("Review");
  await screen.findByText(/You have initiated 2 new fund transfers/);
  act(() => history.back());
  // Both prepared transfers are changed in the form: the second is deleted, and the first gets
  // another amount.
  await press("Delete: Transfer 2");
  await press("Edit: Transfer 1");
  await enter("Amount", "50");
  // Returns to the review that was prepared before, without pressing Review again.
  act(() => history.forward());
  expect(await screen.findByText(/You have initiated 2 new fund transfers/)).toBeVisible();
  await press("Proceed");
  await screen.findByText("Transfers initiated successfully.");
  // The amounts at the time of the review were sent, including that of the deleted transfer, and
  // the later 50 was not.
  for (const amount of ["₹ 5,000.00", "₹ 222.00"]) expect(screen.getByText(amount)).toBeVisible();
  expect(screen.queryByText("₹ 50.00")).toBeNull();
});

test("if the response for several transfers is lost, they are confirmed once the bank has returned the outcome of each", async () => {
  await open("multiple-payments");
  for (const amount of ["71", "72"]) {
    await choose("Transfer To", "Ravi Menon");
    await enter("Amount", amount);
    await press("Save");
    // Only between the two, as a third transfer left unsaved would bring up the question about
    // unsaved ones.
    if (amount === "71") await press("Add Another Payment");
  }
  await press("Review");
  await screen.findByText(/You have initiated 2 new fund transfers/);
  // Set up only now, so that the transfers are prepared normally and just the response to sending
  // them is lost.
  loseAnswer("POST batch");
  await press("Proceed");
  expect(await screen.findByText("Transfers initiated successfully.")).toBeVisible();
  await press("Multiple Transfers Status");
  const outcomes = within(await screen.findByRole("table", { name: "Multiple transfers status table" }));
  expect(outcomes.getAllByText("Completed")).toHaveLength(2);
});

test("the confirmation shows which transfers failed and why, but if all of them failed, the review stays open", async () => {
  sweepIns.splice(0); // a linked deposit would cover the payment
  await open("multiple-payments");
  await choose("Transfer To", "Ravi Menon");
  await enter("Amount", "300000");
  await press("Add Another Payment");
  await userEvent.click((await screen.findAllByRole("button", { name: "Save" }))[0]!);
  await choose("Transfer To", "Ravi Menon");
  await enter("Amount", "300001");
  // Both transfers take from the same preselected account, so 300,000 and 300,001 are added up.
  // It's a warning, and the transfer can still be saved.
  expect(screen.getByText(/^With your other transfers here, this exceeds today's account balance/)).toBeVisible();
  await press("Save");
  await press("Edit: Transfer 2");
  // This is too much even for a single transfer, so the bank refuses it while preparing.
  // `makeReady` puts the transfer's name before the reason, as the form shows several.
  await enter("Amount", "900000");
  await press("Save");
  await press("Review");
  expect(await screen.findByText("Transfer 2: The account's balance is too low.")).toBeVisible();
  await press("Edit: Transfer 2");
  // The bank prepares each transfer by itself and accepts this amount. It fails only on sending,
  // when the first transfer has already taken its 300,000.
  await enter("Amount", "300001");
  await press("Save");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Completed: 1, Failed: 1")).toBeVisible();
  expect(screen.getAllByText("The account's balance is too low.")).toHaveLength(1);
  await press("Multiple Transfers Status");
  // The cell's name joins status and reason, with or without a space between them.
  expect(await screen.findByRole("cell", { name: /^Failed ?The account's balance is too low\.$/ })).toBeVisible();

  cleanup();
  await open("multiple-payments");
  await choose("Transfer To", "Ravi Menon");
  await enter("Amount", "250000");
  await press("Save");
  await press("Review");
  // The review has to be ready before the balance changes. Otherwise the bank would already refuse
  // to prepare the transfer, and nothing would be sent.
  await screen.findByRole("button", { name: "Proceed" });
  accounts.find(({ id }) => id.displayValue === "xxxxxxxx4121")!.availableBalance.amount = 0; // spent elsewhere in the meantime
  await press("Proceed");
  expect(await screen.findByText("The account's balance is too low.")).toBeVisible();
  // No part of the batch was accepted, so `sendAll` throws and there is no confirmation. The user
  // can try again from the review.
  expect(screen.getByRole("button", { name: "Proceed" })).toBeVisible();
});

/**
 * Used for both cases below, as a payment's own result and as an execution of an instruction.
 */
const blocked = { status: "ERR", failureReason: "The account is blocked." };

// A transfer for today reports the failure in its payment, one for a later day in the executions
// of its instruction. `unpaidBy` has to recognize both.
test.each([
  { day: "today", unpaid: { payment: blocked } },
  { day: "a later day", unpaid: { instruction: { status: "END", executions: [blocked] } } },
])("a transfer for $day that the bank accepts but can't carry out is shown as failed, without a receipt", async ({ day, unpaid }) => {
  // Changes only the body of the batch's single part and keeps its status, so the part still
  // counts as accepted. The failure can be told from the body alone.
  tell<{ batchDetailResponseDTOList: { responseText: string }[] }>("POST batch", ({ batchDetailResponseDTOList: [part] }) => {
    const responseText = JSON.stringify({ ...JSON.parse(part!.responseText), ...unpaid });
    return { batchDetailResponseDTOList: [{ ...part, responseText }] };
  });
  await open("multiple-payments");
  await choose("Transfer To", "Ravi Menon");
  await enter("Amount", "79");
  if (day !== "today") {
    await pick("Later");
    // Tomorrow, counted from the current day, so that the date doesn't pass as the test ages.
    await enter("Scheduled On", dayFromToday(1));
  }
  await press("Save");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("The account is blocked.")).toBeVisible();
  expect(screen.getAllByText("Failed")[0]).toBeVisible();
  // `outcomeOf` turns the accepted status into 400. As that's the only outcome, `sendAll` marks
  // the whole answer as unpaid, and no message of success may appear.
  expect(screen.queryByText(/successfully|Completed/)).toBeNull();
  await press("Multiple Transfers Status");
  expect(await screen.findByRole("cell", { name: /^Failed/ })).toBeVisible();
  expect(screen.queryByRole("button", { name: /e-Receipt/ })).toBeNull();
});

test("a maker sees the reference number under which each saved transfer awaits approval", async () => {
  await open("multiple-payments", { as: "maker" });
  for (const amount of ["22", "33"]) {
    await choose("Transfer To", "Nila Kapoor");
    await enter("Amount", amount);
    await press("Save");
    if (amount === "22") await press("Add Another Payment");
  }
  await press("Edit: Transfer 1"); // so that it's left out
  await press("Review");
  await press("Yes");
  await press("Proceed");
  await press("Multiple Transfers Status");
  const outcomes = within(await screen.findByRole("table", { name: "Multiple transfers status table" }));
  expect(outcomes.getByText("Initiated")).toBeVisible();
  expect(outcomes.getByText("xxxxxxxx9001")).toBeVisible();
  // The transfer of 22 was opened again and so left out.
  expect(outcomes.getByText("₹ 33.00")).toBeVisible();
  expect(outcomes.getByText(/^\d{16}$/)).toBeVisible();
  // The transfer awaits approval, and `hasReceipt` needs a status below 202.
  expect(screen.queryByRole("button", { name: /e-Receipt/ })).toBeNull();
});

test("the cost of a transfer from an account in another currency is shown before it's sent", async () => {
  await open("multiple-payments", { as: "maker" });
  await choose("Transfer To", "Nila Kapoor");
  await choose("Transfer From", /Exports/);
  // At 83.20 this is $ 1,000,000, more than the account has.
  await enter("Amount", "83200000");
  expect(await screen.findByText(/This exceeds today's account balance/)).toBeVisible();
  // 8,320 / 83.20 = 100, the cost in the account's currency.
  await enter("Amount", "8320");
  expect(await screen.findByText("At the rate of ₹ 83.20 this costs $ 100.00.")).toBeVisible();
  await press("Save");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  expect(screen.getByText("Debit Amount").parentElement).toHaveTextContent("$ 100.00");

  cleanup();
  const dashboard = await open("multiple-payments", { as: "maker" });
  // Kept so that the stub can pass on all calls but those for a quote, which get a 404 from here
  // on.
  const answering = globalThis.fetch;
  vi.stubGlobal("fetch", async (...call: Parameters<typeof fetch>) =>
    String(call[0]).includes("payments/quote") ? new Response("{}", { status: 404 }) : answering(...call),
  );
  await choose("Transfer To", "Nila Kapoor");
  await choose("Transfer From", /Exports/);
  await enter("Amount", "8320");
  await press("Save");
  await screen.findByRole("button", { name: "Edit: Transfer 1" });
  await press("Review");
  // Without a quote, `makeReady` fetches the prepared payment by its ID and takes the cost from
  // there.
  expect((await screen.findByText("Debit Amount")).parentElement, "the prepared payment contains the cost").toHaveTextContent("$ 100.00");
  act(() => dashboard.hideDetails());
  await press("Edit: Transfer 1");
  await enter("Amount", "4160");
  await press("Save");
  // Waits for the summary with the new amount. Checking for the missing cost earlier could succeed
  // merely because nothing was rendered yet.
  await screen.findByText("₹ 4,160.00");
  expect(screen.queryByText("Debit Amount"), "the cost of the new amount isn't known yet").toBeNull();
});

test("if one receipt can't be downloaded, the others still are", async () => {
  // Both outcomes claim to have a receipt, so the loop tries both. The download for “none” fails,
  // and the one for “either” must still follow.
  const paid = { payee: "Ravi Menon", from: "4121", amount: inr(12.5), date: "2027-03-24", status: 200, hasReceipt: true };
  const statuses = ["none", "either"].map((reference) => ({ ...paid, reference }));
  // The status screen takes everything from its parameters, so it can be opened without sending
  // transfers first.
  await open("multiple-payments-status", { params: { statuses } });
  await press("Download all e-Receipts");
  await waitFor(() => expect(bank.calls.some(({ address }) => address.includes("internal/either?media"))).toBe(true));
});
