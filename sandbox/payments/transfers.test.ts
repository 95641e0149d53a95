/*
 * Exercises every way to pay by sending requests to a simulated bank as named users, then reading
 * balances, the ledger, claims and transactions. A payment takes a POST that prepares it and a
 * PATCH that confirms it; a company's confirmation then waits for an approver, and an order with a
 * schedule yields an instruction instead of a payment. The tests change the bank's shared arrays
 * in place and largely leave them so, which is why each test starts with a reset. Time stands
 * still unless a test sets the clock or moves the bank on by days.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { Schedule } from "@/records/payments";
import { createBank } from "../bank";
import { accounts } from "../data/accounts";
import { inr } from "../data/amounts";
import { configuration } from "../data/configuration";
import { day } from "../data/dates";
import { book, ledger } from "../data/ledger";
import { limitOf, limitPackages } from "../limits/data/limit-packages";
import { transactions } from "../server/approval";
import { claims } from "./data/claims";
import { instructions } from "./data/instructions";
import { carryOut, payments, settle } from "./data/payments";
import { linkages } from "./data/purposes";
import { receiptOf } from "./data/receipt";
import { dayOf } from "./data/schedule";

const bank = createBank();
const { caller } = bank;
/** A Tuesday at noon, when every network works. */
const noon = new Date("2027-03-16T12:00");
beforeEach(() => {
  // Only `Date` is faked. Real timers keep running, so awaited requests can still finish.
  vi.useFakeTimers({ now: noon, toFake: ["Date"] });
  bank.reset();
});

const from = { value: "100100004121", displayValue: "xxxx4121" };
const salary = { value: "A4122", displayValue: "xxxx4122" };
/**
 * Looks the account up anew on each call, so a value stored earlier stays a snapshot to compare
 * with. An unknown number throws.
 */
const balance = (number: string) => accounts.find(({ id }) => id.value === number)!.availableBalance.amount;

test("a payment moves its money once, when it's confirmed, and both sides can see it", async () => {
  const [before, raviBefore] = [balance("100100004121"), balance("100200005271")];
  const order = { debitAccountId: from, payeeId: "7001", amount: inr(1234.56), remarks: "Lunch" };
  const { paymentId } = (await caller("retail")("POST payments/transfers/internal", order)).body;
  // The POST only prepares the payment, so the balance must not have changed yet.
  expect(balance("100100004121")).toBe(before);

  const { body } = await caller("retail")(`PATCH payments/transfers/internal/${paymentId}`);
  // The second confirmation comes before the balances are read, so a double booking would show as
  // 2,469.12 instead of 1,234.56.
  const again = await caller("retail")(`PATCH payments/transfers/internal/${paymentId}`);

  expect(again.body.message.detail).toBe("This payment is already confirmed.");
  expect(balance("100100004121")).toBeCloseTo(before - 1234.56, 2);
  expect(balance("100200005271")).toBeCloseTo(raviBefore + 1234.56, 2);
  // The receiver's entry is the last one booked, and it names the payer.
  expect(ledger.at(-1)).toMatchObject({ description: "Transfer from Asha Verma", amount: inr(1234.56) });
  const history = await caller("retail")("GET payments");
  expect(history.body.payments[0]).toMatchObject({ referenceNumber: body.externalReferenceId, status: "COM", remarks: "Lunch" });
});

test("a receipt names the payment's purpose even if staff no longer offer it", () => {
  const paid = payments.find(({ transactionType, purpose }) => transactionType === "INTERNATIONALFT" && purpose === "FAM")!;
  // Replaced in place, since other modules hold the same array. With only `OTH` left for this
  // task, the receipt can't take the name of `FAM` from the purposes on offer.
  linkages.splice(0, linkages.length, { taskCode: "PC_F_IT", purposeCode: "OTH" });
  expect(receiptOf(paid).facts).toContainEqual(["Purpose", "Family maintenance"]);
});

