/*
 * Lets customers place, look up, change and cancel orders to buy, redeem and switch funds. A
 * request's body goes through the function in `terms` for its kind, which checks timing, quantity,
 * folio and paying account and returns the order's fields without storing them. They are written
 * to the shared list `orders` afterwards, so a refusal leaves the list as it was. A change runs
 * through the same functions with the old order as `before`, so that the order doesn't compete
 * with its own reservation. Nothing here carries an order out: a new one is stored as `ACCEPTED`.
 */
import { sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { accountOf, accountsOf } from "../data/accounts";
import { suffices } from "../data/cover";
import { day } from "../data/dates";
import { costOf } from "../data/forex";
import { identifier } from "../data/parties";
import type { User } from "../data/users";
import { dayAsked } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post, put, remove, task } from "../server/resource";
import { eitherOf, shaped } from "../server/shape";
import { allowed, investmentAccountOf } from "./data/investment-accounts";
import { movements, roundedUnits } from "./data/movements";
import { type Asked, type Kind, orderShapes, recordOf, statusOf, type Timing } from "./data/order-records";
import { firstDays, newOrderNumber, type Order, orders } from "./data/orders";
import { holdingIdOf, holdingsOf } from "./data/portfolio";
import { priceOn, schemeOf } from "./data/schemes";

/** The part of an order that is set when it's placed and when it's changed. */
type Terms = Omit<Order, "instructionRefId" | "date" | "done" | "status">;

/**
 * With these codes, an order is carried out in instalments and has a `frequency`. Other code here
 * recognises a plan by that field.
 */
const plans = ["SIP", "SI", "SWP", "STP", "PSTP"];

/**
 * Returns the date fields of an order: first date, frequency and number for a plan, or just a
 * start date for a single order. Dates are compared as text by their first ten characters.
 */
function timingOf(instructionTypeCode: string, { frequency, installments, startDate, scheduledDate }: Timing, before?: Order) {
  const present = dayAsked();
  if (plans.includes(instructionTypeCode)) {
    if (!frequency || !startDate || !installments || !Number.isInteger(Number(installments)) || installments < 1)
      return refuse("PERN_WM_0030", "Please enter the first date, frequency and number of the installments.");
    // Once an instalment is done, the first date and the frequency are fixed, and the number must
    // stay above those done: after 3, the lowest is 4. The check for a past start is skipped then,
    // since a plan under way has usually started before today.
    if (before?.done) {
      if (frequency !== before.frequency || startDate.slice(0, 10) !== before.startDate.slice(0, 10))
        refuse("PERN_WM_0031", "The installments have started, so their dates can't be changed.");
      if (installments <= before.done) refuse("PERN_WM_0032", "More installments than this have already been paid.");
    } else if (startDate.slice(0, 10) < present) refuse("PERN_WM_0033", "The first installment can't be in the past.");
    return { startDate, frequency, installments: Number(installments) };
  }
  // Without a date, an order starts today, unless its code is `LATER`. A date that is given counts
  // for other single orders too, so a `ONE_TIME` order can also be scheduled.
  if (!scheduledDate) {
    if (instructionTypeCode === "LATER") refuse("PERN_WM_0034", "Please enter the date of the order.");
    return { startDate: day(0) };
  }
  const [asked, last] = [scheduledDate.slice(0, 10), day(allowed.daysAhead).slice(0, 10)];
  // Today is too early for a new order. A changed order may keep the date it has, even if that day
  // has come, so that its other fields can still be edited.
  if (asked <= present && asked !== before?.startDate.slice(0, 10)) refuse("PERN_WM_0035", "An order for later needs a future date.");
  if (asked > last) refuse("PERN_WM_0036", say`An order can be placed up to ${allowed.daysAhead} days ahead.`);
  return { startDate: scheduledDate };
}

