/*
 * Sends requests to a sandbox bank as different users and checks what happens to bill payments
 * from the first request until the money has moved. The tests share one bank and one faked clock,
 * so the state is reset before each of them, and days pass when a test calls `bank.moveOn`. Most
 * requests are the base `payment` with a few fields spread over it, where the last spread wins.
 * Helpers that change a registration first read it from the bank and then send it back without the
 * parts that belong to the answer. Results are read through the same requests, or straight from
 * the data arrays for balances and card limits.
 */
import { createBank } from "@sandbox/bank";
import { beforeEach, expect, test, vi } from "vitest";
import { unclearFunds } from "../accounts/data/unclear-funds";
import { accounts } from "../data/accounts";
import { inr } from "../data/amounts";
import { creditCards, keyOf } from "../data/cards";
import { day } from "../data/dates";
import { billers } from "./data/billers";

// Instalments are due on the 5th and 10th, and accounts receive interest at the end of the month. The tests avoid these days.
vi.useFakeTimers({ now: new Date("2027-03-11T12:00"), toFake: ["Date"] });
/**
 * Created after the clock is faked, so whatever it dates while starting up agrees with `day(0)` in
 * the requests below.
 */
const bank = createBank();
const { caller } = bank;
beforeEach(() => {
  bank.reset();
  // Emptied in place, because an imported array can't be reassigned and the server must see the
  // same one. It follows the reset, so entries that a reset puts back are removed too.
  unclearFunds.splice(0); // would be credited during the tests
});

type Caller = ReturnType<typeof caller>;

const savings = "100100004121";
const card = keyOf("5100000000004121");
/**
 * A valid payment of the whole bill of registration 501, without a `billId`. The customer number
 * in `billPaymentRelDetails` has to equal the one in the registration, or the request is refused
 * before its amount is looked at. `paymentDate` is worked out once and stays at the first day
 * after `moveOn`; the server replaces it with the current time unless the payment is for a later
 * day.
 */
const payment = {
  id: null,
  debitAccount: { value: savings, displayValue: "xxxxxxxx4121" },
  billerRegistrationId: "501",
  billAmount: { currency: "INR", amount: 2480.5 },
  paymentDate: day(0),
  billerId: "302",
  paymentStatus: "COM",
  billPaymentRelDetails: [{ labelId: "3021", value: "50100412" }],
  paymentType: "CASA",
  payLater: "false",
  recurring: "false",
  billerType: "PRESENTMENT",
  billerRegistration: { billerNickName: "null", autopayInstructions: { frequency: null, endDate: null } },
};
/** Payment details for another biller that the customer has added, with the customer's number there. */
const to = (billerRegistrationId: string, billerId: string) => ({
  billerRegistrationId,
  billerId,
  billPaymentRelDetails: [{ labelId: `${billerId}1`, value: `${billerRegistrationId}00412` }],
});
/**
 * Returns a fragment to spread over `payment`. It must come after `payment` in the object, or the
 * base amount of 2480.5 wins.
 */
const paying = (amount: number) => ({ billAmount: inr(amount) });
/**
 * Looks the account up again on every call, so that it gives the current balance even if a reset
 * has replaced the objects.
 */
const balance = () => accounts.find(({ id }) => id.value === savings)!.availableBalance.amount;
const cardLimit = () => creditCards.find(({ creditCard }) => creditCard.value === card)!.limits[0]!.available.amount;
/**
 * Gives undefined once registration 501 has nothing left to pay, which the tests use as the sign
 * of a settled bill.
 */
const bill = async (call: Caller) => (await call("GET registeredBillers/501")).body.billerRegistration.ebill;
/**
 * Newest payments come first, so tests take the latest one with `[0]`. The code "SPD" sets no
 * period of its own, which makes it the choice for tests that move the clock.
 */
const history = async (call: Caller, period = "CPR") =>
  (await call(`GET ebillPayments?searchBy=${period}&fromDate=&toDate=`)).body.billPaymentDTOs;