test("if staff switch off audit and receipts for a transfer, it's neither logged nor given a receipt", async () => {
  // Makes one payment of a rupee, then returns how many transfers the day's log holds so far and
  // the status of the receipt request.
  const pay = async () => {
    const { paymentId } = (
      await caller("retail")("POST payments/transfers/internal", { debitAccountId: from, payeeId: "7001", amount: inr(1) })
    ).body;
    await caller("retail")(`PATCH payments/transfers/internal/${paymentId}`);
    const { auditList } = (await caller("adminapprover")("GET auditLogs?fromDate=20270316000000&toDate=20270317000000&userName=retail"))
      .body;
    return [
      auditList.filter(({ event }: { event: string }) => event === "Internal Transfer").length,
      (await caller("retail")(`GET payments/transfers/internal/${paymentId}?media=application/pdf`)).status,
    ];
  };
  const [logged, receipt] = await pay();
  expect([logged > 0, receipt]).toEqual([true, 200]);
  const { task } = (await caller("adminapprover")("GET resourceTasks/PC_F_INTRNL")).body;
  // The aspects are sent back whole, with just the matching ones switched off. Spreading `false`
  // adds nothing, so the others stay as they were.
  const aspects = task.aspects.map((one: { taskAspect: string }) => ({
    ...one,
    ...(/audit|ereceipt/.test(one.taskAspect) && { enabled: false }),
  }));
  expect((await caller("adminapprover")("PATCH resourceTasks/PC_F_INTRNL", { aspects })).status).toBe(200);
  // The count covers the whole day, so an unchanged number means that the second payment wasn't
  // logged.
  expect(await pay()).toEqual([logged, 400]);
  // The app requests the receipts of all but domestic payments at the same address.
  const abroad = payments.find(({ transactionType, partyId }) => transactionType === "INTERNATIONALFT" && partyId === "000412")!;
  expect((await caller("retail")(`GET payments/transfers/internal/${abroad.referenceNumber}?media=application/pdf`)).status).toBe(200);
});

test("an international payment costs its rate and charges to the paisa", async () => {
  const order = { debitAccountId: from, payeeId: "7021", amount: { amount: 123.45, currency: "GBP" }, charges: "OUR", purpose: "FAM" };
  const { paymentId } = (await caller("retail")("POST payments/payouts/international", order)).body;
  const before = balance("100100004121");
  const { payment } = (await caller("retail")(`PATCH payments/payouts/international/${paymentId}`)).body;
  // 123.45 pounds at 106.95 are 13,202.9775 rupees, rounded to 13,202.98. The remaining 1,500.00
  // of the debit are charges, which the payer bears here because of `OUR`.
  expect(payment).toMatchObject({ exchangeRate: 106.95, debitAmount: inr(14702.98), uetr: expect.stringMatching(/^[\da-f-]{36}$/) });
  expect(balance("100100004121")).toBeCloseTo(before - 14702.98, 2);
});

test("transfers between accounts in two currencies use the bank's rates for both sides", async () => {
  const [operations, exports] = ["100300009001", "100300009003"].map((value) => ({ value, displayValue: value }));
  const [rupeesBefore, dollarsBefore] = [balance(operations!.value), balance(exports!.value)];
  // The amount is in the currency of the receiving account, as the self transfer requires, so the
  // debit is the side that has to be converted.
  const move = async (from: object, to: object, amount: object) => {
    const { paymentId } = (await caller("maker")("POST payments/transfers/self", { debitAccountId: from, creditAccountId: to, amount }))
      .body;
    // Carries the prepared payment out directly, since a confirmation by the maker would first
    // have to be approved.
    carryOut(payments.find((payment) => payment.paymentId === paymentId)!);
  };
  await move(operations!, exports!, { amount: 100, currency: "USD" });
  expect(balance(exports!.value)).toBeCloseTo(dollarsBefore + 100, 2);
  // Buying 100 dollars costs 84.10 rupees each. On the way back the bank pays only 83.20 for a
  // dollar, so 8,320 rupees take exactly 100 dollars from the account.
  expect(balance(operations!.value)).toBeCloseTo(rupeesBefore - 8410, 2);
  await move(exports!, operations!, inr(8320));
  expect(balance(exports!.value)).toBeCloseTo(dollarsBefore, 2);
  expect(payments.at(-1)).toMatchObject({ exchangeRate: 83.2, debitAmount: { amount: 100, currency: "USD" } });
});

