/*
 * Tests what surrounds a payment: its review, standing instructions, upcoming payments, the
 * histories, demand drafts and repeating an earlier payment. The tests work the screens as a user
 * would, against a sandbox bank whose records they change directly. `tell` alters the bank's
 * answers, `bank.fail` and `loseAnswer` disturb them, and `bank.sent` and `bank.calls` show what
 * was requested. Records, answers and the clock have to be prepared before the request that
 * depends on them.
 */
import { billPayments } from "@sandbox/bills/data/bill-payments";
import { registeredBillers } from "@sandbox/bills/data/registered-billers";
import { accounts } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { parties } from "@sandbox/data/parties";
import { instructions } from "@sandbox/payments/data/instructions";
import { payees } from "@sandbox/payments/data/payees";
import { payments, settle } from "@sandbox/payments/data/payments";
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, onTestFinished, test, vi } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { formatDate } from "@/base-models/formatters";
import { pendingCalls, skipReadCache } from "@/base-models/service-base";
import type { BillerRegistration } from "@/records/biller-registrations";
import { bank, loseAnswer, signIn, tell } from "@/test/bank";
import { back, beside, choose, enter, menu, open, openTab, pick, press, rowOf, tick } from "@/test/open";
import { fetchPayments } from "./payments";

test("the review of the first payment shows the account's name if two accounts have the same visible digits", async () => {
  // The ID still ends in 9002 while the visible digits now end in 9001, so only the name in
  // brackets tells the user which account is debited.
  accounts.find(({ id }) => id.value === "100300009002")!.id.displayValue = "xxxxxxxx9001";
  await open("payments-money-transfer", { as: "maker" });
  await choose("Transfer To", "Northern Retail");
  await enter("Amount", "4321");
  await press("Review");
  expect(await screen.findByText("xxxxxxxx9001 (Operations)")).toBeVisible();
});

test("a repeated transfer can be set up, found among the standing instructions, and stopped after a review", async () => {
  await open("standing-instructions-landing");
  await pick("Set Standing Instruction");
  await choose("Transfer To", /^Ravi Menon.*Internal/);
  await enter("Amount", "321");
  const tomorrow = dayFromToday(1);
  await enter("Start Transferring", tomorrow);
  await choose("Stop Transferring", "Instances");
  await enter("Instances", "3");
  await tick("Also Transfer Today");
  await press("Review");
  // The real fetch is kept and called first, so the bank does carry out the PATCH and only its
  // answer is dropped. Throwing before the call would test a transfer that never happened.
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", async (...call: Parameters<typeof fetch>) => {
    const answer = await fetch(...call);
    // The response is lost, but the app can still look up the outcome.
    if (call[1]?.method === "PATCH" && /instructions/.test(`${call[0]}`)) throw new TypeError("Failed to fetch");
    return answer;
  });
  await press("Proceed");
  expect(await screen.findByText(/^Your repeat transfer request .* Your one time transfer is successful.$/)).toBeVisible();
  expect(screen.getByText("Details for Transfer Today")).toBeVisible();
  // The schedule starts tomorrow with its three instances; the transfer for today isn't part of
  // it.
  expect(bank.sent("POST payments/transfers/internal")[0]).toMatchObject({
    schedule: { frequency: "50", startDate: tomorrow, instances: 3 },
  });
  // Today's transfer is a payment of its own, completed at once and added at the end of the
  // sandbox's payments.
  expect(payments.at(-1)).toMatchObject({ status: "COM", amount: { amount: 321 } });

  await open("standing-instructions-list");
  // The pattern matches any text containing 321, so the last match is taken, and its table row
  // leads to the right button.
  const row = (await screen.findAllByText(/321/)).at(-1)!.closest("tr")!;
  await userEvent.click(within(row).getByRole("button", { name: /Ravi Menon/ }));
  expect(await beside("Instances")).toBe("3");
  await press("Stop");
  await press("Yes");
  expect(await screen.findByText(/Nothing is stopped until you confirm/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Cancel" }), "pressing it would keep the instruction").toBeNull();
  // Set up only now, just before the request is sent. Despite the lost answer, the screen has to
  // report that the instruction is stopped.
  loseAnswer("DELETE payments/instructions");
  await press("Proceed");
  expect(await screen.findByText("Instruction stopped. No further payments will be made.")).toBeVisible();
});

