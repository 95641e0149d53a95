import { fetchOnlyList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";

/** A transfer or a request for money that the customer sent or received. */
export interface UpiTransaction {
  transactionId: string;
  transactionDate: string;
  transactionType: string;
  transactionStatus: string;
  amount: Amount;
  payeeName?: string;
  payerName?: string;
  debitVpaId?: string;
  creditVpaId?: string;
  remarks?: string;
  expiryDate?: string;
  /** The names of those who share a split bill. */
  contributors?: string[];
}

/** The criteria of a search. Null includes all values. */
interface HistoryFilter {
  vpaId: string | null;
  startDate: string;
  endDate: string;
  transactionStatus: string | null;
  transactionType: string | null;
}

export const fetchHistory = ({ vpaId, startDate, endDate, transactionStatus, transactionType }: HistoryFilter): Promise<UpiTransaction[]> =>
  fetchOnlyList({
    url: "payments/transfers/upi/transactionHistory",
    query: { vpaId, startDate, endDate, transactionStatus, transactionType },
    version: "v1",
  });
