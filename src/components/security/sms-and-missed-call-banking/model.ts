import { baseService, fetchRecord } from "@/base-models/service-base";
import type { BankingRegistration } from "@/records/sms-banking";

const url = "smsbanking/pinRegistration";

export const fetchRegistration = (): Promise<Partial<BankingRegistration> | undefined> => fetchRecord("pinRegistrationDTO", { url });

/** Changes only the values that are sent. The rest of the registration stays as it is. */
export const changeRegistration = (change: Partial<BankingRegistration> | { pin: string }): Promise<object> =>
  baseService.update({ url, body: change });
