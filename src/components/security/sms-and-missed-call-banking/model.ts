import { baseService } from "@/framework/base-models/service-base";

const url = "smsbanking/pinRegistration";

interface Registration {
  smsBankingEnabled: boolean;
  missedCallEnabled: boolean;
}

export const smsbankingpinRegistrationRead = (): Promise<{ pinRegistrationDTO?: Partial<Registration> }> => baseService.fetch({ url });

/** Changes what the record names, and nothing else of the registration. */
export const smsbankingpinRegistration = (change: Partial<Registration> | { pin: string }): Promise<object> =>
  baseService.update({ url, data: JSON.stringify(change) });