// Each row gives the test's name, the address, the fields that complete the order, and a part of
// the expected message. The amounts sit close to the rules: 1.005 differs from its own rounded
// value, and 199,999.99 is a paisa short of two lakh.
test.each([
  ["more than the account has", "transfers/self", { creditAccountId: salary, amount: inr(90_000_000) }, "balance is too low"],
  ["the same account twice", "transfers/self", { creditAccountId: from, amount: inr(1) }, "two different accounts"],
  [
    "a closed account",
    "transfers/self",
    { creditAccountId: { ...from, value: "100100004123" }, amount: inr(1) },
    "can't pay into this account",
  ],
  ["half a paisa", "transfers/self", { creditAccountId: salary, amount: inr(1.005) }, "amount can't be paid"],
  ["nothing", "transfers/self", { creditAccountId: salary, amount: inr(0) }, "amount can't be paid"],
  [
    "another currency than the account's",
    "transfers/internal",
    { payeeId: "7001", amount: { amount: 1, currency: "USD" } },
    "must be in INR",
  ],
  ["a payee who was just added", "payouts/domestic", { payeeId: "7081", network: "NEFT", amount: inr(1) }, "can't be paid yet"],
  ["a company's payee", "payouts/domestic", { payeeId: "7101", network: "NEFT", amount: inr(1) }, "isn't one of yours"],
  ["a payee of another kind", "transfers/internal", { payeeId: "7011", amount: inr(1) }, "can't be paid this way"],
  ["a domestic draft for a foreign city", "drafts/domestic", { payeeId: "7051", amount: inr(1) }, "can't be paid this way"],
  ["too little for the network", "payouts/domestic", { payeeId: "7011", network: "RTGS", amount: inr(199_999.99) }, "isn't accepting this"],
])("refuses %s", async (_, way, order, detail) => {
  // The row's fields are all added to the same debit account, so the refusal comes from the row
  // and not from the payer.
  const { status, body } = await caller("retail")(`POST payments/${way}`, { debitAccountId: from, ...order });
  expect(status).toBeGreaterThanOrEqual(400);
  expect(body.message.detail).toContain(detail);
  // The checks run before the payment is prepared, so a refused order must not leave one behind in
  // this status.
  expect(payments.filter((payment) => payment.status === "PVN")).toEqual([]);
});

test("a network that has closed for the day refuses payments, even if they were reviewed before, but accepts them for a later day", async () => {
  // The last minute in which NEFT still takes payments. A minute later it's closed.
  vi.setSystemTime(new Date("2027-03-16T18:59"));
  const call = caller("retail");
  const order = { debitAccountId: from, payeeId: "7011", network: "NEFT", amount: inr(100) };
  const { paymentId } = (await call("POST payments/payouts/domestic", order)).body;
  vi.setSystemTime(new Date("2027-03-16T19:00"));
  const before = balance(from.value);
  // The first call is a new order, the second confirms the one prepared at 18:59. The confirmation
  // checks the network again, because the review may have stayed open past closing time.
  for (const late of [await call("POST payments/payouts/domestic", order), await call(`PATCH payments/payouts/domestic/${paymentId}`)])
    expect(late.body.message.detail).toContain("isn't accepting this payment now");
  expect(balance(from.value)).toBe(before);
  // With a schedule, the network is checked without a time of day. The answer then holds an
  // instruction and no payment.
  const later = await call("POST payments/payouts/domestic", { ...order, schedule: { startDate: "2027-03-17" } });
  expect(later.body.instructionId).toBeTruthy();
});

