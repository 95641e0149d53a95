import type { Amount } from "@/base-models/values";

/** A request for a friend's share of something that one person has paid for everyone. */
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

/** A request for money from another person. */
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
