import type { Amount } from "@/base-models/values";

/** A friend's share of what somebody has paid for all. */
export interface FundRequest {
  id: string;
  title: string;
  requestDate: string;
  expiryDate: string;
  requestedFrom: string;
  requestedTo: string;
  amount: Amount;
  remarks?: string;
}

/** Money that somebody is asked for. */
export interface MoneyRequest {
  requestId: string;
  creditVpaId: string;
  receiverName: string;
  debitVpaId: string;
  payerName: string;
  amount: Amount;
  requestDate: string;
  expiryDate: string;
  remarks?: string;
  splitId?: string;
}