test("a payment that its maker has sent in time is made once it's approved, even after its network has closed", async () => {
  vi.setSystemTime(new Date("2027-03-16T18:59"));
  const maker = caller("maker");
  const order = { debitAccountId: { value: "100300009001", displayValue: "xxxx9001" }, payeeId: "7101", network: "NEFT", amount: inr(100) };
  const { paymentId } = (await maker("POST payments/payouts/domestic", order)).body;
  // The maker's confirmation passes the network check at 18:59 and only then waits. Its reference
  // number is also the id under which the director approves it.
  const { referenceNumber } = (await maker(`PATCH payments/payouts/domestic/${paymentId}`)).body.status;
  vi.setSystemTime(new Date("2027-03-16T19:00"));
  await caller("director")(`PATCH transactions/${referenceNumber}`, { action: "APPROVE" });
  // The network isn't checked again on approval, so the closing time that passed in between
  // doesn't matter.
  expect(payments.find((payment) => payment.paymentId === paymentId)!.status).toBe("COM");
});

test("a network whose limits the payment exceeds isn't suggested, unless staff exclude limits from the rules", async () => {
  const linkages = limitPackages.find(({ key }) => key.id === "RETAIL_STANDARD")!.targetLimitLinkages;
  // Copies an existing entry of the customer's package and narrows it to IMPS with limit 1007. The
  // package is shared, so the request below sees the change.
  linkages.push({ ...linkages[0]!, target: { value: "PC_F_DOM_IMPS", type: { id: "TASK", name: "TASK" } }, limits: [limitOf("1007")] });
  const { maxAmount } = limitOf("1007");
  const offers = async (more = "") => {
    // One rupee above the limit's maximum, so IMPS alone is ruled out while domestic transfers as
    // a whole still allow the amount. If they didn't either, the networks wouldn't show `LIMIT`.
    const { networks } = (await caller("retail")(`GET payments/networks?bankCode=NRTH0000101&amount=${maxAmount!.amount + 1}${more}`)).body;
    // A suggested network becomes its name with an exclamation mark. Any other is shown by its
    // refusal, or by undefined if it could be used but isn't suggested.
    return networks.map(({ networkType, refusal, suggested }: Record<string, unknown>) => (suggested ? `${networkType}!` : refusal));
  };
  expect(await offers()).toEqual(["LIMIT", "NEFT!", undefined]);
  // With `later`, the limits are read for tomorrow, when nothing of today's use counts. The amount
  // is too high for a single day, so the answer stays the same.
  expect(await offers("&later=true"), "no day allows that much").toEqual(["LIMIT", "NEFT!", undefined]);
  // Limits no longer count when networks are chosen, so IMPS, the first in the list, is suggested
  // again.
  configuration.NetworkType!.DAILY_MONTHLY_LIMIT = "N";
  expect((await offers())[0]).toBe("IMPS!");
});

test("rupees that are claimed into a dollar account are converted, and a payment that has expired can't be claimed", async () => {
  const dollars = { value: "100300009003", before: balance("100300009003") };
  const [paymentId, aliasType, aliasValue] = ["5270000001", "EMAIL", "asha.verma@example.com"];
  const alias = { paymentId, aliasType, aliasValue };
  const who = { firstName: "Asha", partyId: "000412", payeeType: "INTERNAL", accountId: dollars.value };
  // The claim needs its steps in this order: verify the code, register the receiver, then name the
  // account that takes the money. Only after that is it confirmed.
  await caller("retail")("POST payments/claims/verification", { ...alias, securityCode: "412412" });
  await caller("retail")("POST payments/globalPayees", { ...alias, emailId: { value: aliasValue }, firstName: "Asha", lastName: "Verma" });
  await caller("retail")(`PUT payments/globalPayees/${aliasValue}`, { ...alias, ...who }, { "If-Match": "1" });
  const [claim] = claims;
  const { expiryDate } = claim!;
  // Yesterday, so the claim has just expired. The old date is put back afterwards, and the same
  // claim then succeeds, which shows that the refusal didn't use it up.
  claim!.expiryDate = day(-1);
  expect((await caller("retail")(`PATCH payments/claims/${paymentId}`)).body.message.detail).toBe("This payment is no longer valid");
  claim!.expiryDate = expiryDate;
  expect((await caller("retail")(`PATCH payments/claims/${paymentId}`)).status).toBe(200);
  // The account is kept in dollars, so its balance rises by the converted 24.04 and not by the
  // rupee amount.
  expect(balance(dollars.value)).toBeCloseTo(dollars.before + 24.04, 2);
});