/** Checks an amount and returns it. The minimum is that of the scheme that the money goes into. */
function checkAmount({ amount, currency }: Amount, schemeCode: string, entered = schemeCode): number {
  // In a switch, the amount is in the currency of the scheme that is left, while the minimum comes
  // from `entered`. If the two currencies differ, the minimum isn't compared: 5000 INR can't be
  // measured against a minimum of 100 USD.
  const { currency: own } = schemeOf(schemeCode);
  const { minimumAmount, currency: other } = schemeOf(entered);
  if (currency !== own) refuse("PERN_WM_0040", say`The scheme is in ${own}.`);
  if (amount <= 0) refuse("PERN_WM_0041", "Please enter an amount.");
  if (other === own && amount < minimumAmount) refuse("PERN_WM_0041", say`The minimum amount for this scheme is ${minimumAmount}.`);
  return amount;
}

/** The total that an account will have to pay for one-time purchases that haven't been carried out yet. */
const promised = (bankAccountId: string, currency: string, except?: Order) =>
  sumOf(
    orders
      .filter((order) => order !== except && order.bankAccountId === bankAccountId && !order.frequency && order.status === "ACCEPTED")
      .filter(({ transactionTypeCode }) => transactionTypeCode === "PURCHASE")
      .map(({ amount, schemeCode }) => (amount ?? 0) * costOf(schemeOf(schemeCode).currency, currency)),
    currency,
  );

/**
 * Adds what other pending purchases will take from the account to the price of this one. `before`
 * is left out of that sum: raising a purchase from 1000 to 3000 needs cover for 3000, not 4000.
 * For a plan, `amount` is one instalment, so cover is checked for one and not for the total.
 */
function payerOf(user: User, id: string, amount: number, schemeCode: string, before?: Order): string {
  const account = accountOf(user, id, "CSA");
  const price = amount * costOf(schemeOf(schemeCode).currency, account.currencyCode);
  if (!suffices(account, price + promised(id, account.currencyCode, before))) refuse("PERN_PAY_0001", "The account's balance is too low.");
  return id;
}

/** Returns the chosen folio, or the number of a new one if none was chosen. Refused if the account has no such folio at the fund house. */
function folioOf(accountId: string, schemeCode: string, folioNumber: string | undefined): string {
  // A missing or empty folio number means a new folio, so its number isn't looked up.
  if (!folioNumber) return `5${digits(6)}`;
  return foliosOf(accountId, schemeOf(schemeCode).kind.split(":")[0]!).includes(folioNumber)
    ? folioNumber
    : refuse("PERN_WM_0042", "This account has no such folio with this fund house.");
}

/** An order's folios, which may be new: a switch has two. */
const sidesOf = ({ accountId, schemeCode, folioNumber, switchIn }: Order) =>
  [{ schemeCode, folioNumber }, ...(switchIn ? [switchIn] : [])].map((side) => ({ accountId, ...side }));

/**
 * Pending orders count as well as movements, because a folio that an order has just opened has no
 * movement until the order is carried out. Without them, changing such an order would be refused
 * for its own folio. The colon after the code makes it match as a whole, and with an empty code
 * nothing matches.
 */
const foliosOf = (accountId: string, fundHouseCode: string) => [
  ...new Set(
    [...movements, ...orders.filter(({ status }) => ["ACCEPTED", "IN_PROCESS"].includes(status)).flatMap(sidesOf)]
      .filter((line) => line.accountId === accountId && schemeOf(line.schemeCode).kind.startsWith(`${fundHouseCode}:`))
      .map(({ folioNumber }) => folioNumber),
  ),
];

