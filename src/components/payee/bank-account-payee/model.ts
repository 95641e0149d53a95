import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { byMobile } from "../payees";
import type { PayeeForm } from "./payee-form";

interface Validation {
  rrn: string;
  responseCode: string;
}

interface ValidationStatus {
  api_sts_msg: string;
  txn_sts_msg: string;
}

/** Asks the bank whether there is such an account, with the names that its switch knows. */
export const beneficiaryAccountValidation = (remitter: string, payee: PayeeForm): Promise<Answer<Validation>> =>
  baseService.add({
    url: "payments/beneficiaryValidation",
    version: "cz/v1",
    data: JSON.stringify({
      chnl_txn_id: "",
      auth_key: "",
      rem_acc: remitter,
      txn_service: "",
      ben_acc: payee.currentAccountType === "IMPS_MMID" ? byMobile : payee.accountNumber,
      ben_name: payee.payeeName,
      rem_name: "",
      ben_ifsc: payee.bankDetailsCode,
      ben_mmid: "",
      rem_mmid: "",
      data_type: "",
      rem_mob: "",
      ben_acctype: payee.typeOfAccount,
    }),
  });

export const beneValidStatus = (rrn: string): Promise<Answer<ValidationStatus>> =>
  baseService.add({ url: "payments/beneficiaryValidation/status", version: "cz/v1", data: JSON.stringify({ rrn }) });

interface Duration {
  days: number;
  hours: number;
  minutes: number;
}

/** How much may be sent to a new payee in its first hours. */
export interface CoolingSlot {
  endDuration: Duration;
  amount: { amount: number; currency: string };
}

export const fetchCoolingPeriod = async (taskCode: string): Promise<CoolingSlot[]> => {
  const answer: { durationLimitSlots: CoolingSlot[] } = await baseService.fetch(
    { url: "payments/payeeGroup/coolingPeriod/{taskCode}" },
    { taskCode },
  );
  return answer.durationLimitSlots;
};
