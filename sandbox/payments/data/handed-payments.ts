import { rounded } from "@/base-models/money";
import type { Amount, WithRequired } from "@/base-models/values";
import type { MerchantOrder, MerchantType, OrderEnd } from "@/records/merchants";
import { currencies } from "../../data/forex";
import { hasBankLayer } from "../../data/market";
import { type Merchant, merchants } from "../../data/merchants";
import { identifier } from "../../data/parties";
import type { User } from "../../data/users";
import { waitsAt } from "../../server/approval";
import { now } from "../../server/clock";
import { digits } from "../../server/digits";
import { findOrRefuse } from "../../server/records";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";

/** A payment that a merchant has requested from a customer, before and after it's made. */
export interface HandedPayment extends WithRequired<MerchantOrder, "txnAmt" | "fldDatTimeTxn" | "freeFieldList"> {
  epiRefId: string;
  /** The merchant's page that the customer returns to afterwards. */
  returnUrl: string;
  status: "NEW" | "PAID" | "CAN";
  /** The party of the customer who has opened the payment. Other customers can't open it from then on. */
  partyId?: string;
  paymentId?: string;
  debitAccountId?: string;
  remark?: string;
  bankRefNo?: string;
  cinNo?: string;
  paidAt?: string;
}

export const handedPayments = stored((): HandedPayment[] => []);

const types = ["GBM", "EIPO", "IRCTC", "RJIO", "EMITRA", "IVL"] as const;
export function typeOf(merchantCode: string): MerchantType {
  if (!hasBankLayer()) return "OTHER"; // the product has one page for all merchants
  return merchantCode === "WALLET" ? "PRELOGIN" : (types.find((type) => type === merchantCode) ?? "OTHER");
}

/** Names of each merchant's free fields, in the merchant's order. Fields of other merchants are numbered. */
const fieldNames: Record<string, string> = {
  MAHGOVT: `FromDate OfficeCode Object1 Object2 PayeeName OfficeName USERID Form_ID Address1 Address3 Address5 PIN ToDate AccountHead
    ObjectAmt1 ObjectAmt2 Dept OFFCODE TaxId Address2 Address4 PanNo Remarks ReceiptType`,
  "MH-CST": "dept f_id los_id db1 t1 t3 t5 t7 t9 nod_id bnk_id acc_head tno_id db2 t2 t4 t6 t8 t10 tot_wrd rms_id tof_id",
  TOLV_UPCT: "Assessment_year Head_desc Tax_period Tin_no Dlr_name Dlr_add Location",
  GBM: "fldClientCode fldDatTimeTxn fldTxnScAmt",
};

const amountOf = (text: string | undefined, currency: string): Amount => {
  const amount = Number(text || 0);
  if (!(amount >= 0 && amount < 1e12) || rounded(amount, currency) !== amount) refuse("PERN_EPI_0001", "The amount isn't valid.");
  return { amount, currency };
};

/**
 * True if the merchant is paid in this currency. Railway tickets can only be paid in rupees, since their page shows the amount in these.
 */
const isPaidIn = (currency: string, merchantCode: string) =>
  currency === "INR" || (merchantCode !== "IRCTC" && currencies.some(({ code }) => code === currency));

const siteOf = (address: string) => (URL.canParse(address, "http://bank") ? new URL(address, "http://bank").origin : "");

/**
 * Returns the merchant's page that the customer goes back to. An address from the request only counts if it's on the merchant's own site
 * and begins as registered. Without any address, the customer returns to the bank.
 */
function returnOf({ staticUrl, dynamicUrl }: Merchant, wanted?: string): string {
  return dynamicUrl && wanted?.startsWith(dynamicUrl) && siteOf(wanted) === siteOf(dynamicUrl) ? wanted : (staticUrl ?? dynamicUrl ?? "/");
}

/** Finds a merchant. An unknown code is refused as a mistake in the merchant's request, not as a missing page (404). */
export const merchantOf = (merchantCode: string): Merchant =>
  merchants.find((merchant) => merchant.merchantCode === merchantCode) ??
  refuse("PERN_EPI_0013", "The bank has no merchant with this code.");