test("a bill can only be paid once, now or on a later day", async () => {
  const call = caller("retail");
  const billed = { ...payment, billId: "B4501" };
  const later = { ...billed, payLater: "true", paymentDate: day(3) };
  // A successful answer carries no message, so undefined means that the payment was accepted.
  const again = async (body: object) => (await call("POST ebillPayments", body)).body.message?.detail;
  // The array elements are awaited from left to right, so the scheduled payment is in place before
  // the immediate one is tried.
  expect([await again(later), await again(billed)]).toEqual([undefined, expect.stringContaining("already scheduled")]);
  bank.moveOn(4);
  // By now the scheduled payment has been made and the registration no longer has bill B4501, so
  // the refusal changes from "already scheduled" to "already paid".
  expect(await again(billed)).toBe("This bill is already paid.");
});

test("if a part of a bill is scheduled to be paid, only the rest can still be paid", async () => {
  const call = caller("retail");
  const pay = async (amount: number, more = {}) =>
    (await call("POST ebillPayments", { ...payment, ...paying(amount), billId: "B4501", ...more })).body.message?.detail;
  expect(await pay(1_000, { payLater: "true", paymentDate: day(3) })).toBeUndefined();
  // `payOn` appears when scheduled payments cover the whole bill. Here 1,000 of 2,480.50 is
  // covered, so 1,480.50 is still open.
  expect(await bill(call)).not.toHaveProperty("payOn");
  expect(await pay(2_480.5)).toContain("You can pay the remaining INR 1,480.50.");
  expect(await pay(1_480.5, { payLater: "true", paymentDate: day(2) })).toBeUndefined();
  // The second part is due on day 2 and the first on day 3. The bill is settled with the later of
  // them, so `payOn` is day 3 although that part was scheduled first.
  expect((await bill(call)).payOn).toContain(day(3).slice(0, 10));
  expect(await pay(1)).toContain("already scheduled");
  bank.moveOn(4);
  expect(await bill(call)).toBeUndefined();
});

/**
 * Spread last, this removes the registration from a payment, so the server takes the path for
 * customers who pay by number alone. That path needs a biller that allows quick bill payment.
 */
const byNumber = { billerRegistrationId: undefined, billerType: "PAYMENT" };

test("a bill that was paid by customer number is no longer due, even if optional details differ", async () => {
  const call = caller("retail");
  const { body } = await call("GET registeredBillers/504");
  // The bill's id is read from the bank, so this request names the bill that registration 504 has
  // at the moment.
  const relatedBill = { ...payment, ...to("504", "303"), ...paying(640), billId: body.billerRegistration.ebill.billId };
  const quick = { ...payment, ...to("504", "303"), ...paying(640), ...byNumber };
  // `to` builds a new array on each call, so this addition doesn't reach `relatedBill`. The extra
  // detail must not stop the server from recognising the customer number.
  quick.billPaymentRelDetails.push({ labelId: "3032", value: "East" });
  const refusal = async (sent: object) => (await call("POST ebillPayments", sent)).body.message?.detail;
  const planned = { payLater: "true", paymentDate: day(2) };
  expect(await refusal({ ...relatedBill, ...planned })).toBeUndefined();
  // The quick payment names neither bill nor registration. It is refused because the server
  // compares its number with the user's own registrations that have a bill.
  expect(await refusal(quick)).toContain("already scheduled");
  // Removes the scheduled payment, so that the same quick payment can now go through and settle
  // the bill first.
  bank.reset();
  const again = caller("retail");
  expect((await again("POST ebillPayments", quick)).status).toBe(201);
  expect((await again("GET registeredBillers/504")).body.billerRegistration.ebill).toBeUndefined();
  expect((await again("POST ebillPayments", relatedBill)).body.message.detail).toBe("This bill is already paid.");
});