test("standing instructions show their type, even if the bank's code contains a region, and open their details", async () => {
  // Gives every instruction the same code with a region in front, so whichever row is looked at
  // must still be shown as a domestic transfer.
  tell<{ instructions: object[] }>("GET payments/instructions?", ({ instructions }) => ({
    instructions: instructions.map((one) => ({ ...one, transactionType: "UKDOMESTICFT_SI" })),
  }));
  await open("standing-instructions-list");
  await screen.findAllByRole("button", { name: /Nila Kapoor/ });
  // Removes the first screen, so that the queries below can't be satisfied by what it left behind.
  cleanup();
  await open("standing-instructions-landing");
  expect(await screen.findByRole("heading", { level: 1 }), "the same heading as when the list is opened by itself").toHaveTextContent(
    /^Standing Instruction$/,
  );
  expect(screen.getAllByText("Domestic Transfer")[0]).toBeVisible();
  await userEvent.click((await screen.findAllByRole("button", { name: /Nila Kapoor/ }))[0]!);
  expect(await screen.findByRole("heading", { name: /^Standing Instruction - Domestic \d+/ })).toBeVisible();
});

test("upcoming payments are listed by period and can be cancelled", async () => {
  await open("scheduled-payments");
  await openTab("Today (1)");
  await press(/Nila Kapoor/);
  await press("Stop All Payments");
  expect(await screen.findByText(/This stops the whole standing instruction/)).toBeVisible();
  expect(screen.getByText("Monthly"), "the same word that the approver sees").toBeVisible();
  await press("Proceed");
  expect(await screen.findByText(/^Instruction stopped/)).toBeVisible();
  // An active instruction without a frequency, which means a single payment. It is the live
  // sandbox record, so changing it affects the next read.
  const far = instructions.find(({ status, frequency }) => status === "ACT" && !frequency)!;
  // The date lies beyond every period, and the amount of 77 makes the row recognisable: it must
  // show when the screen opens but not under "This Month".
  Object.assign(far, { nextDate: "2999-01-31", amount: inr(77) });
  await open("scheduled-payments");
  // The only payment due today belonged to the instruction just stopped, so the count falls from 1
  // to 0.
  expect(await screen.findByRole("tab", { name: "Today (0)" })).toBeVisible();
  expect(screen.getByText("₹ 77.00")).toBeVisible();
  await openTab(/^This Month/);
  expect(screen.queryByText("₹ 77.00")).toBeNull();
});

test("the tab for this week includes payments until Sunday, the one for this month until its last day", async () => {
  // Months count from 0, so 11 is December. Only `Date` is faked: the `findBy` queries wait with
  // real timers and would hang if those stood still.
  vi.useFakeTimers({ toFake: ["Date"], now: new Date(2026, 11, 29, 12) }); // a Tuesday
  // Registered at once, so that the real clock returns even if an expectation fails.
  onTestFinished(() => void vi.useRealTimers());
  tell("GET payments/instructions?", ({ instructions: [first] }: { instructions: object[] }) => ({
    instructions: [
      ...["2026-12-29", "2026-12-31", "2027-01-04"].map((nextDate) => ({ ...first, nextDate })),
      // Some banks don't return the next date.
      ...["2027-01-03", "2026-01-05"].map((startDate) => ({ ...first, startDate, nextDate: null })),
    ],
  }));
  // Scheduled bill payments are listed here too and would change the counts, so there are none.
  tell("GET registeredBillers", () => ({ billerRegistrationDTOs: [] }));
  await open("scheduled-payments");
  // Today has 29 December. The week adds 31 December and Sunday, 3 January; the month has only the
  // two December dates. 4 January and the instruction that began on 2026-01-05 count only under
  // "All".
  for (const name of ["Today (1)", "This Week(3)", "This Month (2)", "All (5)"])
    expect(await screen.findByRole("tab", { name })).toBeVisible();
});