/** Stores a payment that a merchant requests from a customer. */
export function handOver(merchantCode: string, asked: Record<string, string>): HandedPayment {
  const merchant = merchantOf(merchantCode);
  const currency = asked.fldTxnCurr || "INR";
  if (!asked.fldMerchRefNbr) refuse("PERN_EPI_0002", "The merchant's reference number is missing.");
  if (!isPaidIn(currency, merchantCode)) refuse("PERN_EPI_0014", say`This merchant isn't paid in ${currency}.`);
  const names = fieldNames[merchantCode]?.split(/\s+/) ?? [];
  const values = Array.from({ length: 29 }, (_, at) => asked[`fldFree${at + 1}`] ?? "");
  const last = values.findLastIndex((value) => value);
  const payment: HandedPayment = {
    epiRefId: digits(16),
    merchantCode,
    merchRefNbr: asked.fldMerchRefNbr,
    txnAmt: amountOf(asked.fldTxnAmt, currency),
    txnScAmt: amountOf(asked.fldTxnScAmt, currency),
    fldDatTimeTxn: asked.fldDatTimeTxn || now().toISOString(),
    fldAcctNo: asked.fldAcctNo ? identifier(asked.fldAcctNo) : undefined,
    userAccountFlag: asked.fldAcctFlg || undefined,
    // Pages identify many fields by their position, so empty ones are kept.
    freeFieldList: values
      .slice(0, Math.max(names.length, last + 1))
      .map((value, at) => ({ reqFieldName: names[at] ?? `Field ${at + 1}`, value })),
    returnUrl: returnOf(merchant, asked.fldReturnUrl),
    status: "NEW",
  };
  if (!/^\d*(\.\d*)?$/.test(furtherOf(payment))) refuse("PERN_EPI_0010", "The further charge isn't valid.");
  if (!totalOf(payment).amount) refuse("PERN_EPI_0001", "The amount isn't valid.");
  handedPayments.push(payment);
  return payment;
}

/**
 * Finds the payment that was made for an order or awaits approval. There is only one for each order, which is identified by the merchant's
 * reference number and the amount.
 * The same number with another amount is another order, e.g. the next bill of a customer whose number stays the same.
 */
export const madeFor = ({ merchantCode, merchRefNbr, txnAmt }: HandedPayment): HandedPayment | undefined =>
  handedPayments.find(
    (other) =>
      other.merchantCode === merchantCode &&
      other.merchRefNbr === merchRefNbr &&
      other.txnAmt.amount === txnAmt.amount &&
      other.txnAmt.currency === txnAmt.currency &&
      ["SUCCESS", "PENDING"].includes(endOf(other) ?? ""),
  );

/**
 * The payment that another customer has made for this order, or that awaits approval. No one can pay the order again. Undefined if there is
 * none.
 */
export function madeByAnother(user: User, epiRefId: string): HandedPayment | undefined {
  const made = madeFor(findOrRefuse(handedPayments, epiRefId, "epiRefId"));
  return made?.partyId === user.party.id.value ? undefined : made;
}

/**
 * Finds a merchant's payment and reserves it for this customer: others can't open it from then on. If the same order was paid before, or
 * awaits approval, that payment is returned.
 */
export function ownPayment(user: User, epiRefId: string): HandedPayment {
  const request = findOrRefuse(handedPayments, epiRefId, "epiRefId");
  if (madeByAnother(user, epiRefId)) refuse("PERN_EPI_0015", "Someone else has already paid this order, or their payment awaits approval.");
  const payment = madeFor(request) ?? request;
  if (payment.partyId && payment.partyId !== user.party.id.value) refuse("PERN_EPI_0003", "This payment isn't yours.", 403);
  payment.partyId = user.party.id.value;
  return payment;
}

/** The address under which a payment awaits approval. */
const waitsAs = (paymentId = "") => `v1/payments/transfers/external/${paymentId}`;

/** The outcome of a payment. Undefined while the customer can still decide. */
export function endOf({ status, paymentId }: HandedPayment): OrderEnd | undefined {
  if (status === "NEW") return waitsAt(waitsAs(paymentId)) ? "PENDING" : undefined;
  return status === "PAID" ? "SUCCESS" : "CANCELLED";
}

/** Finds a payment that the customer can still make or cancel. Any other is refused. */
export function openPayment(user: User, epiRefId: string): HandedPayment {
  const payment = ownPayment(user, epiRefId);
  const end = endOf(payment);
  // The approver must see the same data until the decision.
  if (end === "PENDING") refuse("PERN_EPI_0008", "This payment awaits approval.");
  if (end) refuse("PERN_EPI_0004", "This payment has already been completed. Please start again on the merchant's site.");
  return payment;
}

/** An additional charge that some tax offices send among their own fields. */
const furtherOf = ({ merchantCode, freeFieldList }: HandedPayment): string =>
  (typeOf(merchantCode) === "GBM" && freeFieldList.find(({ reqFieldName }) => reqFieldName === "fldTxnScAmt")?.value) || "";

/** The total that the customer pays. Only the whole part of an additional charge counts. */
export function totalOf(payment: HandedPayment): Amount {
  const { txnAmt, txnScAmt } = payment;
  return { ...txnAmt, amount: rounded(txnAmt.amount + txnScAmt.amount + (Number.parseInt(furtherOf(payment), 10) || 0), txnAmt.currency) };
}
