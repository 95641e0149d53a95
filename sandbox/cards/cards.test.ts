/*
 * Tests cards against a simulated bank, partly by calling the card functions directly and partly
 * by sending requests as different users. The tests share one bank and a fake clock, while the
 * stored data is reset before each of them. Many expected amounts follow from the sample data, so
 * a change there can break tests whose code is untouched. Tests of bills move the bank's date
 * across a due date and then compare balances.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { dayOf } from "@/base-models/dates";
import type { ListedCreditCard } from "@/records/credit-cards";
import type { RaisedServiceRequest } from "@/records/service-requests";
import { unclearFunds } from "../accounts/data/unclear-funds";
import { createBank } from "../bank";
import { accounts } from "../data/accounts";
import { inr } from "../data/amounts";
import { creditCards, debitCards, expiryOf, isHolder, secrets } from "../data/cards";
import { parties } from "../data/parties";
import { now } from "../server/clock";
import { reset } from "../server/state";
import { billedEntries, bookOnCard, changeCycle, duesOf, latestStatement, payByCard, statementOf } from "./data/card-ledger";
import { channelNames, channelsOf, setChannel, switchAbroad } from "./data/debit-card-limits";
import { kindOf } from "./data/service-requests";

// Early in a month, so that tests don't reach its end: accounts get interest then.
vi.useFakeTimers({ now: new Date("2027-03-03T12:00"), toFake: ["Date"] });
beforeEach(() => {
  reset();
  unclearFunds.splice(0); // otherwise, cheques that clear during a test are credited, too
});

const bank = createBank();

/**
 * Sums up an answer in one word that tests can compare: "filed" if a service request was raised,
 * otherwise the code of the refusal.
 */
async function call(address: string, body: object) {
  const { serviceId, message } = (await bank.caller("retail")(address, body)).body;
  return serviceId ? "filed" : message.code;
}

const read = async (url: string, user: string) => (await bank.caller(user)(`GET ${url}`)).body;

describe("a credit card's bill", () => {
  test("asks for the closing balance of the last statement, less what was paid since", () => {
    const card = creditCards[0]!;
    const [year, month] = latestStatement(card);
    // Without the second amount, 24,650, the others add up to the closing balance below: 4,250.50
    // + 12,399.50 + 1,850 + 6,150 = 24,650.
    expect(billedEntries(card, year, month).map(({ amount }) => amount.amount)).toEqual([4250.5, 24_650, 12_399.5, 1850, 6150]);
    expect(statementOf(card, year, month).closingBalance).toEqual(inr(24_650));
    // Lists the values in the order total, minimum, due date. The date is a string and so becomes
    // `undefined`; a further field such as a credit balance would make the list longer and fail
    // the test.
    const due = () => Object.values(duesOf(card)).map((value) => (typeof value === "object" ? value.amount : undefined));
    // The minimum is 5% of the bill here: 1,232.50 of 24,650.
    expect(due()).toEqual([24_650, 1232.5, undefined]);

    bookOnCard(card, -1000.25, "Payment");
    // The payment comes off both amounts in full: 24,650 - 1,000.25 = 23,649.75 and 1,232.50 -
    // 1,000.25 = 232.25.
    expect(due()).toEqual([23_649.75, 232.25, undefined]);
    // This is 10,000 more than the bill still asks for, so it shows that neither amount drops
    // below zero. Both payments together make 34,650, which is what the next test expects on the
    // following bill.
    bookOnCard(card, -33_649.75, "Payment");
    expect(due()).toEqual([0, 0, undefined]);
  });

  test("keeps its amount and its due date if the billing day is changed", () => {
    const card = creditCards[0]!; // closed on 15 February, to be paid by 7 March
    const told = () => [duesOf(card).totalAmountDue.amount, dayOf(duesOf(card).paymentDueDate)];
    const before = told();
    // The day is moved once to later in the month and once to earlier, since either could shift a
    // bill that has already been sent.
    for (const day of [25, 5]) {
      changeCycle(card.billId, day);
      expect(told()).toEqual(before);
    }
    const { fromDate, toDate } = statementOf(card, 2027, 2);
    // The running statement still starts on the old billing day and now ends on the day before the
    // new one, the 5th, so no day is lost between the two cycles.
    expect([fromDate, toDate].map(dayOf)).toEqual(["2027-02-15", "2027-03-04"]);
    vi.setSystemTime("2027-03-06T12:00");
    // Once that statement has closed, the new bill applies. It is due 20 days after 5 March, just
    // as the old one was due 20 days after 15 February.
    expect(told()).toEqual([34_650, "2027-03-25"]);
    // The fake date outlasts this test, so it is set back for those that follow.
    vi.setSystemTime("2027-03-03T12:00");
  });

  test("is shared by add-on cards, and so is the credit limit", () => {
    const [primary, addOn] = creditCards;
    const left = (card = primary!) => card.limits.map(({ available }) => available.amount);
    expect([left(), left(addOn)]).toEqual([
      [165_350, 40_000],
      [165_350, 40_000],
    ]);
    payByCard(addOn!, inr(150_000.1), "Watch");
    // The add-on card's purchase lowers the primary card's limits: 165,350 - 150,000.10 =
    // 15,349.90. The second limit falls from 40,000 to the same figure, as it can't exceed what is
    // left of the first.
    expect(left()).toEqual([15_349.9, 15_349.9]);
    // Just 0.01 more than what is left, to test the exact boundary.
    expect(() => payByCard(primary!, inr(15_349.91), "Ring")).toThrow("limit is too low");
  });
});