test("if the billers can't be read, the instructions are still listed, and the user can try again", async () => {
  const dashboard = await open("fund-transfer-history");
  await waitFor(() => expect(pendingCalls.get()).toBe(0)); // the home page reads the billers, too
  // Without this, the billers that the home page has just read could be reused, and the failure
  // would never be met.
  skipReadCache();
  // Comes after the home page's requests have finished, so that the failure hits the list of
  // scheduled payments instead.
  bank.fail("GET registeredBillers");
  // Loads the component directly rather than by a click, so `act` is needed for React to finish
  // its updates.
  await act(() => dashboard.loadComponent("scheduled-payments", {}));
  expect((await screen.findAllByRole("button", { name: /Nila Kapoor/ }))[0]).toBeVisible();
  await press("Try again");
  expect(await screen.findByRole("button", { name: "Life insurance" })).toBeVisible();
});

test("the next payment of each biller's schedule is also listed, unless the schedule has ended", async () => {
  // Nickname, frequency, start and end. On 2027-02-28, the monthly one is due that day because
  // February has no 31st, and the weekly one on 1 March, after 15 and 22 February. "Once" is due
  // today, while "Paid" and "Ended" were over yesterday, which leaves three.
  const schedules = [
    ["Monthly", "MONTHLY", "2026-10-31", null],
    ["Weekly", "WEEKLY", "2027-02-15", null],
    ["Once", "ONE_TIME", "2027-02-28", null],
    ["Paid", "ONE_TIME", "2027-02-27", null],
    ["Ended", "DAILY", "2026-10-31", "2027-02-27"],
  ] as const;
  vi.useFakeTimers({ toFake: ["Date"], now: new Date(2027, 1, 28, 12) });
  onTestFinished(() => void vi.useRealTimers());
  tell("GET payments/instructions?", () => ({ instructions: [] }));
  tell("GET registeredBillers", (told: { billerRegistrationDTOs?: BillerRegistration[] }) => {
    // One registration with a scheduled payment serves as the pattern for all five, so they differ
    // only in nickname and schedule and share the amount of ₹ 12,000.00.
    const held = told.billerRegistrationDTOs?.find(({ schedulePayment }) => schedulePayment);
    if (!held) return told; // the response for a single biller
    const billerRegistrationDTOs = schedules.map(([billerNickName, frequency, startDate, endDate]) => {
      return { ...held, billerNickName, autopayInstructions: { ...held.autopayInstructions, frequency, startDate, endDate } };
    });
    return { billerRegistrationDTOs };
  });
  await open("scheduled-payments");
  await screen.findByRole("tab", { name: "All (3)" });
  // The first row is the table's heading.
  const rows = screen.getAllByRole("row").slice(1);
  // The order is checked as well: both payments of 28 February come before the one of 1 March.
  for (const [at, name, kind, day] of [
    [0, "Monthly", "Repeat Transfer", "2027-02-28"],
    [1, "Once", "Scheduled Single Payment", "2027-02-28"],
    [2, "Weekly", "Repeat Transfer", "2027-03-01"],
  ] as const) {
    for (const text of [name, kind, formatDate(day), "₹ 12,000.00"]) expect(rows[at]).toHaveTextContent(text);
  }
  // The answer for a single biller is passed through unchanged, so the details show the nickname
  // of the registration used as the pattern, not "Weekly".
  await press("Weekly");
  expect(await screen.findByLabelText("Biller Nickname")).toHaveValue("Life insurance");
});

test("a bill on auto pay is also listed, with its due date, but not one that is overdue and won't be paid", async () => {
  // Returns the sandbox's own record, not a copy, so assigning to it changes what the bank
  // answers.
  const named = (name: string) => registeredBillers.find(({ billerNickName }) => billerNickName === name)!;
  const { autopay, autopayInstructions } = named("Parents electricity"); // whose bill is overdue
  // Both billers are now on auto pay with the same instructions, so the overdue bill is what sets
  // them apart. `Object.assign` returns its target, so `ebill` is the bill of "Home electricity".
  const { ebill } = Object.assign(named("Home electricity"), { autopay, autopayInstructions });
  await open("scheduled-payments");
  for (const text of ["Bill Payment", formatDate(ebill!.dueDate), "₹ 2,480.50"])
    expect(await rowOf("Home electricity")).toHaveTextContent(text);
  // Meaningful only after the other biller's row has been found, since by then the list is loaded.
  expect(screen.queryByText("Parents electricity")).toBeNull();
});

