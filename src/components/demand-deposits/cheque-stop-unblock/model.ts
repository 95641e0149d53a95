import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { ChequeNumbers } from "../cheque-details/cheque-details";

interface StopUnblockCheque extends Omit<ChequeNumbers, "optionSelected"> {
  chequeInstructionType: "STOP" | "UNBLOCK";
  reason: string;
}

export const newChequeStop = (unblock?: string): StopUnblockCheque & ChequeNumbers => ({
  chequeInstructionType: unblock ? "UNBLOCK" : "STOP",
  reason: "",
  optionSelected: "Number",
  startChequeNumber: unblock ?? "",
  endChequeNumber: "",
});

export const postRequest = (accountId: string, cheque: StopUnblockCheque): Promise<Answer> =>
  baseService.patch({ url: "accounts/demandDeposit/{accountId}/issuedCheques", body: cheque }, { accountId });