test("money that isn't claimed in time goes back to the payer, once", async () => {
  // Settles the payment directly, without the requests for review and confirmation.
  const { paymentId } = settle({
    transactionType: "PEERTOPEER",
    partyId: "000412",
    createdBy: "retail",
    debitAccountId: from,
    amount: inr(300),
    otherDetails: { transferMode: "EMAIL", transferValue: "nobody@example.com" },
  });
  // Moves on by some more days and lists every return booked so far, so a second return would
  // appear as a second entry.
  const returned = async (days: number) => {
    bank.moveOn(days);
    await caller("retail")("GET me");
    return ledger.filter(({ description }) => description.startsWith("Returned")).map(({ key, amount }) => [key.accountId, amount.amount]);
  };
  // The days add up: nothing has come back after 9, and exactly one entry exists after 14.
  expect(await returned(9)).toEqual([]);
  expect(await returned(5)).toEqual([[from.value, 300]]);
  expect(payments.find((one) => one.paymentId === paymentId)).toMatchObject({ status: "ERR" });
});

// The position of each day in its list is the number passed to `dayOf`, and undefined means that
// the schedule has ended. Monthly days are counted from the start, not from the previous day:
// after 29 February comes 31 March, not the 29th.
test.each<[string, Schedule, (string | undefined)[]]>([
  ["the last day of each month", { frequency: "50", startDate: "2027-12-31" }, ["2027-12-31", "2028-01-31", "2028-02-29", "2028-03-31"]],
  [
    "each fortnight, three times",
    { frequency: "40", startDate: "2027-02-20", instances: 3 },
    ["2027-02-20", "2027-03-06", "2027-03-20", undefined],
  ],
  [
    "up to its last day",
    { frequency: "20", startDate: "2027-02-27", endDate: "2027-03-01" },
    ["2027-02-27", "2027-02-28", "2027-03-01", undefined],
  ],
  ["once", { startDate: "2027-02-27" }, ["2027-02-27", undefined]],
])("an instruction is due on %s", (_, schedule, days) => {
  expect(days.map((_, number) => dayOf(schedule, number))).toEqual(days);
});

test("an instruction pays on its day, says why a payment failed, and ends when it's stopped", async () => {
  // Weekly from tomorrow, the 17th, so the three payments fall due on the 17th, 24th and 31st.
  const order = {
    debitAccountId: salary,
    payeeId: "7001",
    amount: inr(500),
    schedule: { frequency: "30", startDate: day(1).slice(0, 10), instances: 3 },
  };
  const { instructionId } = (await caller("retail")("POST payments/transfers/internal", order)).body;
  const read = async () => (await caller("retail")(`GET payments/instructions/${instructionId}`)).body.instruction;
  await caller("retail")(`PATCH payments/instructions/${instructionId}`);

  bank.moveOn(1);
  expect(await read()).toMatchObject({ count: 0 }); // the customer can still stop it on that day
  // It's now the 18th. The payment is made once its day is over, but keeps the 17th as its value
  // date.
  bank.moveOn(1);
  expect(await read()).toMatchObject({ count: 1, executions: [{ status: "COM", valueDate: expect.stringContaining("2027-03-17") }] });
  // One paisa less than the next payment needs.
  accounts.find(({ id }) => id.value === salary.value)!.availableBalance = inr(499.99);
  bank.moveOn(10); // the next payment fell due on the 24th
  // Executions are listed newest first. The failed one counts as one of the three and is dated on
  // its due day, although the bank has moved on to the 28th. The instruction stays active because
  // one payment is left.
  expect(await read()).toMatchObject({
    count: 2,
    status: "ACT",
    executions: [
      { status: "ERR", failureReason: "The account's balance is too low.", creationDate: expect.stringContaining("2027-03-24") },
      { status: "COM", amount: inr(500) },
    ],
  });

  await caller("retail")(`DELETE payments/instructions/${instructionId}`);
  // Goes well past the 31st, when the third payment would have been due, so an unchanged count
  // proves the stop.
  bank.moveOn(30);
  expect(await read()).toMatchObject({ count: 2, status: "STP" });
});