test("paying the bill of another user's pending request by customer number needs confirmation, and the bill is only paid once", async () => {
  const [maker, approver] = [caller("maker"), caller("approver")];
  const { body } = await approver("GET transactions?view=approval&discriminator=ELECTRONIC_BILL_PAYMENTS");
  const request = body.transactionDTOs.find(({ createdBy }: { createdBy: string }) => createdBy === "clerk");
  // The same registration as the clerk's waiting request, paid from the company's account rather
  // than from `savings`.
  const bill = { ...payment, ...to("513", "303"), ...paying(84_200.75), debitAccount: { value: "100300009001", displayValue: "x" } };
  const quick = { ...bill, ...byNumber, billPaymentRelDetails: [...bill.billPaymentRelDetails, { labelId: "3032", value: "" }] };
  // The first attempt is stopped with 409 because of the clerk's request. Sending it again with
  // the `X-Wanted-Twice` header is the confirmation.
  expect((await maker("POST ebillPayments", quick)).status).toBe(409);
  const again = await maker("POST ebillPayments", quick, { "X-Wanted-Twice": "Y" });
  // The whole answer is turned into text, so the check doesn't depend on where in the body a
  // refusal is placed.
  const approve = async (id: string) => JSON.stringify((await approver(`PATCH transactions/${id}`, { action: "APPROVE" })).body);
  expect(await approve(again.body.status.referenceNumber)).not.toContain("already paid");
  // Approval runs the payment's checks at that moment. The quick payment has settled the bill, so
  // the older request finds no bill to pay, and no money leaves twice.
  expect(await approve(request.transactionId)).toContain("This bill is already paid.");
});

/**
 * Returns the response unchecked, because some callers expect a refusal. The `id` goes back as
 * `billerRegistrationId`, and the category is cut down to its id. `autopay` is "false" unless
 * given, so a caller that wants to keep auto pay has to pass "true".
 */
async function changeNumber(call: Caller, of: string, labelId: string, autopay = "false") {
  const { id, registrationStatus, ebill, ...kept } = (await call(`GET registeredBillers/${of}`)).body.billerRegistration;
  const flags = { autopay, schedulePayment: "false", category: { id: kept.category.id }, billerRegistrationId: id };
  const changed = { ...kept, ...flags, relationshipDetails: [{ labelId, value: "77777" }] };
  return call(`PUT registeredBillers/${of}`, changed);
}

test("a scheduled payment goes to the customer number that is current on its day", async () => {
  const call = caller("retail");
  // Scheduled with the number 50500412. After the change to 77777, the payment made on day 2 has
  // to show the new number, not the one it was requested with.
  await call("POST ebillPayments", { ...payment, ...paying(11), ...to("505", "303"), payLater: "true", paymentDate: day(2) });
  expect((await changeNumber(call, "505", "3031")).status).toBe(200);
  bank.moveOn(3);
  expect((await history(call, "SPD"))[0]).toMatchObject({ paymentStatus: "COM", billPaymentRelDetails: [{ value: "77777" }] });
});

test("a scheduled bill payment that was cancelled isn't made, but can still be read", async () => {
  const call = caller("retail");
  const planned = await call("POST ebillPayments", {
    ...payment,
    ...paying(11),
    ...to("505", "303"),
    payLater: "true",
    paymentDate: day(2),
  });
  // The id of a scheduled payment also identifies it as a payment instruction, which is how it is
  // read and cancelled.
  const instruction = `payments/instructions/${planned.body.billPayment.id}`;
  expect((await call(`DELETE ${instruction}`)).status).toBe(200);
  bank.moveOn(3);
  expect((await call(`GET ${instruction}`)).body.instruction).toMatchObject({ status: "STP", count: 0, amount: { amount: 11 } });
  // The amount 11 serves as the mark of this payment, so other entries in the history don't
  // disturb the check.
  expect((await history(call, "SPD")).filter(({ billAmount }: { billAmount: { amount: number } }) => billAmount.amount === 11)).toEqual([]);
});