/** Checks how much is to be redeemed or switched, as a number of units or as an amount. Refused if it's more than other orders leave. */
function quantityOf(
  accountId: string,
  accountHoldingId: string,
  { txnUnits, txnAmount }: { txnUnits?: number; txnAmount?: Amount },
  before?: Order,
  entered?: string,
) {
  // The units come from the holding that is left, but the minimum from the scheme entered, if
  // there is one.
  const { investmentSummary, scheme } = findOrRefuse(holdingsOf([accountId]), accountHoldingId, "accountHoldingId");
  const { schemeCode } = scheme;
  const { minimumUnits } = schemeOf(entered ?? schemeCode);
  // Gives back what the order being changed has reserved. If 406 of 506 units are free because of
  // a switch of 100, that switch itself may grow to 506. An order by amount is converted at
  // today's price, and a plan adds nothing.
  const own = before && !before.frequency ? (before.units ?? (before.amount ?? 0) / priceOn(schemeCode)) : 0;
  const free = roundedUnits(investmentSummary.availableUnits + own);
  // Equal negations mean that both are given or both are missing. Zero counts as missing.
  if (!txnUnits === !txnAmount) refuse("PERN_WM_0043", "Please enter a number of units or an amount.");
  if (txnUnits) {
    // A holding smaller than the minimum can still be emptied: with 4 units free and a minimum of
    // 10, the limit is 4, so 4 pass and 3 are refused.
    if (txnUnits < Math.min(minimumUnits, free)) refuse("PERN_WM_0044", say`The minimum number of units is ${minimumUnits}.`);
    if (txnUnits > free) refuse("PERN_WM_0045", say`Only ${free} units are available.`);
    // The other quantity is set to undefined on purpose. When an order changes from an amount to
    // units, `Object.assign` copies the undefined and so clears the old amount.
    return { units: Number(txnUnits), amount: undefined };
  }
  const amount = checkAmount(txnAmount!, schemeCode, entered);
  // At a price of 100, 406 free units cover an amount of up to 40,600.
  if (amount > free * priceOn(schemeCode)) refuse("PERN_WM_0045", say`Only ${free} units are available.`);
  return { amount, units: undefined };
}

/**
 * A scheme without `open` is open. This is asked for new orders only, so that orders placed
 * earlier can still be changed after a scheme closes.
 */
const checkOpen = (schemeCode: string) => {
  if (schemeOf(schemeCode).open === false) refuse("PERN_WM_0046", "This scheme isn't accepting new investments.");
};

/**
 * One function per kind of order. `before` is missing when an order is placed, and is the stored
 * order when it's changed.
 */
const terms: { [K in Kind]: (user: User, accountId: string, asked: Asked<K>, before?: Order) => Terms } = {
  PURCHASE(user, accountId, { scheme: { schemeCode }, txnAmount, debitAccountId, folioNumber, ...asked }, before) {
    if (!before) checkOpen(schemeCode);
    const timing = timingOf(asked.instructionTypeCode, asked, before);
    // `frequency` is in the timing of plans alone, so single purchases may start on any day of the
    // month. A plan that has begun is exempt, as its first date can't change any more.
    if ("frequency" in timing && !before?.done && !firstDays.includes(Number(timing.startDate.slice(8, 10))))
      refuse("PERN_WM_0052", say`Choose one of these days of the month: ${firstDays.join(", ")}.`);
    const amount = checkAmount(txnAmount, schemeCode);
    return {
      accountId,
      transactionTypeCode: "PURCHASE",
      instructionTypeCode: asked.instructionTypeCode,
      schemeCode,
      folioNumber: folioOf(accountId, schemeCode, folioNumber),
      amount,
      dividendOption: asked.dividendOption,
      ...timing,
      bankAccountId: payerOf(user, debitAccountId.value!, amount, schemeCode, before),
    };
  },
  // A change takes the holding from the order and ignores the one in the request, so an order
  // can't move to another holding. The account to credit also stays the same; a new order gets the
  // user's first `CSA` account and is refused if there is none.
  REDEEM(user, accountId, { accountHoldingId: chosen, instructionTypeCode, ...asked }, before) {
    const accountHoldingId = before ? holdingIdOf(before) : `${chosen}`;
    const { scheme, folioNumber } = findOrRefuse(holdingsOf([accountId]), accountHoldingId, "accountHoldingId");
    return {
      accountId,
      transactionTypeCode: "REDEEM",
      instructionTypeCode,
      schemeCode: scheme.schemeCode,
      folioNumber,
      ...quantityOf(accountId, accountHoldingId, asked, before),
      ...timingOf(instructionTypeCode, asked, before),
      bankAccountId:
        before?.bankAccountId ?? accountsOf(user, "CSA")[0]?.id.value ?? refuse("PERN_WM_0047", "There is no account to credit."),
    };
  },
  // Takes units out of one scheme and puts their value into another, each side with its own folio.
  // With `PSTP`, the scheme to switch out of is bought first, so the order also has a purchase
  // amount and a paying account.
  SWITCH(user, accountId, { switchOutDetails: out, switchInDetails: into }, before) {
    const { schemeCode } = out.scheme;
    if (into.scheme.schemeCode === schemeCode) refuse("PERN_WM_0048", "Choose another scheme to switch into.");
    if (!before) checkOpen(into.scheme.schemeCode);
    const shared = {
      accountId,
      transactionTypeCode: "SWITCH" as const,
      instructionTypeCode: into.instructionTypeCode,
      schemeCode,
      folioNumber: folioOf(accountId, schemeCode, out.folioNumber),
      switchIn: {
        schemeCode: into.scheme.schemeCode,
        folioNumber: folioOf(accountId, into.scheme.schemeCode, into.folioNumber),
      },
      dividendOption: into.dividendOption,
      ...timingOf(into.instructionTypeCode, into, before),
    };
    // These switches draw on an existing holding. If no folio to switch out of was chosen,
    // `shared` has a new number, for which `quantityOf` finds no holding and refuses.
    if (into.instructionTypeCode !== "PSTP")
      return { ...shared, ...quantityOf(accountId, holdingIdOf(shared), into, before, into.scheme.schemeCode) };
    if (!out.purchaseAmount || !out.debitAccountId)
      return refuse("PERN_WM_0049", "Please enter the first amount and the account to pay from.");
    // `quantityOf` can't be used here, because the units to switch may not have been bought yet.
    // So the check for exactly one quantity is repeated, and no limit by free units applies.
    if (!into.txnUnits === !into.txnAmount) refuse("PERN_WM_0043", "Please enter a number of units or an amount.");
    const purchaseAmount = checkAmount(out.purchaseAmount, schemeCode);
    return {
      ...shared,
      ...(before?.done
        ? { purchaseAmount: before.purchaseAmount, bankAccountId: before.bankAccountId } // bought already
        : { purchaseAmount, bankAccountId: payerOf(user, out.debitAccountId.value!, purchaseAmount, schemeCode, before) }),
      units: into.txnUnits,
      amount: into.txnAmount?.amount,
    };
  },
};

