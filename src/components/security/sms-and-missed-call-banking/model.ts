import { baseService, fetchRecord } from "@/base-models/service-base";
import type { BankingRegistration } from "@/records/sms-banking";

const url = "smsbanking/pinRegistration";

export const fetchRegistration = (): Promise<Partial<BankingRegistration> | undefined> => fetchRecord("pinRegistrationDTO", { url });

/** Changes what the record names, and nothing else of the registration. */
export const changeRegistration = (change: Partial<BankingRegistration> | { pin: string }): Promise<object> =>
  baseService.update({ url, body: change });