test("changing the customer number removes the current bill, is refused while that bill is scheduled, and lets auto pay continue with the next bill", async () => {
  const call = caller("retail");
  // `leaveToBank` is a constant declared further down. It can be used here because test bodies run
  // after the whole file has been evaluated.
  await leaveToBank(call)("501", "autopay", {});
  const planned = await call("POST ebillPayments", { ...payment, billId: "B4501", payLater: "true", paymentDate: day(3) });
  // Auto pay is passed as "true" here and below. With the default, the change would switch it off
  // and no later bill would be paid.
  expect((await changeNumber(call, "501", "3021", "true")).body.message.detail).toContain("cancel that payment");
  await call(`DELETE payments/instructions/${planned.body.billPayment.id}`);
  expect((await changeNumber(call, "501", "3021", "true")).status).toBe(200);
  expect(await bill(call)).toBeUndefined();
  bank.moveOn(52); // a month until the next bill, which is due after twenty days
  const paid: { billerRegistrationId?: string; billAmount: { amount: number } }[] = await history(call, "SPD");
  const amounts = paid.flatMap(({ billerRegistrationId, billAmount }) => (billerRegistrationId === "501" ? billAmount.amount : []));
  // Comparing sets allows for more than one payment, but demands at least one and no other amount.
  // The old bill of 2480.5 must therefore not have been paid.
  expect(new Set(amounts)).toEqual(new Set([810]));
});

test("a payment moves money and reduces the bill, but a scheduled one doesn't until its day", async () => {
  const call = caller("retail");
  expect((await bill(call)).totalAmount.amount).toBe(2480.5);
  const before = balance();
  const { body } = await call("POST ebillPayments", { ...payment, ...paying(2000.25) });
  // Compared to two decimals, since subtracting amounts such as 2000.25 from a balance may leave a
  // rounding error.
  expect(balance()).toBeCloseTo(before - 2000.25, 2);
  expect((await bill(call)).totalAmount.amount).toBe(480.25);
  expect((await history(call))[0]).toMatchObject({ referenceNumber: body.status.referenceNumber, paymentStatus: "COM" });

  const limit = cardLimit();
  // Pays exactly what the first payment left open: 2480.5 - 2000.25 = 480.25.
  const byCard = { ...payment, ...paying(480.25), paymentType: "CREDITCARD", debitAccount: { value: card, displayValue: "x" } };
  await call("POST ebillPayments", { ...byCard, ...paying(20), payLater: "true", paymentDate: day(3) });
  // The scheduled 20 lies in the future, so it is first in the history. It is still pending and
  // hasn't touched the card's limit.
  expect([cardLimit(), (await history(call, "SPD"))[0].paymentStatus]).toEqual([limit, "PND"]);
  await call("POST ebillPayments", byCard);
  expect(cardLimit()).toBeCloseTo(limit - 480.25, 2);
  expect(await bill(call)).toBeUndefined();
});

// A row holds its title, the fields spread over `payment` and a piece of the expected message. The
// first failing check decides the message, so a row has to pass those before it: the late payment
// uses `to` to send a matching customer number, and the amount above the balance goes to 505 to
// avoid the limit set by bill 501. 2480.51 is the smallest amount above that bill.
test.each([
  ["another's account", { debitAccount: { value: "100200005271", displayValue: "" } }, "can't pay from"],
  ["more than the balance", { ...paying(999_999), ...to("505", "303") }, "balance"],
  ["more than the bill, if the biller doesn't allow it", paying(2480.51), "can not exceed"],
  ["a late payment", to("502", "301"), "Late Payment not allowed"],
  ["a biller that is not active", { billerId: "307", billerRegistrationId: "511" }, "not active"],
  ["a registration that isn't approved yet", { billerId: "301", billerRegistrationId: "508" }, "not approved"],
  ["another's registration", { billerRegistrationId: "512" }, "haven't added this biller"],
  ["a payment method that the biller doesn't accept", { billerId: "304", billerRegistrationId: "506" }, "doesn't accept"],
])("refuses %s", async (_, change, detail) => {
  const { status, body } = await caller("retail")("POST ebillPayments", { ...payment, ...change });
  expect([status >= 400, body.message?.detail]).toEqual([true, expect.stringContaining(detail)]);
});

test("a company's bill payment awaits approval, and its approver can read the amount", async () => {
  const mill = { value: "100300009001", displayValue: "x" };
  const order = { ...payment, ...paying(84_300), ...to("513", "303"), debitAccount: mill };
  // 202 means that the request was taken but still waits for approval; a payment made at once
  // answers 201.
  expect((await caller("maker")("POST ebillPayments", order)).status).toBe(202);
  const { body } = await caller("approver")("GET transactions?view=approval&discriminator=ELECTRONIC_BILL_PAYMENTS");
  expect(JSON.stringify(body)).toContain('"amount":84300');
});

