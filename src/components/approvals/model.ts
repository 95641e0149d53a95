import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

/** A change that waits for approval, or went through it. */
export interface Transaction {
  transactionId: string;
  discriminator: string;
  taskDTO: { id: string; name: string };
  creationDate: string;
  valueDate?: string;
  createdByDetails?: { firstName: string; lastName: string };
  /** What the bank will carry out. */
  transactionSnapshot: object;
  approvalDetails: { status: string; remarks?: string };
}

export type Decision = "APPROVE" | "REJECT" | "MODIFY";

export const fetchTransaction = (transactionId: string): Promise<{ transactionDTO: Transaction }> =>
  baseService.fetch({ url: "transactions/{transactionId}" }, { transactionId });

/** The only call that decides. */
export const decide = (transactionId: string, action: Decision, remarks: string): Promise<Answer> =>
  baseService.patch({ url: "transactions/{transactionId}", data: JSON.stringify({ action, remarks }) }, { transactionId });