test("on the 1st of a month, the histories include yesterday's payments", async () => {
  const today = new Date();
  // Day 0 of the next month is the last day of this one: in May, the two are 31 May and 1 June.
  // Noon leaves room for the shift to UTC in `toISOString`.
  const [last, first] = [0, 1].map((day) => new Date(today.getFullYear(), today.getMonth() + 1, day, 12));
  signIn("retail");
  await fetchPayments(); // the sandbox bank starts with its first request
  // Fields for both a transfer and a bill payment. Existing records are overwritten with them, so
  // each history has a payment dated the day before the faked today.
  const own = { partyId: "000412", payeeNickName: "Yesterday's", paymentDate: last!.toISOString(), valueDate: last!.toISOString() };
  Object.assign(payments[0]!, own, { transactionType: "DOMESTICFT", status: "COM" });
  const { referenceNumber } = Object.assign(billPayments[0]!, own);
  // From here on, yesterday lies in the previous month, so a history reaching back only to the
  // start of the current month would miss the payments.
  vi.useFakeTimers({ toFake: ["Date"], now: first });
  onTestFinished(() => void vi.useRealTimers());
  await open("fund-transfer-history");
  expect(await rowOf(/Yesterday's/)).toBeVisible();
  cleanup();
  await open("payment-history");
  expect(await screen.findByText(referenceNumber)).toBeVisible();
});

test("an instruction shows that a request to stop it awaits approval, whichever list it's opened from", async () => {
  // Opens a list as the maker, whose requests need approval, and then the details of its first
  // payment. It runs several times within one test, so it clears the previous screen first.
  const openFirst = async (list: string) => {
    cleanup();
    await open(list, { as: "maker" });
    const [payment] = (await screen.findAllByRole("row")).slice(1);
    await userEvent.click(within(payment!).getAllByRole("button")[0]!);
  };
  await openFirst("standing-instructions-list");
  await press("Stop");
  await press("Yes");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(screen.getByText(/payments will still be made/)).toBeVisible();
  // The request made above is still waiting. Both lists have to lead to the same instruction and
  // show the notice there, since it belongs to the instruction and not to the list.
  for (const list of ["standing-instructions-list", "scheduled-payments"]) {
    await openFirst(list);
    expect(await screen.findByText(/A request for this already awaits approval/)).toBeVisible();
  }
});

test("a demand draft is delivered to the branch stored with its beneficiary", async () => {
  await open("issue-demand-draft");
  await choose("Favouring", /Jewellers, Pune/);
  await enter("Amount", "5000");
  tell("PATCH payments/", ({ status }) => ({ status })); // the response contains only the status and reference number
  await press("Review");
  expect(await screen.findByText(/request for Domestic Demand Draft/)).toBeVisible();
  expect(screen.getByText("Branch Near Me")).toBeVisible();
  await press("Proceed");
  // The answer to the PATCH has neither amount nor address, so the message must take both from
  // what was known before.
  expect(await screen.findByText(/^Demand Draft of ₹ 5,000.00 has been issued to .*Station Road/)).toBeVisible();
});

test("a demand draft is confirmed without payee and address if the bank doesn't return them", async () => {
  // Takes payee and delivery details out of the draft that is read back. As the PATCH below
  // returns only a status, no answer after the request was made supplies them.
  tell<{ payment: object }>("GET payments/drafts/domestic/", ({ payment, ...others }) => ({
    ...others,
    payment: { ...payment, payeeNickName: null, payeeAccountName: null, otherDetails: null },
  }));
  tell("PATCH payments/", ({ status }) => ({ status }));
  await open("issue-demand-draft");
  await choose("Favouring", /Jewellers, Pune/);
  await enter("Amount", "5000");
  await press("Review");
  await press("Proceed");
  // The general message stands in for the one that names the amount and the address.
  expect(await screen.findByText("Transaction Completed Successfully.")).toBeVisible();
});

test("if a beneficiary's drafts are delivered to the customer's own address, the form preselects that address", async () => {
  const { postalAddress } = parties.asha.addresses![0]!;
  // Stores the customer's first address with the beneficiary before the form reads it. The form
  // has to recognise it among the customer's own addresses and select its type.
  payees.find(({ id }) => id === "7032")!.delivery = { mode: "ACC", address: postalAddress };
  await open("issue-demand-draft", { params: { payeeId: "7032", amount: 500 } });
  expect(await screen.findByRole("combobox", { name: "Address Type" })).toHaveValue("Residence");
  // Nothing was chosen by hand, so reaching the review proves that the preselected address is
  // sufficient.
  await press("Review");
  expect(await screen.findByText(/request for Domestic Demand Draft/)).toBeVisible();
});

test("a repeated demand draft keeps its delivery address until another beneficiary is chosen", async () => {
  const address = { line1: "99 Other Road", city: "Nagpur", state: "MH", country: "IN", zipCode: "440001" };
  const otherDetails = { payAtCity: "Pune", delivery: { mode: "OTH", address } };
  const again = { transactionType: "DOMESTICDRAFT", amount: 512, accountName: "Jewellers", otherDetails };
  // In the one-time form, the earlier address is shown for editing. The second half of the test
  // covers the form for a stored beneficiary.
  await open("adhoc-draft", { params: again });
  expect(await screen.findByDisplayValue("99 Other Road")).toBeVisible();
  cleanup();
  await open("issue-demand-draft", { params: { ...again, payeeId: "7032" } });
  // The beneficiary is selected only once the list has loaded; pressing "Review" sooner would find
  // the required field empty.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Favouring" })).not.toHaveValue(""));
  await press("Review");
  expect(await screen.findByText(/99 Other Road/)).toBeVisible();
  // Going back from the review must not lose entries: the amount is still 512.
  await back();
  expect(await screen.findByRole("textbox", { name: "Amount" })).toHaveValue("512");
  // Choosing someone else drops what belonged to the earlier draft: the delivery address becomes
  // the one stored with the new beneficiary, and the amount is emptied.
  await choose("Favouring", /Oakfield College/);
  expect(await screen.findByText(/12 Station Road/)).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Amount" }), "the amount was in rupees").toHaveValue("");
});

test("a demand draft for a deleted beneficiary is repeated as a one-time draft in the same name", async () => {
  const address = { line1: "99 Other Road", city: "Nagpur", state: "MH", country: "IN", zipCode: "440001" };
  const otherDetails = { payAtCity: "Pune", delivery: { mode: "OTH", address } };
  // No beneficiary has this ID, so only the account name and the other details can fill the form.
  const again = { transactionType: "DOMESTICDRAFT", payeeId: "gone", amount: 512, accountName: "Jewellers", otherDetails };
  await open("issue-demand-draft", { params: again });
  expect(await screen.findByRole("textbox", { name: "Favouring" })).toHaveValue("Jewellers");
  expect(screen.getByRole("heading", { name: "One-Time Demand Draft" })).toBeVisible();
  await press("Review");
  // The button appears once the bank has answered, so the request can be inspected afterwards.
  await screen.findByRole("button", { name: "Proceed" });
  // Matching against an array also checks its length, so exactly one draft was requested.
  expect(bank.sent("POST payments/drafts/domestic")).toMatchObject([{ beneficiary: { name: "Jewellers", payAtCity: "Pune" } }]);
});

test("switching a demand draft from international to domestic clears the city and country where it's payable", async () => {
  const address = { line1: "99 Other Road", city: "Nagpur", state: "MH", country: "IN", zipCode: "440001" };
  // The draft is payable in London but delivered within India, so switching to domestic concerns
  // only the place of payment.
  const otherDetails = { payAtCity: "London", payAtCountry: "GB", delivery: { mode: "OTH", address } };
  await open("adhoc-draft", { params: { transactionType: "INTERNATIONALDRAFT", accountName: "Jewellers", otherDetails } });
  await pick("Domestic");
  expect(screen.getByRole("textbox", { name: "Payable At (City)" }), "the previous city is in another country").toHaveValue("");
  await enter("Payable At (City)", "Pune");
  await enter("Amount", "100");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  // The country must be emptied too, although the domestic form asks only for the city; otherwise
  // "GB" would be sent along with Pune.
  expect(bank.sent("POST payments/drafts/domestic")).toMatchObject([{ beneficiary: { payAtCity: "Pune", payAtCountry: "" } }]);
});

test("the form shows what an international demand draft will cost", async () => {
  await open("issue-demand-draft", { params: { payeeId: "7051", transactionType: "INTERNATIONALDRAFT", amount: 20, currency: "USD" } });
  // The pattern leaves the rate open and stops after "₹ 2,", so small changes of the rate don't
  // matter, while the charges must match exactly.
  expect(await screen.findByText(/^At the rate of ₹ .* with charges of ₹ 750.00 this costs ₹ 2,/)).toBeVisible();
});

test("the history shows why a transfer failed. If the outcome is unknown, it warns before a repetition and leads to the inquiry", async () => {
  await open("fund-transfer-history");
  const row = (await screen.findAllByText("Failed"))[0]!.closest("tr")!;
  expect(within(row).getByText("Nila Kapoor")).toBeVisible();
  expect(within(row).getByText("The beneficiary's account is closed.")).toBeVisible();
  await userEvent.click(within(row).getByRole("button", { name: /^Details/ }));
  expect(await screen.findByText("330011223344")).toBeVisible();

  // Another payment in the same history, whose outcome is unknown. Unlike the failed one, it may
  // have gone through, hence the warning.
  expect(screen.getByText("Not Confirmed")).toBeVisible();
  await menu(/^Actions for Nila Kapoor/, "Re-Initiate");
  expect(await screen.findByText(/if you repeat it, you may pay twice/)).toBeVisible();
  // Declining must leave the history open, because the next step uses the same menu again.
  await press("No");
  await menu(/^Actions for Nila Kapoor/, "IMPS Inquiry");
  expect(await screen.findByRole("heading", { name: "IMPS transaction is Timeout" })).toBeVisible();
});

test.each(["IMPS", "NEFT"])("a pending payment by %s leads to the IMPS inquiry only if it was sent by IMPS", async (network) => {
  vi.useFakeTimers({ toFake: ["Date"], now: new Date(2027, 2, 24, 12) }); // when both networks are open
  onTestFinished(() => void vi.useRealTimers());
  await open("adhoc-payments");
  await pick("Other Bank Transfer");
  await enter("Account Name", "Stranger Singh");
  await enter("Account Number", "123456789");
  await enter("Confirm Account Number", "123456789");
  await enter("IFSC Code", "HARB0000303");
  await enter("Amount", "20");
  await choose("Payment Network", network);
  await choose("Purpose", "Savings");
  await press("Review");
  await press("Proceed");
  // Both networks report progress, but for NEFT the text must end right there, without mentioning
  // an inquiry.
  expect(await screen.findByText(/^Your transaction is in progress/)).toHaveTextContent(
    network === "IMPS" ? /IMPS inquiry/ : /progress\.$/,
  );
  // `queryAllByRole` returns an empty list when nothing matches, so one line covers both the
  // button's presence and its absence.
  expect(screen.queryAllByRole("button", { name: "IMPS Inquiry" })).toHaveLength(network === "IMPS" ? 1 : 0);
});

test("choosing another period of the history sends only one request", async () => {
  await open("fund-transfer-history");
  await screen.findAllByText("Failed");
  // A function, because `bank.calls` grows during the test. The question mark limits the count to
  // the history and leaves out addresses such as `payments/instructions`.
  const asked = () => bank.calls.filter(({ address }) => address.startsWith("GET payments?"));
  const before = asked().length;
  await choose("Period", "Previous Month");
  await waitFor(() => expect(screen.queryByText("Failed")).toBeNull());
  // Waits for requests still under way; counting earlier could miss a second one.
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  expect(asked()).toHaveLength(before + 1);
});

test("a payment with a status that the app doesn't know is only repeated after a warning", async () => {
  // Changes only the first payment, to a status without a meaning in the app. It has to be treated
  // as unconfirmed, not as failed or completed.
  tell("GET payments?", ({ payments: [first, ...others] }: { payments: object[] }) => ({
    payments: [{ ...first, status: "HLD" }, ...others],
  }));
  await open("fund-transfer-history");
  const held = (await screen.findAllByRole("row"))[1]!;
  expect(within(held).getByText("Not Confirmed")).toBeVisible();
  await userEvent.click(within(held).getByRole("button", { name: /Re-Initiate/ }));
  expect(await screen.findByText(/if you repeat it, you may pay twice/)).toBeVisible();
});

/**
 * Puts a payment straight into the sandbox, without going through the form. It has no `payeeId`,
 * so the beneficiary's name, account and bank are known from this payment alone. Returns the
 * record, which a test can change further.
 */
const payStranger = () =>
  settle({
    transactionType: "DOMESTICFT",
    partyId: "000412",
    createdBy: "retail",
    amount: inr(12),
    debitAccountId: accounts.find(({ id }) => id.value === "100100004121")!.id,
    payeeAccountName: "Stranger Singh",
    creditAccountId: { value: "123456789", displayValue: "123456789" },
    bankDetails: { code: "HARB0000303", name: "Harbour Bank" },
    network: "NEFT",
  });

test("a payment to a one-time beneficiary can be repeated with the same details", async () => {
  payStranger();
  bank.moveOn(1); // it arrives on the next day
  await open("fund-transfer-history");
  // The payment was added last, so its row is taken from the last match.
  const row = (await screen.findAllByText("Stranger Singh")).at(-1)!.closest("tr")!;
  expect(within(row).getByRole("button", { name: "Download e-Receipt: Stranger Singh" })).toBeVisible();
  await userEvent.click(within(row).getByRole("button", { name: /Re-Initiate/ }));
  expect(await screen.findByRole("textbox", { name: "Account Name" })).toHaveValue("Stranger Singh");
  expect(await screen.findByText(/^Harbour Bank, .*Kochi/)).toBeVisible();
  await pick("Later"); // opening hours don't matter then
  // The network comes from the earlier payment, but can only be selected once its options have
  // arrived, hence the wait.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Payment Network" })).toHaveValue("NEFT"));
});

// The first case repeats a draft in a foreign currency, the second one in the bank's own. Neither
// may be replaced by another currency.
test.each([
  { local: "INR", currency: "GBP", shown: "£ 20.00" },
  { local: "EUR", currency: "EUR", shown: "€ 20.00" },
])("an international draft in $currency keeps its currency if repeated at a bank in $local", async ({ local, currency, shown }) => {
  tell("GET bankConfiguration", () => ({ bankConfigurationDTO: { localCurrency: local } }));
  await open("issue-demand-draft", { params: { payeeId: "7051", transactionType: "INTERNATIONALDRAFT", amount: 20, currency } });
  // The address shows that the beneficiary's details have arrived; the review needs them.
  await screen.findByText(/12 Station Road/);
  await press("Review");
  expect(await screen.findByText(shown)).toBeVisible();
  expect(bank.sent("POST payments/drafts/international")).toHaveLength(1);
});

test("a favourite payment to a one-time beneficiary keeps the beneficiary's bank, and isn't offered as a new favourite", async () => {
  // Marks the sandbox's record itself, so the list of favourites includes it when opened.
  payStranger().favourite = true;
  await open("favorites");
  const card = within(await screen.findByRole("region", { name: "Stranger Singh" }));
  await userEvent.click(card.getByRole("button", { name: "Pay Now" }));
  expect(await screen.findByText(/^Harbour Bank, .*Kochi/)).toBeVisible();
  await choose("Purpose", "Savings");
  await press("Review");
  await press("Proceed");
  await screen.findByRole("button", { name: "Make Another Transfer" });
  // "Make Another Transfer" was found first, so the actions after the payment are on screen and a
  // missing button is really absent.
  expect(screen.queryByRole("button", { name: "Add Favourite" })).toBeNull();
});