test("a payment for a later day is checked against the limits at once, and on its day against what is left of them", async () => {
  const schedule = { startDate: "2027-03-18" };
  const order = (amount: number) => ({ debitAccountId: from, payeeId: "7001", amount: inr(amount), schedule });
  // Returns the message of a refusal, or undefined if the order is accepted.
  const refusal = async (amount: number) =>
    (await caller("retail")("POST payments/transfers/internal", order(amount))).body.message?.detail;
  const account = accounts.find(({ id }) => id.value === from.value)!;
  // Gives the account ample money, so that only the limits can refuse a payment.
  book(account, 90_000_000, "Sale of a house");
  expect(await refusal(1_000_000.01)).toBe("This is above your limit of INR 10,00,000. You can pay up to INR 10,00,000 now.");

  const ids: string[] = [];
  // Each order of 900,000 is below the limit for one payment, so all three are accepted, although
  // together they come to 2,700,000.
  for (let times = 3; times > 0; times--) {
    const { instructionId } = (await caller("retail")("POST payments/transfers/internal", order(900_000))).body;
    await caller("retail")(`PATCH payments/instructions/${instructionId}`);
    ids.push(instructionId);
  }
  bank.moveOn(3);
  // This local list hides the imported `payments` for the rest of the test.
  const { payments } = (await caller("retail")("GET payments?payeeId=7001")).body;
  const outcomes = ids.map((id) => payments.find(({ instructionId }: { instructionId: string }) => instructionId === id).failureReason);
  // The first two payments use 1,800,000 of the 2,500,000, which leaves 700,000, too little for
  // the third.
  expect(outcomes).toEqual([undefined, undefined, "This is above your limit of INR 25,00,000. You can pay up to INR 7,00,000 now."]);
});

