/*
 * Builds the starting data for stopping or unblocking a cheque and sends the finished instruction
 * as a patch to an account's issued cheques.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { ChequeNumbers } from "../cheque-details/cheque-details";

interface StopUnblockCheque extends Omit<ChequeNumbers, "optionSelected"> {
  chequeInstructionType: "STOP" | "UNBLOCK";
  reason: string;
}

/**
 * A cheque number passed in decides the action: "000123" gives UNBLOCK with that number as the
 * start, while undefined or an empty text gives STOP.
 */
export const newChequeStop = (unblock?: string): StopUnblockCheque & ChequeNumbers => ({
  chequeInstructionType: unblock ? "UNBLOCK" : "STOP",
  reason: "",
  optionSelected: "Number",
  startChequeNumber: unblock ?? "",
  endChequeNumber: "",
});

export function changeCheques(accountId: string, cheque: StopUnblockCheque): Promise<Answer> {
  // The reason isn't part of the key, so requests that differ only in their reason get equal keys.
  const dedupeKey = [cheque.chequeInstructionType, cheque.startChequeNumber, cheque.endChequeNumber];
  return baseService.patch({ url: "accounts/demandDeposit/{accountId}/issuedCheques", dedupeKey, body: cheque }, { accountId });
}
