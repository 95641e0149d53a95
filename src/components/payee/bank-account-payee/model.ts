import { getDate } from "@/base-models/dates";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import { isLinkageInForce, type Limit, type LimitPackage } from "@/records/limits";
import type { PayeeForm } from "./payee-form";

const version = "cz/v1";

interface Validation {
  rrn: string;
  /** With "200" alone the outcome is asked for: with any other code the beneficiary can't be added. */
  responseCode: "200" | (string & {});
}

interface ValidationStatus {
  api_sts_msg: "SUCCESS" | "FAILED" | (string & {});
  /** Why it wasn't found, if its bank says so. */
  txn_sts_msg?: string;
}

/** Asks the bank whether there is such an account, with the names that its switch knows. */
export const checkAccount = (remitter: string, payee: PayeeForm): Promise<Answer<Validation>> =>
  baseService.add({
    url: "payments/beneficiaryValidation",
    readOnly: true,
    version,
    body: {
      chnl_txn_id: "",
      auth_key: "",
      rem_acc: remitter,
      txn_service: "",
      ben_acc: payee.accountNumber,
      ben_name: payee.payeeName,
      rem_name: "",
      ben_ifsc: payee.bankDetailsCode,
      ben_mmid: "",
      rem_mmid: "",
      data_type: "",
      rem_mob: "",
      ben_acctype: payee.typeOfAccount,
    },
  });

export const fetchCheck = (rrn: string): Promise<Answer<ValidationStatus>> =>
  baseService.add({ url: "payments/beneficiaryValidation/status", readOnly: true, version, body: { rrn } });

/** How much may be sent to a new payee in its first hours. */
export type CoolingSlot = NonNullable<Limit["durationLimitSlots"]>[number];

/** The slots for a network's transfers or, where it has none of its own, for those to other banks. */
export async function fetchCoolingPeriod(taskCode: string): Promise<readonly CoolingSlot[]> {
  const limitPackageDTOList: LimitPackage[] = await fetchList("limitPackageDTOList", {
    url: "me/assignedLimitPackage",
    query: { accessPointValue: "APINTERNET", accessPointGroupType: "SINGLE" },
  });
  const linkages = limitPackageDTOList
    .flatMap(({ targetLimitLinkages = [] }) => targetLimitLinkages)
    .filter((linkage) => isLinkageInForce(linkage, getDate("ISO_DATE")));
  const slotsOf = (code: string) =>
    linkages
      .filter(({ target }) => target.value === code)
      .flatMap(({ limits }) => limits?.find(({ limitType }) => limitType === "DUR") ?? []);
  const [limit] = [...slotsOf(taskCode), ...slotsOf(taskCode.replace(/_[A-Z]+$/, ""))];
  return limit?.durationLimitSlots ?? [];
}