/**
 * The caller works out `made` completely before this runs, so an order that is refused uses no
 * number and isn't added.
 */
function place(made: Terms): { referenceNumber: string } {
  const instructionRefId = newOrderNumber();
  orders.push({ ...made, instructionRefId, date: day(0), done: 0, status: "ACCEPTED" });
  return { referenceNumber: instructionRefId };
}

/**
 * The first call is made for its refusal: it stops a user from reaching another customer's
 * account. The orders are then narrowed to that account, so an order number from a different one
 * isn't found.
 */
function orderOf(user: User, accountId: string, instructionId: string): Order {
  investmentAccountOf(user, accountId);
  return findOrRefuse(
    orders.filter((order) => order.accountId === accountId),
    instructionId,
    "instructionRefId",
  );
}

/**
 * Changing and cancelling both go through here, so an order that has left `ACCEPTED` can't be
 * altered by either.
 */
function changeable(user: User, accountId: string, instructionId: string): Order {
  const order = orderOf(user, accountId, instructionId);
  return order.status === "ACCEPTED" ? order : refuse("PERN_WM_0050", "This order can no longer be changed.");
}

/**
 * Checks that the account is the user's and returns its plain id, which is what orders and
 * movements store.
 */
const idOf = (user: User, accountId: string) => investmentAccountOf(user, accountId).accountId.value;
const account = "accounts/investmentAccounts/{accountId}";

/** Private customers have no approvers. */
const alone = { approval: false };

