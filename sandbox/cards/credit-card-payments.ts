/*
 * Pays card bills from an account, either when the customer asks or by auto pay on the due date. A
 * single payment is first stored without moving money; a second call makes it at once or sends a
 * code, and in that case a third call with the code makes it. Both ways end in `execute`, which
 * refuses a payment that is already done. Auto pay is changed through service requests: `file`
 * checks and raises them, the handlers given to `fulfil` update the stored orders, and the daily
 * job reads those.
 */
import { accountOf, accounts } from "../data/accounts";
import { type CreditCard, creditCards, isUnusable } from "../data/cards";
import { suffices } from "../data/cover";
import { pay } from "../data/ledger";
import type { User } from "../data/users";
import { checkLimits, countUse } from "../payments/data/limit-use";
import { daily, today } from "../server/clock";
import { digits } from "../server/digits";
import { checkCode, sendCode } from "../server/factor";
import { findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, type Lists, patch, post, put, remove, task } from "../server/resource";
import { oneOf, type Shaped } from "../server/shape";
import { stored } from "../server/state";
import "./card-services"; // imported for its order: on a due date, standing instructions pay before auto pay
import { creditCardOf } from "./credit-cards";
import { bookOnCard, duesOf, payBill } from "./data/card-ledger";
import { fulfil, inFigures, isPending, raise } from "./data/service-requests";

/**
 * `creditAccountId` holds the card whose bill is paid, not an account.
 */
const payment = { debitAccountId: "id", creditAccountId: "id", amount: "amount" } as const;

/** The payments of card bills, each with the user who made it. */
const payments = stored((): (Shaped<typeof payment> & { paymentId: string; user: User; done: boolean })[] => []);

const paymentOf = (user: User, paymentId: string) => {
  // An unknown ID and another user's payment get the same answer, so the reply doesn't reveal
  // which IDs exist.
  const found = payments.find((payment) => payment.paymentId === paymentId && payment.user === user);
  return found ?? refuse("PERN_CCD_0040", "This payment isn't one of yours.", 404);
};

/** Payments up to this amount need no code. Users who give a second factor or need an approval never need one. */
const freeAmount = 25_000;
/**
 * The limit itself is still free: 25,000 needs no code, 25,000.01 does.
 */
const needsCode = ({ factor, duty }: User, { amount }: { amount: { amount: number } }) => !factor && !duty && amount.amount > freeAmount;

/**
 * Makes a stored payment. The checks come before the money moves, and `done` is set last, so a
 * payment that was refused on the way can be tried again.
 */
function execute(user: User, paymentId: string) {
  const payment = paymentOf(user, paymentId);
  const { debitAccountId, creditAccountId, amount } = payment;
  if (payment.done) refuse("PERN_CCD_0041", "This payment has already been made.");
  const card = creditCardOf(user, creditAccountId.value);
  checkLimits(user, amount, { task: "PC_F_CCP" });
  pay(accountOf(user, debitAccountId.value, "CSA"), amount, "Credit card payment");
  // Counted after `pay`, so that a payment the account refuses doesn't use up the customer's
  // limits.
  countUse(user, amount, "PC_F_CCP");
  // Negative, because a payment lowers what is owed on the card.
  bookOnCard(card, -amount.amount, "Payment received, thank you");
  payment.done = true;
}

/**
 * Takes the details from the stored payment, since the calls that make it send just its ID.
 */
const lists: Lists = ({ user, paymentId }) => {
  const { debitAccountId: accountId, creditAccountId, amount } = paymentOf(user, paymentId);
  return { amount, accountId, creditAccountId };
};

const repayment = {
  repayMode: "text",
  repaymentAmountType: oneOf("MAD", "TAD", "SAD"),
  accountId: "id",
  "partyId?": "text",
  "repaymentAmount?": "amount",
} as const;

/** The auto pay of card bills, by the bill's ID, so that it continues if the card is replaced. */
const repayments = stored(() => {
  const ravis = { repayMode: "A", repaymentAmountType: "TAD", accountId: { value: "100200005271", displayValue: "xxxxxxxx5271" } } as const;
  const card = creditCards.find(({ partyId }) => partyId === "000527")!;
  return new Map<string, Shaped<typeof repayment>>([[card.billId, ravis]]);
});

const kinds = ["REGISTER_AUTO_REPAYMENT", "UPDATE_AUTO_REPAYMENT", "DEREGISTER_AUTO_REPAYMENT"] as const;

/**
 * A replaced card shares its bill with its successor, so the order is shown for the new card
 * alone.
 */
const repaymentOf = ({ billId, replaced }: CreditCard) => (replaced ? undefined : repayments.get(billId));

