/*
 * Describes the fields with which each kind of order is asked for, and turns a stored order back
 * into two forms: the nested record for its kind and a flat row for the order search. The request
 * types are derived from the shapes, so a field that is added or made optional there changes its
 * type too. In the other direction an order is only read: scheme, price and bank account are
 * looked up when the record is built, and nothing is stored here.
 */
import { rounded } from "@/base-models/money";
import type { Identifier } from "@/base-models/values";
import { accounts } from "../../data/accounts";
import { identifier } from "../../data/parties";
import { findOrRefuse } from "../../server/records";
import { oneOf, type Shaped } from "../../server/shape";
import type { Order } from "./orders";
import { categoryOf, houseOf, priceOn, schemeOf } from "./schemes";

const frequency = oneOf("DAILY", "WEEKLY", "MONTHLY");
/**
 * A question mark at the end of a key makes the field optional. `as const` keeps literals such as
 * "text", from which `Shaped` derives the type.
 */
const scheme = { schemeCode: "text", "schemeName?": "text", "fundCategory?": "record" } as const;
const timing = { "scheduledDate?": "date", "startDate?": "date", "frequency?": frequency, "installments?": "number" } as const;
/**
 * An order gives either units or an amount, so neither field can be required on its own.
 */
const quantity = { "txnUnits?": "number", "txnAmount?": "amount" } as const;
const dividendOption = oneOf("PAYOUT", "REINVEST");

/** The fields of an order, by its kind. An order without a folio number opens a new folio. */
export const orderShapes = {
  PURCHASE: {
    investmentAccountNumber: "id",
    fundHouseCode: "text",
    scheme,
    "folioNumber?": "text",
    dividendOption,
    instructionTypeCode: oneOf("ONE_TIME", "SIP", "SI"),
    debitAccountId: "id",
    txnAmount: "amount",
    ...timing,
  },
  REDEEM: {
    investmentAccountNumber: "id",
    /** Needed for a new order. A change keeps the holding. */
    "accountHoldingId?": "text",
    fundHouseCode: "text",
    instructionTypeCode: oneOf("ONE_TIME", "SWP"),
    ...quantity,
    ...timing,
  },
  SWITCH: {
    switchOutDetails: {
      investmentAccountNumber: "id",
      fundHouseCode: "text",
      "folioNumber?": "text",
      scheme,
      "purchaseAmount?": "amount",
      "debitAccountId?": "id",
    },
    switchInDetails: {
      investmentAccountNumber: "id",
      fundHouseCode: "text",
      "folioNumber?": "text",
      scheme,
      dividendOption,
      instructionTypeCode: oneOf("ONE_TIME", "LATER", "STP", "PSTP"),
      ...quantity,
      ...timing,
    },
  },
} as const;

export type Kind = keyof typeof orderShapes;
export type Asked<K extends Kind> = Shaped<(typeof orderShapes)[K]>;
export type Timing = Shaped<typeof timing>;

const shownScheme = (schemeCode: string) => ({
  schemeCode,
  schemeName: schemeOf(schemeCode).schemeName,
  fundCategory: categoryOf(schemeCode),
});
const money = (amount: number | undefined, schemeCode: string) =>
  amount === undefined ? undefined : { amount, currency: schemeOf(schemeCode).currency };
const bankAccount = (id: string | undefined): Identifier | undefined => (id ? findOrRefuse(accounts, id).id : undefined);

/**
 * A plan shows its start and its rhythm. A one-time order shows a date only if it's carried out on
 * a later day than it was placed: placed on 10 May for 13 May, it gets a `scheduledDate` of 13
 * May, but for 10 May it gets no timing at all. Comparing the first ten characters ignores the
 * time of day.
 */
function timingOf({ frequency, installments, startDate, date }: Order): Timing {
  if (frequency) return { frequency, installments, startDate };
  return startDate.slice(0, 10) > date.slice(0, 10) ? { scheduledDate: startDate } : {};
}

/** An order as it was placed, in the record for its kind. */
export function recordOf(order: Order): object {
  const { accountId, schemeCode, folioNumber, instructionTypeCode, dividendOption = "REINVEST", transactionTypeCode, switchIn } = order;
  const given = { investmentAccountNumber: identifier(accountId), fundHouseCode: houseOf(schemeCode) };
  // The order lacks either units or an amount, and that field stays undefined. The amount is in
  // the currency of the order's own scheme, which for a switch is the one that is left, even
  // though the terms are shown with the scheme that is entered.
  const terms = { txnUnits: order.units, txnAmount: money(order.amount, schemeCode), ...timingOf(order) };
  if (transactionTypeCode === "PURCHASE")
    return {
      accountHoldingPurchaseDTO: {
        ...given,
        scheme: shownScheme(schemeCode),
        folioNumber,
        dividendOption,
        instructionTypeCode,
        debitAccountId: bankAccount(order.bankAccountId),
        ...terms,
      },
    };
  // Purchases have returned by now, so an order without a target scheme is a redemption.
  if (!switchIn) return { accountHoldingRedeemDTO: { ...given, instructionTypeCode, ...terms } };
  // In the second half, `fundHouseCode` has to come after `given`, because it replaces the house
  // of the scheme that is left.
  return {
    switchResponseDTO: {
      switchOutDetails: {
        ...given,
        folioNumber,
        scheme: shownScheme(schemeCode),
        purchaseAmount: money(order.purchaseAmount, schemeCode),
        debitAccountId: order.purchaseAmount ? bankAccount(order.bankAccountId) : undefined,
      },
      switchInDetails: {
        ...given,
        fundHouseCode: houseOf(switchIn.schemeCode),
        folioNumber: switchIn.folioNumber,
        scheme: shownScheme(switchIn.schemeCode),
        dividendOption,
        instructionTypeCode,
        ...terms,
      },
    },
  };
}

const names = { PURCHASE: "Purchase", REDEEM: "Redeem", SWITCH: "Switch" };
/**
 * Only these codes are added to the order type: "Purchase (SIP)", but plain "Switch" for
 * `ONE_TIME` or `LATER`.
 */
const plans = ["SIP", "SI", "SWP", "STP", "PSTP"];

/** An order as a row of the order search. */
export const statusOf = (order: Order) => {
  const { instructionRefId, schemeCode, transactionTypeCode, instructionTypeCode, amount, units = 0 } = order;
  const { schemeName } = schemeOf(schemeCode);
  const kind = names[transactionTypeCode];
  /** The value of an order that was carried out stays that of its day. */
  const carriedOut = order.status === "PROCESSED" ? order.startDate : undefined;
  // An amount in the order wins. Otherwise the units are valued: 100 units at a price of 12.5 give
  // 1250.
  return {
    txnRefId: instructionRefId,
    instructionRefId,
    referenceNumber: instructionRefId,
    date: order.date,
    schemeName,
    schemeCode,
    fundHouseCode: houseOf(schemeCode),
    status: order.status,
    failureReason: order.failureReason,
    orderType: plans.includes(instructionTypeCode) ? `${kind} (${instructionTypeCode})` : kind,
    transactionTypeCode,
    amount: money(amount ?? rounded(units * priceOn(schemeCode, carriedOut), schemeOf(schemeCode).currency), schemeCode),
    cancellationAllowed: order.status === "ACCEPTED",
  };
};
