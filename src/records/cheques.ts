import type { Amount, Identifier } from "@/base-models/values";

export interface IssuedCheque {
  chequeNumber: string;
  /** `U`: used, `N`: not used, `S`: stopped, `R`: rejected, `C`: cancelled. */
  status: "U" | "N" | "S" | "R" | "C";
  reason?: string;
  amount?: Amount;
  date?: string;
}

/** A cheque that its issuer has reported to the bank before it's presented. */
export interface SubmittedCheque {
  accountId: Identifier;
  chequeNumber: string;
  chequeDate: string;
  amount: Amount;
  payeeName: string;
  micrCode: string;
}

/** A reported cheque, as stored at the bank. */
export interface ChequeRecord extends SubmittedCheque {
  urn: string;
  requestId: string;
  requestType: string;
  statusCode: string;
  statusDescription: string;
  errorCode?: string;
  errorDescription?: string;
}

/** A requested cheque book, with its delivery status. */
export interface ChequeBookRequest {
  requestDate: string;
  noOfChequeLeaves: string;
  chqStatus: string;
  courierName?: string;
  trackingId?: string;
}