/** Files a request to register, change or end auto pay. */
function file(kind: (typeof kinds)[number], user: User, creditCardId: string, order: Shaped<typeof repayment>) {
  const card = creditCardOf(user, creditCardId);
  const isNew = kind === "REGISTER_AUTO_REPAYMENT";
  // Registering needs an active card, and changing needs one that isn't unusable. Ending has no
  // such condition, so auto pay can still be stopped on a card that no longer works.
  if (isNew ? card.cardStatus !== "ACT" : kind === "UPDATE_AUTO_REPAYMENT" && isUnusable(creditCardId))
    refuse("PERN_CCD_0001", "This card isn't active.");
  const registered = !!repaymentOf(card);
  // Covers two mistakes in one comparison: registering when there already is an order, and
  // changing or ending one that doesn't exist.
  if (registered === isNew) refuse("PERN_CCD_0042", registered ? "Auto pay is already registered." : "There is no auto pay for this card.");
  // A pending request of any of the three kinds blocks the others, because they act on the same
  // order and the outcome would depend on which is carried out first.
  if (kinds.some((other) => isPending(other, card.creditCard)))
    refuse("PERN_CCD_0010", "You have already requested this. The bank is working on it.");
  accountOf(user, order.accountId.value, "CSA", card.cardCurrency);
  if (order.repaymentAmount && order.repaymentAmount.currency !== card.cardCurrency)
    refuse("PERN_CCD_0002", say`The card is in ${card.cardCurrency}.`);
  // An amount must come with SAD and with no other type; either one without the other is refused.
  if ((order.repaymentAmountType === "SAD") !== !!order.repaymentAmount)
    refuse("PERN_CCD_0043", "Enter an amount only if you choose to specify one.");
  const { repaymentAmountType: type, repaymentAmount: own, accountId } = order;
  const amount = own ? inFigures(own).displayValue : type === "MAD" ? "Minimum due" : "Total due";
  // The request carries the order twice: as JSON, which the handler parses again, and as text to
  // display, such as "Total due from xxxxxxxx5271".
  const details = { value: JSON.stringify(order), displayValue: `${amount} from ${accountId.displayValue}` };
  return { serviceID: raise(user, kind, "CR", card.creditCard, { creditCardId: card.creditCard, order: details }) };
}
for (const kind of kinds)
  fulfil(kind, (_, { creditCardId = "", order = "{}" }) => {
    // Orders are kept by bill, but the request names a card, so the bill's ID is looked up when
    // the request is carried out.
    const { billId } = findOrRefuse(creditCards, creditCardId, "creditCard");
    if (kind === "DEREGISTER_AUTO_REPAYMENT") repayments.delete(billId);
    else repayments.set(billId, JSON.parse(order));
  });

/** Pays the bills with auto pay that are due today. If the account doesn't have enough money, the bill remains due. */
daily(() => {
  for (const [billId, { repaymentAmountType, repaymentAmount, accountId }] of repayments) {
    // Add-on cards and replaced cards have the same bill ID, so the search has to pick the primary
    // card that is in use.
    const card = creditCards.find((one) => one.billId === billId && one.cardType === "PRIMARY" && !one.replaced);
    const { paymentDueDate, totalAmountDue, minimumAmountDue } = duesOf(card!);
    // A fixed amount is cut to what is due: 20,000 against a bill of 12,325 pays 12,325. Without a
    // fixed amount this comes to zero, which does no harm because `own` is used for SAD alone.
    const own = { ...totalAmountDue, amount: Math.min(totalAmountDue.amount, repaymentAmount?.amount ?? 0) };
    const due = { TAD: totalAmountDue, MAD: minimumAmountDue, SAD: own }[repaymentAmountType];
    const account = findOrRefuse(accounts, accountId.value);
    // The amount is zero if the bill was settled earlier, for example by a standing instruction on
    // the same day; then nothing is booked.
    if (paymentDueDate.slice(0, 10) === today() && due.amount) payBill(card!, account, due);
  }
});

const autoPay = "accounts/cards/credit/{creditCardId}/repayment";

export default [
  post("payments/transfers/creditCard", payment, ({ user, body }) => {
    if (body.amount.amount <= 0) refuse("PERN_CCD_0044", "Please enter an amount to pay.");
    const { cardCurrency } = creditCardOf(user, body.creditAccountId.value);
    const account = accountOf(user, body.debitAccountId.value, "CSA", cardCurrency);
    if (body.amount.currency !== cardCurrency) refuse("PERN_CCD_0002", say`The card is in ${cardCurrency}.`);
    // Tells the customer early that the money is missing. Nothing is reserved, so the balance can
    // still change before the payment is made.
    if (!suffices(account, body.amount.amount)) refuse("PERN_PAY_0001", "The account's balance is too low.");
    const paymentId = digits(10);
    payments.push({ ...body, paymentId, user, done: false });
    return { paymentId };
  }),
  task(
    "PC_F_CCP",
    "Credit Card Payment",
    /** If a code is needed, the payment isn't made yet. Calling this address again sends another code. */
    patch("payments/transfers/creditCard/{paymentId}", ({ user, paymentId }) => {
      // Looking up the payment comes first, so no code is sent for a payment that isn't the
      // user's.
      if (!needsCode(user, paymentOf(user, paymentId))) return execute(user, paymentId);
      // The code is tied to this one payment by its ID. The authentication call must check it
      // under the same text, or no code would match.
      sendCode(user.userName, "Credit card payment", `PAY ${paymentId}`);
      return { tokenAvailable: true };
    }),
    { lists },
  ),
  task(
    "PC_F_CCP",
    "Credit Card Payment",
    put("payments/transfers/creditCard/{paymentId}/authentication", ({ user, paymentId, headers }) => {
      // The result isn't needed: this refuses a payment that isn't the user's before the code is
      // checked and thereby used up.
      paymentOf(user, paymentId);
      checkCode(`PAY ${paymentId}`, headers.get("TOKEN_ID"));
      execute(user, paymentId);
    }),
    { challenge: false, lists },
  ),

  get(autoPay, ({ user, creditCardId }) => ({
    ...repaymentOf(creditCardOf(user, creditCardId)),
    status: { result: "SUCCESSFUL" },
  })),
  task(
    "CC_N_CAP",
    "Credit Card Auto Pay",
    [
      post(autoPay, repayment, ({ user, creditCardId, body }) => file("REGISTER_AUTO_REPAYMENT", user, creditCardId, body)),
      put(autoPay, repayment, ({ user, creditCardId, body }) => file("UPDATE_AUTO_REPAYMENT", user, creditCardId, body)),
      remove(autoPay, repayment, ({ user, creditCardId, body }) => file("DEREGISTER_AUTO_REPAYMENT", user, creditCardId, body)),
    ],
    { single: true },
  ),
];
