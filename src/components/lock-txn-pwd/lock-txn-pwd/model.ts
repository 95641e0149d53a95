/*
 * Reads and locks the transaction password. Neither call names a user; `fetchStatus` learns the
 * user ID from the answer.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

export interface PasswordStatus {
  userId: string;
  locked: boolean;
}

const version = "cz/v1";

export const fetchStatus = (): Promise<PasswordStatus> => baseService.fetch({ url: "transactionPassword/status", version });

export const lock = (): Promise<Answer> => baseService.update({ url: "transactionPassword/lock", version });
