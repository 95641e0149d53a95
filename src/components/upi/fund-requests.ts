import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { FundRequest } from "@/records/upi";
import type { Amount, Identifier } from "@/records/values";

export const fetchFundRequests = (): Promise<{ received?: FundRequest[]; sent?: FundRequest[] }> =>
  baseService.fetch({ url: "payments/fundRequests" });

export interface NewFundRequest {
  title: string;
  split: "equally" | "percentage";
  amount: Amount;
  friends: { contact: string; amount: Amount }[];
  remarks?: string;
}

export const createFundRequest = (request: NewFundRequest): Promise<Answer> =>
  baseService.add({ url: "payments/fundRequests", data: JSON.stringify(request) });
export const payFundRequest = (id: string, debitAccountId: Identifier): Promise<Answer> =>
  baseService.patch({ url: "payments/fundRequests/{id}", data: JSON.stringify({ debitAccountId }) }, { id });
export const declineFundRequest = (id: string): Promise<Answer> => baseService.remove({ url: "payments/fundRequests/{id}" }, { id });
export const remind = (id: string): Promise<Answer> => baseService.add({ url: "payments/fundRequests/{id}/reminders" }, { id });
