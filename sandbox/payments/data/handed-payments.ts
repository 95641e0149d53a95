import { rounded } from "@/framework/base-models/money";
import type { Amount, Identifier } from "@/records/values";
import { type Merchant, merchants } from "../../data/merchants";
import { identifier } from "../../data/parties";
import type { User } from "../../data/users";
import { waitingFor } from "../../server/approval";
import { now } from "../../server/clock";
import { digits } from "../../server/digits";
import { one } from "../../server/records";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";

/** A payment that a merchant has asked for, until and after his customer has made it. */
export interface HandedPayment {
  epiRefId: string;
  merchantCode: string;
  merchRefNbr: string;
  txnAmt: Amount;
  txnScAmt: Amount;
  fldDatTimeTxn: string;
  /** The account that the merchant knows the customer by. No other one pays him, unless the flag beside it is "N". */
  fldAcctNo?: Identifier;
  userAccountFlag?: string;
  freeFieldList: { reqFieldName: string; value: string }[];
  /** Where the customer goes when it's over. */
  returnUrl: string;
  status: "NEW" | "PAID" | "CAN";
  /** Who has opened it. Nobody else may from then on. */
  partyId?: string;
  paymentId?: string;
  debitAccountId?: string;
  remark?: string;
  bankRefNo?: string;
  cinNo?: string;
  paidAt?: string;
}

export const handedPayments = stored((): HandedPayment[] => []);

/** How a merchant's payments differ from those of others. */
export type MerchantType = "OTHER" | "GBM" | "EIPO" | "IRCTC" | "RJIO" | "EMITRA" | "IVL" | "PRELOGIN";
const types = ["GBM", "EIPO", "IRCTC", "RJIO", "EMITRA", "IVL"] as const;
export const typeOf = (merchantCode: string): MerchantType =>
  merchantCode === "WALLET" ? "PRELOGIN" : (types.find((type) => type === merchantCode) ?? "OTHER");

/** What each merchant's free fields are called, in his order. Those of the others have no names of their own. */
const fieldNames: Record<string, string> = {
  MAHGOVT: `FromDate OfficeCode Object1 Object2 PayeeName OfficeName USERID Form_ID Address1 Address3 Address5 PIN ToDate AccountHead
    ObjectAmt1 ObjectAmt2 Dept OFFCODE TaxId Address2 Address4 PanNo Remarks ReceiptType`,
  "MH-CST": "dept f_id los_id db1 t1 t3 t5 t7 t9 nod_id bnk_id acc_head tno_id db2 t2 t4 t6 t8 t10 tot_wrd rms_id tof_id",
  TOLV_UPCT: "Assessment_year Head_desc Tax_period Tin_no Dlr_name Dlr_add Location",
  GBM: "fldClientCode fldDatTimeTxn fldTxnScAmt",
};

const amountOf = (text: string | undefined, currency: string): Amount => {
  const amount = Number(text || 0);
  if (!(amount >= 0 && amount < 1e12)) refuse("PERN_EPI_0001", "The amount isn't valid.");
  return { amount: rounded(amount), currency };
};

const siteOf = (address: string) => (URL.canParse(address, "http://bank") ? new URL(address, "http://bank").origin : "");

/** Only to the merchant's own pages: what a request names has to be on his site, and to begin as he has registered it. */
function returnOf({ staticUrl, dynamicUrl }: Merchant, wanted?: string): string {
  return dynamicUrl && wanted?.startsWith(dynamicUrl) && siteOf(wanted) === siteOf(dynamicUrl) ? wanted : staticUrl;
}

/** Keeps what a merchant asks his customer to pay. */
export function handOver(merchantCode: string, asked: Record<string, string>): HandedPayment {
  const merchant = one(merchants, merchantCode, "merchantCode");
  const currency = asked.fldTxnCurr || "INR";
  if (!asked.fldMerchRefNbr) refuse("PERN_EPI_0002", "The merchant's reference number is missing.");
  const names = fieldNames[merchantCode]?.split(/\s+/) ?? [];
  const values = Array.from({ length: 29 }, (_, at) => asked[`fldFree${at + 1}`] ?? "");
  const last = values.findLastIndex((value) => value);
  const payment: HandedPayment = {
    epiRefId: digits(16),
    merchantCode,
    merchRefNbr: asked.fldMerchRefNbr!,
    txnAmt: amountOf(asked.fldTxnAmt, currency),
    txnScAmt: amountOf(asked.fldTxnScAmt, currency),
    fldDatTimeTxn: asked.fldDatTimeTxn || now().toISOString(),
    fldAcctNo: asked.fldAcctNo ? identifier(asked.fldAcctNo) : undefined,
    userAccountFlag: asked.fldAcctFlg || undefined,
    // Pages know many of them by their place: one that is empty keeps it.
    freeFieldList: values
      .slice(0, Math.max(names.length, last + 1))
      .map((value, at) => ({ reqFieldName: names[at] ?? `Field ${at + 1}`, value })),
    returnUrl: returnOf(merchant, asked.fldReturnUrl),
    status: "NEW",
  };
  handedPayments.push(payment);
  return payment;
}

/** A payment of which nobody else has read before. It is this customer's from then on. */
export function ownPayment(user: User, epiRefId: string): HandedPayment {
  const payment = one(handedPayments, epiRefId, "epiRefId");
  if (payment.partyId && payment.partyId !== user.party.id.value) refuse("PERN_EPI_0003", "This payment isn't yours.", 403);
  payment.partyId = user.party.id.value;
  return payment;
}

/** As which a payment waits for its approver. */
export const waitsAs = (paymentId = "") => `merchant payment ${paymentId}`;

/** What became of a payment, as its merchant is told. */
export type End = "SUCCESS" | "CANCELLED" | "PENDING";

/** Nothing as long as the customer may decide. */
export function endOf({ status, paymentId }: HandedPayment): End | undefined {
  if (status === "NEW") return waitingFor([waitsAs(paymentId)]) && "PENDING";
  return status === "PAID" ? "SUCCESS" : "CANCELLED";
}

/** A payment that a customer may still make or give up. */
export function openPayment(user: User, epiRefId: string): HandedPayment {
  const payment = ownPayment(user, epiRefId);
  const end = endOf(payment);
  // What an approver reads stays as it is until the decision.
  if (end === "PENDING") refuse("PERN_EPI_0008", "This payment waits for approval.");
  if (end) refuse("PERN_EPI_0004", "This payment was completed before. Please begin anew at the merchant.");
  return payment;
}

/** What the customer pays in all. Some tax offices send a further charge among their own fields. */
export function totalOf({ merchantCode, txnAmt, txnScAmt, freeFieldList }: HandedPayment): Amount {
  const further = merchantCode === "GBM" ? freeFieldList.find(({ reqFieldName }) => reqFieldName === "fldTxnScAmt")?.value : "";
  return { ...txnAmt, amount: rounded(txnAmt.amount + txnScAmt.amount + (Number.parseInt(further || "0", 10) || 0)) };
}
