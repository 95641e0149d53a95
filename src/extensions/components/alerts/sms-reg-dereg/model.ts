/*
 * Reads and saves the single SMS alert registration at smsalertreg, which has no account in its
 * address or body. The accounts it covers come from a separate list, filtered by task code.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type Account, fetchDemandDeposits } from "@/records/accounts";
import type { SmsRegData } from "@/records/alerts";

/**
 * Blank flags count as off, because the form compares them with "Y".
 */
export const newSmsAlerts = (): SmsRegData => ({ creditAlertFlg: "", debitAlertFlg: "", minAmtCredit: "", minAmtDebit: "" });

const version = "cz/v1";

export const fetchRegistration = (): Promise<Partial<SmsRegData>> => baseService.fetch({ url: "smsalertreg", version });

/** Returns the accounts that the registration applies to. */
export const fetchAlertedAccounts = (): Promise<readonly Account[]> => fetchDemandDeposits({ taskCode: "GR_N_SAR_CREATE" });

export const createSmsReg = (registration: SmsRegData): Promise<Answer> =>
  baseService.add({ url: "smsalertreg", version, body: registration });
