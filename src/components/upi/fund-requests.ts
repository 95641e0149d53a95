/*
 * Makes the calls for requests for money between friends: listing, creating, paying, declining and
 * reminding.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { FundRequest } from "@/records/upi";

/**
 * Either list may be missing from the answer, so callers need a fallback.
 */
export const fetchFundRequests = (): Promise<{ received?: FundRequest[]; sent?: FundRequest[] }> =>
  baseService.fetch({ url: "payments/fundRequests" });

export interface NewFundRequest {
  title: string;
  split: "equally" | "percentage";
  amount: Amount;
  /**
   * Holds the computed shares, even if the split was by percentage.
   */
  friends: { contact: string; amount: Amount }[];
  remarks?: string;
}

export const createFundRequest = (request: NewFundRequest): Promise<Answer> =>
  baseService.add({ url: "payments/fundRequests", body: request });
/**
 * The bank gets the account to debit but no amount. The dedupeKey contains the id, which keeps
 * payments of different requests apart.
 */
export const payFundRequest = (id: string, debitAccountId: Identifier): Promise<Answer> =>
  baseService.patch({ url: "payments/fundRequests/{id}", dedupeKey: [id], body: { debitAccountId } }, { id });
export const declineFundRequest = (id: string): Promise<Answer> => baseService.remove({ url: "payments/fundRequests/{id}" }, { id });
export const remind = (id: string): Promise<Answer> =>
  baseService.add({ url: "payments/fundRequests/{id}/reminders", dedupeKey: [id] }, { id });