test("a company's request for a payment on a later day shows if it was made, failed or was stopped", async () => {
  const [maker, approver] = [caller("maker"), caller("approver")];
  const accountsOfCompany = ["100300009001", "100300009002"].map((value) => ({ value, displayValue: value }));
  const [operations, payroll] = accountsOfCompany;
  // Sends a request as the maker, approves it, and returns the transaction's id. It relies on new
  // transactions being put first, so nothing else may be requested in between.
  const approved = async (request: Parameters<typeof maker>[0], body?: object) => {
    expect((await maker(request, body)).body).not.toHaveProperty("message");
    const { transactionId } = transactions[0]!;
    expect((await approver(`PATCH transactions/${transactionId}`, { action: "APPROVE" })).status).toBe(200);
    return transactionId;
  };
  // The POST only plans the payment. The PATCH is what waits for approval, so its transaction is
  // the one that later shows the outcome.
  const plan = async (debitAccountId: object | undefined, creditAccountId: object | undefined, amount: number, repeated = {}) => {
    const order = { debitAccountId, creditAccountId, amount: inr(amount), schedule: { startDate: "2027-03-18", ...repeated } };
    const { instructionId } = (await maker("POST payments/transfers/self", order)).body;
    return { instructionId, transactionId: await approved(`PATCH payments/instructions/${instructionId}`) };
  };
  // The direction matters: `lacking` and the bill are paid from the payroll account, which is
  // emptied before the due day, while the others are paid from the operations account.
  const [made, lacking, stopped, stoppedMonthly] = [
    await plan(operations, payroll, 11),
    await plan(payroll, operations, 12),
    await plan(operations, payroll, 13),
    await plan(operations, payroll, 14, { frequency: "50", instances: 3 }),
  ];
  const bill = await approved("POST ebillPayments", {
    location: "Pune ,Maharashtra ,India",
    billerId: "303",
    billerType: "PRESENTMENT_PAYMENT",
    billAmount: inr(140),
    billPaymentRelDetails: [{ labelId: "3031", value: "51300413" }],
    debitAccount: payroll,
    paymentType: "CASA",
    paymentDate: "2027-03-18",
    paymentStatus: "COM",
    payLater: "true",
    recurring: "false",
  });
  for (const { instructionId } of [stopped, stoppedMonthly]) await approved(`DELETE payments/instructions/${instructionId}`);
  const upcoming = (await maker("GET payments/instructions?status=ACT")).body.instructions;
  // A bill that is due later is listed among the instructions, with the bill's own id, and can be
  // stopped like one.
  const ofBill = upcoming.find(({ transactionType }: { transactionType: string }) => transactionType === "BILLPAYMENT").instructionId;
  // This stop is requested but deliberately not approved yet, so the bill still falls due.
  expect((await maker(`DELETE payments/instructions/${ofBill}`)).status).toBe(202);
  const late = transactions[0]!.transactionId;
  // Booking the negative balance brings the account to exactly zero.
  book(accounts.find(({ id }) => id.value === payroll!.value)!, -balance(payroll!.value), "Salaries");
  bank.moveOn(3);
  const read = async (id: string) => (await maker(`GET transactions/${id}`)).body.transactionDTO;
  const processed = (status: string, date: string) =>
    expect.arrayContaining([{ action: "PROCESS", status, date: expect.stringContaining(date) }]);
  const short = [{ errorMessage: "The account's balance is too low." }];
  expect(await read(made.transactionId)).toMatchObject({ processingDetails: { status: "S" }, steps: processed("S", "2027-03-18") });
  for (const id of [lacking.transactionId, bill])
    expect(await read(id)).toMatchObject({ processingDetails: { status: "F" }, steps: processed("F", "2027-03-18"), errors: short });
  // Both were stopped before paying anything, so their original requests count as failed and give
  // the stop as the reason.
  for (const { transactionId } of [stopped, stoppedMonthly])
    expect(await read(transactionId)).toMatchObject({
      processingDetails: { status: "F" },
      errors: [{ errorMessage: "This payment was stopped before its due date." }],
    });
  // The approver can still read what was to be stopped, and learns that it's too late.
  expect((await approver(`GET payments/instructions/${ofBill}`)).body.instruction).toMatchObject({ amount: inr(140), status: "END" });
  // The bill is no longer pending, so the approved stop is refused when it runs. The refusal ends
  // up as the transaction's error.
  await approver(`PATCH transactions/${late}`, { action: "APPROVE" });
  expect(await read(late)).toMatchObject({ errors: [{ errorMessage: "This instruction has ended." }] });
});

test("a beneficiary can't be deleted while payments to them are scheduled, and disappears from the favourites once deleted", async () => {
  const favourites = async () =>
    (await caller("retail")("GET payments/favorites")).body.favorites.map(({ payeeId }: { payeeId?: string }) => payeeId);
  expect(await favourites()).toContain("7011");
  const refused = await caller("retail")("DELETE payments/payeeGroup/701/payees/domestic/7011");
  expect(refused.body.message.detail).toBe("A payment to this beneficiary is scheduled. Please stop it first.");
  // Stopping changes an instruction's status and doesn't remove it, so the list can be walked
  // while the requests run. Every active one has to go, or the deletion is refused again.
  for (const { instructionId, payeeId, status } of instructions)
    if (payeeId === "7011" && status === "ACT") await caller("retail")(`DELETE payments/instructions/${instructionId}`);
  expect((await caller("retail")("DELETE payments/payeeGroup/701/payees/domestic/7011")).status).toBe(200);
  expect(await favourites()).not.toContain("7011");
});

