import type { Amount, Identifier } from "@/base-models/values";

export interface IssuedCheque {
  chequeNumber: string;
  /** Used, not used, stopped, rejected, cancelled. */
  status: "U" | "N" | "S" | "R" | "C";
  reason?: string;
  amount?: Amount;
  date?: string;
}

/** A cheque that its issuer has told the bank about before it is presented. */
export interface SubmittedCheque {
  accountId: Identifier;
  chequeNumber: string;
  chequeDate: string;
  amount: Amount;
  payeeName: string;
  micrCode: string;
}

/** What the bank keeps of it. */
export interface ChequeRecord extends SubmittedCheque {
  urn: string;
  requestId: string;
  requestType: string;
  statusCode: string;
  statusDescription: string;
  errorCode?: string;
  errorDescription?: string;
}

/** A cheque book on its way to the customer. */
export interface ChequeBookRequest {
  requestDate: string;
  noOfChequeLeaves: string;
  chqStatus: string;
  courierName?: string;
  trackingId?: string;
}