test("auto pay only accepts the customer's own accounts, and alerts are sent from the chosen amount on", async () => {
  const call = caller("retail");
  const { billerRegistration } = (await call("GET registeredBillers/503")).body;
  const { id, ebill, registrationStatus, ...kept } = billerRegistration;
  const { id: category } = kept.category;
  const change = { ...kept, category: { id: category }, autopay: "true", schedulePayment: "false", billerRegistrationId: id };
  // Replaces the account to pay from and keeps the other auto pay instructions, so the two answers
  // differ because of the account alone.
  const from = (value: string) => ({ ...change, autopayInstructions: { ...kept.autopayInstructions, debitAccount: { value } } });
  expect((await call("PUT registeredBillers/503", from(savings))).status).toBe(200);
  expect((await call("PUT registeredBillers/503", from("100200005271"))).status).toBe(403);

  const alerts = async () => (await call("GET mailbox/alerts")).body.alertDTOs.length;
  // The number of alerts is taken before subscribing, so alerts that were already there don't
  // count.
  const [before, subscription] = [await alerts(), { alertId: "PC_BILL", description: "A bill is paid", channels: ["ON_SCREEN"] }];
  const transactionLimit = inr(500);
  await call("PUT alertSubscriptions/PC", { subscriptions: [{ ...subscription, transactionLimit }] });
  await call("POST ebillPayments", { ...payment, ...paying(499) });
  expect(await alerts()).toBe(before);
  // The limit itself is included: 499 gives no alert, 500 gives one. Both fit into the bill of
  // 2480.5.
  await call("POST ebillPayments", { ...payment, ...paying(500) });
  expect(await alerts()).toBe(before + 1);

  const accountId = { value: savings, displayValue: "xxxxxxxx4121" };
  const debits = { alertId: "CH_DEBIT", description: "Money leaves your account", accountId, channels: ["ON_SCREEN"] };
  await call("PUT alertSubscriptions/CH", { subscriptions: [debits] });
  await call("POST ebillPayments", { ...payment, ...paying(20) });
  const { alertDTOs } = (await call("GET mailbox/alerts")).body;
  // The payment of 20 is below the 500 needed for a bill alert, so it adds just the debit alert:
  // one from before plus this one makes two.
  expect([alertDTOs.length, alertDTOs[0].messageBody]).toEqual([before + 2, "INR 20.00 left your account xxxxxxxx4121."]);
});

/**
 * Both flags start as "false" and the computed key turns one of them on. `instructions` comes last
 * and can replace the defaults, which pay once from `savings`. The status is checked here, so a
 * failed preparation doesn't show up later as a missing payment.
 */
const leaveToBank = (call: Caller) => async (id: string, way: "autopay" | "schedulePayment", instructions: object) => {
  const { id: _, ebill, registrationStatus, ...kept } = (await call(`GET registeredBillers/${id}`)).body.billerRegistration;
  const flags = { autopay: "false", schedulePayment: "false", [way]: "true" };
  const autopayInstructions = { paymentType: "CASA", debitAccount: { value: savings }, frequency: "ONE_TIME", ...instructions };
  const body = { ...kept, ...flags, category: { id: kept.category.id }, billerRegistrationId: id, autopayInstructions };
  expect((await call(`PUT registeredBillers/${id}`, body)).status).toBe(200);
};

test("a payment method that a biller no longer accepts can stay in a registration, but can't be chosen again", async () => {
  const call = caller("retail");
  const insurance = billers.find(({ id }) => id === "304")!;
  // Changes the biller in the array that the server reads, while registration 506 still has its
  // former payment method.
  insurance.paymentMethodsList = [{ paymentType: "CREDITCARD" }];
  const { id, ebill, registrationStatus, ...kept } = (await call("GET registeredBillers/506")).body.billerRegistration;
  const body = { ...kept, category: { id: kept.category.id }, autopay: "false", billerRegistrationId: id, billerNickName: "My policy" };
  const scheduled = (schedulePayment: string) => call("PUT registeredBillers/506", { ...body, schedulePayment });
  expect((await scheduled("true")).status).toBe(200);
  expect((await scheduled("false")).status).toBe(200);
  // Switching the schedule off gave up the old method, so switching it on again counts as a new
  // choice and is refused.
  expect((await scheduled("true")).body.message.code).toBe("PERN_BIL_0005");
});