test("a bill with auto pay is paid on its due date", async () => {
  const card = creditCards.find(({ billId }) => billId === "BILL5276")!;
  const account = accounts.find(({ id }) => id.value === "100200005271")!;
  const { totalAmountDue, paymentDueDate } = duesOf(card);
  const before = account.availableBalance.amount;
  // Rounding down stops short of the due date, so the first check sees the account before the bill
  // is paid.
  bank.moveOn(Math.floor((Date.parse(paymentDueDate) - now().getTime()) / 86_400_000));
  await read("me", "careful");
  expect([account.availableBalance.amount, totalAmountDue.amount]).toEqual([before, 12_325]);
  bank.moveOn(2);
  await read("me", "careful");
  // The account is charged 12,325 once, although two orders cover this bill: whichever job runs
  // second finds nothing due.
  expect([account.availableBalance.amount, duesOf(card).totalAmountDue.amount]).toEqual([before - 12_325, 0]);
  const { payments } = await read("cz/v1/creditCardRegistrations/payments", "adminmaker");
  // Three sample payments plus the new one. Auto pay adds nothing to this list.
  expect(payments, "by the standing instruction, although there is auto pay, too").toHaveLength(4);
});

test("auto pay of a fixed amount pays no more than is still due", async () => {
  const card = creditCards.find(({ billId }) => billId === "BILL5276")!;
  const accountId = { value: "100200005271", displayValue: "" };
  const order = JSON.stringify({ repaymentAmountType: "SAD", repaymentAmount: inr(20_000), accountId });
  // Runs the request's work directly, without filing it first. An empty request will do, because
  // this handler ignores its first argument.
  kindOf("UPDATE_AUTO_REPAYMENT")!.work({} as RaisedServiceRequest, { creditCardId: card.creditCard.value, order });
  bank.moveOn(5); // the standing instruction pays first
  await read("me", "careful");
  // The standing instruction has paid the 12,325, so the fixed 20,000 is cut to the zero that
  // remains. Paying it regardless would leave a credit balance, which the next line rules out.
  expect(duesOf(card).totalAmountDue.amount).toBe(0);
  expect(duesOf(card)).not.toHaveProperty("creditBalance");
});

test("once staff have validated a card, its standing instruction pays the bill up to the maximum", async () => {
  const card = creditCards.find(({ billId }) => billId === "BILL9018")!;
  const due = duesOf(card).totalAmountDue.amount;
  // The ID of the sample registration that is still PENDING.
  const registrationIds = ["CCR9001P"];
  await bank.caller("adminmaker")("PATCH cz/v1/creditCardRegistrations/customers", { registrationIds });
  const approver = bank.caller("adminapprover");
  // The maker's change doesn't take effect by itself: it waits as a transaction until the approver
  // accepts it.
  const [{ transactionId }] = (await approver("GET transactions?view=approval&discriminator=ADMIN_MAINTENANCE")).body.transactionDTOs;
  await approver(`PATCH transactions/${transactionId}`, { action: "APPROVE" });
  bank.moveOn(5);
  const { payments } = await read("cz/v1/creditCardRegistrations/payments", "adminmaker");
  // The bill is higher than the registration's maximum of 30,000, so exactly that is paid and the
  // rest stays due.
  expect(payments[0]).toMatchObject({ creditCard: card.creditCard, amount: inr(30_000), status: "SUCCESS" });
  expect(duesOf(card).totalAmountDue.amount).toBe(due - 30_000);
});

test("a debit card's limit stays within the bounds of its type", () => {
  const card = debitCards.find(({ accountId }) => accountId === accounts[0]!.id)!;
  setChannel(card, "domAtm", { enabled: true, limit: 50_000 });
  // One value above the range, one below it, and one inside it that isn't a whole number. The
  // upper bound itself was accepted just before.
  for (const limit of [50_001, 99, 500.5]) expect(() => setChannel(card, "domAtm", { enabled: true, limit })).toThrow("from 100 to 50000");
  // The refused attempts have left the earlier setting in place.
  expect(channelsOf(card).domAtm).toEqual({ enabled: true, limit: 50_000 });
});

