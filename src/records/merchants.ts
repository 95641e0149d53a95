import type { Amount, Identifier } from "@/records/values";

/** Somebody who may hand payments of his customers to the bank. */
export interface Merchant {
  merchantCode: string;
  merchantDescription: string;
  accountType: string;
  accountId: string;
  staticUrl: string;
  dynamicUrl?: string;
  isNew?: boolean;
}

/** How a merchant's payments differ from those of others. */
export type MerchantType = "OTHER" | "GBM" | "EIPO" | "IRCTC" | "RJIO" | "EMITRA" | "IVL" | "PRELOGIN";

/** What a merchant tells beside what all of them do. */
export interface FreeField {
  reqFieldName: string;
  value: string;
}

/** What a merchant has asked the customer to pay. */
export interface MerchantOrder {
  merchantCode: string;
  merchRefNbr: string;
  txnAmt?: Amount;
  txnScAmt: Amount;
  fldDatTimeTxn?: string;
  /** The account that the merchant knows the customer by. No other one pays him, unless the flag beside it is "N". */
  fldAcctNo?: Identifier;
  userAccountFlag?: string;
  freeFieldList?: FreeField[];
}

/** What became of it, as the merchant is told. */
export type OrderEnd = "SUCCESS" | "CANCELLED" | "PENDING";