test("a payment that is approved after its day is made at once, or fails at once", async () => {
  const [maker, approver] = [caller("maker"), caller("approver")];
  const [operations, payroll] = ["100300009001", "100300009002"].map((value) => ({ value, displayValue: value }));
  // Leaves the confirmation waiting for approval and returns the newest transaction, which is the
  // one just made.
  const plan = async (amount: number, repeated = {}) => {
    const schedule = { startDate: "2027-03-17", ...repeated };
    const order = { debitAccountId: payroll, creditAccountId: operations, amount: inr(amount), schedule };
    const { instructionId } = (await maker("POST payments/transfers/self", order)).body;
    await maker(`PATCH payments/instructions/${instructionId}`);
    return { instructionId, transactionId: transactions[0]!.transactionId };
  };
  const [made, lacking, weekly] = [await plan(11), await plan(12), await plan(13, { frequency: "30", instances: 4 })];
  // It's now the 18th, so all three orders are approved a day after they were due.
  bank.moveOn(2);
  const approve = async ({ transactionId }: typeof made) => {
    await approver(`PATCH transactions/${transactionId}`, { action: "APPROVE" });
    return (await maker(`GET transactions/${transactionId}`)).body.transactionDTO.processingDetails.status;
  };
  const before = balance(payroll!.value);
  expect(await approve(made)).toBe("S");
  expect(balance(payroll!.value)).toBe(before - 11);
  const read = async ({ instructionId }: typeof made) => (await maker(`GET payments/instructions/${instructionId}`)).body.instruction;
  expect((await read(made)).status).toBe("END");
  // While an instruction is active, an outcome without a result is added to those of its payments,
  // which keeps the transaction pending.
  expect(await approve(weekly), "still pending, since the instruction continues").toBe("P");
  // 11 and 13 have been paid. Approval makes up for the payment of the 17th only, and the next one
  // keeps its place in the weekly rhythm.
  expect(balance(payroll!.value)).toBe(before - 24);
  expect(await read(weekly)).toMatchObject({ status: "ACT", nextDate: "2027-03-24" });
  book(accounts.find(({ id }) => id.value === payroll!.value)!, -balance(payroll!.value), "Salaries");
  expect(await approve(lacking)).toBe("F");
});

test("money that is sent to an e-mail address on a later day can be claimed from that day", async () => {
  const order = { debitAccountId: from, payeeId: "7061", amount: inr(60), schedule: { startDate: day(1).slice(0, 10) } };
  const { instructionId } = (await caller("retail")("POST payments/transfers/peerToPeer", order)).body;
  await caller("retail")(`PATCH payments/instructions/${instructionId}`);
  // Planning the payment must not create a claim yet, since the receiver could otherwise take the
  // money early.
  expect(claims.at(-1)!.aliasValue).not.toContain("leela");
  bank.moveOn(2);
  // The answer isn't used. The claims are read only after the bank has handled a request on the
  // new day.
  await caller("retail")("GET payments");
  expect(claims.at(-1)).toMatchObject({ aliasValue: "leela.thomas@example.com", amount: inr(60), senderName: "Asha Verma" });
});

test("an approver can read the amount and the payee before any money moves", async () => {
  const before = balance("100300009001");
  const order = { debitAccountId: { ...from, value: "100300009001" }, payeeId: "7141", amount: inr(48_000) };
  const { paymentId } = (await caller("maker")("POST payments/payouts/domestic", order)).body;
  // Status 202 means that the request was accepted but still waits for approval, so no money may
  // have moved.
  expect((await caller("maker")(`PATCH payments/payouts/domestic/${paymentId}`)).status).toBe(202);
  expect(balance("100300009001")).toBe(before);

  const [waiting] = (await caller("approver")("GET transactions?view=approval")).body.transactionDTOs;
  expect(waiting).toMatchObject({ amount: inr(48_000), transactionSnapshot: { paymentId } });
  // The id comes from the transaction's snapshot, which is how an approver gets from the request
  // to the payment behind it.
  const { payment } = (await caller("approver")(`GET payments/payouts/domestic/${paymentId}`)).body;
  // The order named no network. A beneficiary with an `mmid` is always paid by IMPS.
  expect(payment).toMatchObject({
    payeeNickName: "Loom Repairs",
    network: "IMPS",
    otherDetails: { mobileNo: "9800000803", mmid: "9230803" },
  });
  await caller("approver")(`PATCH transactions/${waiting.transactionId}`, { action: "APPROVE" });
  expect(balance("100300009001")).toBeCloseTo(before - 48_000, 2);
});

test("no sample instruction is overdue", () => {
  // An instruction that has ended may have no next day. Comparing undefined with a string gives
  // false, so it's never counted as overdue.
  expect(instructions.filter(({ nextDate }) => nextDate! < day(0).slice(0, 10))).toEqual([]);
});