test("switching international use on or off changes all channels that the card's type allows", () => {
  const card = debitCards.find(({ accountId }) => accountId === accounts[0]!.id)!;
  const abroad = () => channelNames.filter((name) => name.startsWith("intl") && channelsOf(card)[name].enabled);
  expect(abroad()).toEqual([]);
  switchAbroad(card, true);
  expect(abroad()).toEqual(["intlAtm", "intlPos", "intlEcom", "intlConless"]);
  switchAbroad(card, false);
  expect(abroad()).toEqual([]);
  // The channels were switched off just before, so whatever is on afterwards comes from this call.
  // For a virtual card, that is online use alone.
  switchAbroad(Object.assign(card, { cardType: "VIRTUAL" }), true);
  expect(abroad()).toEqual(["intlEcom"]);
});

test("PIN and expiry date only prove who holds a card if it isn't blocked", () => {
  const proves = (card: (typeof debitCards)[number]) => isHolder(card, secrets.pin, expiryOf(card));
  // The results are keyed by status, so cards with the same status would overwrite each other and
  // only the last would be compared.
  expect(Object.fromEntries(debitCards.map((card) => [card.cardStatus, proves(card)]))).toEqual({
    ISSUED: true,
    INACTIVE: false,
    HOTLISTED: false,
  });
});

test("a service request is refused for another customer's card, if the same one is pending, or if it has an address of its own", async () => {
  const of = (accountId: string) => debitCards.find((card) => card.accountId.value === accountId)!;
  const [own, other] = [of("100100004121"), of("100200005271")];
  // `named` is the card in the request's data, `subject` the one the request is filed for. They
  // are the same unless a test passes a third argument to make them disagree.
  const ask = (requestType: string, subject: typeof own, named = subject) => {
    const elements = Object.entries({ accountId: named.accountId, cardNo: named.cardNo, creditCardId: creditCards[3]!.creditCard });
    return call("POST servicerequest", {
      requestType,
      requestData: JSON.stringify({ elements: elements.map(([label, { value }]) => ({ label, values: [value] })) }),
      entityTypeIdentifier: subject.cardNo.value,
      status: "PE",
      definition: {},
    });
  };
  expect(await ask("BLOCKED_DEBIT_CARD", other)).toBe("PERN_ACC_0001");
  expect(await ask("BLOCKED_DEBIT_CARD", own, other)).toBe("PERN_COM_0400");
  expect(await ask("CANCEL_CARD", own)).toBe("PERN_SRV_0002");
  expect(await ask("BLOCKED_DEBIT_CARD", own)).toBe("filed");
  // The same request as on the line before, now refused because the first one is pending.
  expect(await ask("BLOCKED_DEBIT_CARD", own)).toBe("PERN_DCD_0002");
});

test("a replacement card takes over the old card's bill and its auto pay", async () => {
  const lost = creditCards.find(({ partyId }) => partyId === parties.ravi.id.value)!;
  kindOf("REPLACE_CARD")!.work({} as RaisedServiceRequest, { creditCardId: lost.creditCard.value });
  const { creditcards } = await read("accounts/cards/credit", "careful");
  expect(creditcards).toMatchObject([{ cardStatus: "HTL" }, { cardStatus: "IAT" }]);
  const own = async ({ creditCard }: ListedCreditCard) => (await read(`accounts/cards/credit/${creditCard.value}`, "careful")).creditCard;
  const [before, after] = [await own(creditcards[0]), await own(creditcards[1])];
  // The old card has nothing left to spend and no longer shows a bill; both have moved to the new
  // card, as the next check confirms.
  expect(before).toMatchObject({ limits: [{ available: { amount: 0 } }, { available: { amount: 0 } }] });
  expect(before).not.toHaveProperty("totalAmountDue");
  expect(after).toMatchObject({ limits: [{ available: { amount: 137_200 } }, {}], totalAmountDue: { amount: 12_325 } });
  const order = async ({ creditCard }: ListedCreditCard) => read(`accounts/cards/credit/${creditCard.value}/repayment`, "careful");
  // Nobody has registered auto pay for the new card: it is found because orders are kept by bill,
  // which both cards share.
  expect(await order(creditcards[1])).toMatchObject({ repaymentAmountType: "TAD" });
  expect(await order(creditcards[0]), "ending it there would end the new card's auto pay").not.toHaveProperty("repaymentAmountType");
});
