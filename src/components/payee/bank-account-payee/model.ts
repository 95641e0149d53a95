import { getDate } from "@/base-models/dates";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import { isLinkageInForce, type Limit, type LimitPackage } from "@/records/limits";
import type { PayeeForm } from "./payee-form";

const version = "cz/v1";

interface Validation {
  rrn: string;
  /** Only after `200`, the outcome is requested. With any other code, the beneficiary can't be added. */
  responseCode: "200" | (string & {});
}

interface ValidationStatus {
  api_sts_msg: "SUCCESS" | "FAILED" | (string & {});
  /** The reason why the account wasn't found, if the beneficiary's bank gives one. */
  txn_sts_msg?: string;
}

/** Starts the validation of a beneficiary's account. The members have the names that the bank's payment switch uses. */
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

/** How much a new payee can be paid within a certain time. */
export type CoolingSlot = NonNullable<Limit["durationLimitSlots"]>[number];

/**
 * Returns what new payees can be paid at first through a network. If the network has no such limits, those for other banks in general
 * apply.
 */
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