export default [
  get(`${account}/holdings/{holdingId}`, ({ user, accountId, holdingId }) => ({
    accountHoldingDTO: findOrRefuse(holdingsOf([idOf(user, accountId)], true), holdingId, "accountHoldingId"),
  })),
  get(`${account}/folios`, ({ user, accountId, query }) => ({
    foliodtos: foliosOf(idOf(user, accountId), query.get("fundHouseCode") ?? "").map((folioNumber) => ({ folioNumber })),
  })),
  get(`${account}/instructions`, ({ user, accountId, query }) => ({
    orderinstructiondtos: where(
      orders.filter((order) => order.accountId === idOf(user, accountId)).map(statusOf),
      query,
      "fundHouseCode",
      "schemeCode",
      "referenceNumber~",
      {
        orderType: ({ transactionTypeCode }, wanted) => transactionTypeCode === wanted,
        // Both dates are included, whatever the time of day.
        fromDate: ({ date }, from) => date.slice(0, 10) >= from.slice(0, 10),
        toDate: ({ date }, to) => date.slice(0, 10) <= to.slice(0, 10),
      },
    ).toReversed(),
  })),
  get(`${account}/instructions/{instructionId}`, ({ user, accountId, instructionId }) => ({
    orderInstructionDTO: recordOf(orderOf(user, accountId, instructionId)),
  })),
  task(
    "WM_F_PUR",
    "Purchase Mutual Fund",
    post(`${account}/holdings`, orderShapes.PURCHASE, ({ user, accountId, body }) =>
      place(terms.PURCHASE(user, idOf(user, accountId), body)),
    ),
    {
      ...alone,
      lists: ({ body: { txnAmount, debitAccountId, scheme } }) => ({
        amount: txnAmount,
        accountId: debitAccountId,
        creditAccountName: scheme.schemeCode,
      }),
    },
  ),
  task(
    "WM_F_RED",
    "Redeem Mutual Fund",
    post(`${account}/redemptions`, orderShapes.REDEEM, ({ user, accountId, body }) =>
      place(terms.REDEEM(user, idOf(user, accountId), body)),
    ),
    { ...alone, lists: ({ body: { txnAmount, accountHoldingId } }) => ({ amount: txnAmount, accountId: identifier(accountHoldingId) }) },
  ),
  task(
    "WM_F_SWT",
    "Switch Mutual Fund",
    post(`${account}/switches`, orderShapes.SWITCH, ({ user, accountId, body }) => place(terms.SWITCH(user, idOf(user, accountId), body))),
    {
      ...alone,
      lists: ({ accountId, body: { switchOutDetails: out, switchInDetails: into } }) => ({
        amount: into.txnAmount,
        accountId: identifier(`${accountId} ${out.scheme.schemeCode}`),
        creditAccountName: into.scheme.schemeCode,
      }),
    },
  ),
  task(
    "WM_F_MOD",
    "Change Mutual Fund Order",
    [
      put(
        `${account}/instructions/{instructionId}`,
        eitherOf(...Object.values(orderShapes)),
        ({ user, accountId, instructionId, body }) => {
          // The order is found before the body is checked closely, because its stored kind decides
          // which shape and which function in `terms` apply.
          const order = changeable(user, accountId, instructionId);
          const kind = order.transactionTypeCode;
          // `eitherOf` lets through a body of any kind, so it's checked again here: a redemption's
          // body can't change a purchase.
          const entered = shaped(orderShapes[kind], body) as Asked<never>;
          const { switchIn, ...changed } = terms[kind](user, accountId, entered, order);
          // This must come before `Object.assign`, which writes to the stored order itself. For
          // orders other than switches, both `switchIn` codes are undefined and so equal.
          if (changed.schemeCode !== order.schemeCode || switchIn?.schemeCode !== order.switchIn?.schemeCode)
            refuse("PERN_WM_0051", "An order's scheme can't be changed. Please delete the order and place another one.");
          // Removes the old values that the changed order no longer has.
          Object.assign(order, { frequency: undefined, installments: undefined, ...changed, switchIn });
          return { referenceNumber: instructionId };
        },
      ),
      remove(`${account}/instructions/{instructionId}`, ({ user, accountId, instructionId }) => {
        // A cancelled order stays in the list and can still be looked up, but it no longer counts
        // in `promised` or `foliosOf`.
        changeable(user, accountId, instructionId).status = "CANCELLED";
      }),
    ],
    { ...alone, lists: ({ instructionId }) => ({ creditAccountName: instructionId }) },
  ),
];