test("auto pay can pay a bill by add-on card", async () => {
  const call = caller("retail");
  const addOn = { paymentType: "CREDITCARD", debitAccount: { value: keyOf("5100000000004139") } };
  await leaveToBank(call)("501", "autopay", addOn);
  // Auto pay is made on day 4, two days before the bill is due on day 6, so five days are enough.
  bank.moveOn(5);
  expect((await history(call, "SPD"))[0]).toMatchObject({ billAmount: { amount: 2480.5 }, paymentStatus: "COM" });
  expect(await bill(call)).toBeUndefined();
});

test("a bill above the limit of its auto pay isn't paid, and this is reported once", async () => {
  const call = caller("retail");
  await leaveToBank(call)("501", "autopay", { limitAmount: { currency: "INR", amount: 1_000 } });
  bank.moveOn(7);
  const unpaid = (await history(call, "SPD")).filter(({ billId }: { billId?: string }) => billId === "B4501");
  // The seven days go past the due day, yet the history must hold exactly one failed entry, since
  // the arrays have to be equally long.
  expect(unpaid).toMatchObject([{ paymentStatus: "ERR", billAmount: { amount: 2480.5 } }]);
  const { alertDTOs } = (await call("GET mailbox/alerts")).body;
  expect(alertDTOs.map(({ messageBody }: { messageBody: string }) => messageBody)).toContain(
    "INR 2,480.50 to Hilltop Electricity was not paid. The bill is above the limit of your auto pay.",
  );
});

test("the bank pays bills by auto pay shortly before they are due, and scheduled payments on their day", async () => {
  const call = caller("retail");
  // A date without a time is read as midnight UTC, so the day numbers below count whole days from
  // there.
  const begin = Date.parse(day(0).slice(0, 10));
  const change = leaveToBank(call);
  await change("501", "autopay", {}); // due in six days, paid two days before
  await change("504", "autopay", { limitAmount: { currency: "INR", amount: 639.99 } }); // its bill is for a paisa more
  // The limit of 75 is also the amount paid each time. Starting on day 2, the payments fall on
  // days 2 and 9; day 16 would be after the end on day 15.
  const weekly = { frequency: "WEEKLY", startDate: day(2), endDate: day(15), limitAmount: { currency: "INR", amount: 75 } };
  await change("505", "schedulePayment", weekly);
  const later = { ...payment, ...paying(11), ...to("505", "303"), payLater: "true", paymentDate: day(3) };
  await call("POST ebillPayments", later);

  const before = balance();
  bank.moveOn(5);
  const [first, ...others] = await history(call, "SPD");
  expect([first.billAmount.amount, await bill(call)]).toEqual([2480.5, undefined]);
  expect(others.length).toBeGreaterThan(0);
  expect(before - balance()).toBeCloseTo(2480.5 + 75 + 11 + 2500 + 1500.5, 2); // two of Asha's standing instructions were due, too
  bank.moveOn(20);
  // Turns payments into day, amount and status. A payment four and a half days after `begin` gets
  // day 4, and whatever was made before day 1 is dropped.
  const since = (await history(call, "SPD")).flatMap((one: typeof payment) => {
    const days = Math.floor((Date.parse(one.paymentDate) - begin) / 86_400_000);
    return days < 1 ? [] : [[days, one.billAmount.amount, one.paymentStatus]];
  });
  // The history starts with the newest payment, so it is reversed to read in order of time.
  expect(since.reverse()).toEqual([
    [2, 75, "COM"],
    [3, 11, "COM"],
    [4, 2480.5, "COM"],
    [9, 75, "COM"],
    [12, 12_000, "COM"], // each quarter to an insurance
  ]);
});
