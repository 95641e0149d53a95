import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { Amount, Identifier } from "@/records/values";
import type { nls } from "./registrations.texts";

/** A card whose bill may be paid from an account, by the bank itself where it has a standing instruction. */
export interface CardRegistration {
  creditCard: Identifier;
  accountId: Identifier;
  standingInstruction: boolean;
  validFrom?: string;
  validTo?: string;
  maximumAmount?: Amount;
}

/** As the bank keeps it. */
export interface Registered extends CardRegistration {
  registrationId: string;
  customerName: string;
  status: keyof typeof nls.statuses;
  registrationDate: string;
  deregistrationDate?: string;
}

const version = "cz/v1";
const url = "creditCardRegistrations";

export const fetchRegistrations = (): Promise<readonly Registered[]> => fetchList("registrations", { url, version });

export const register = (registration: CardRegistration): Promise<Answer> =>
  baseService.add({ url, version, data: JSON.stringify(registration) });

export const change = (registrationId: string, registration: CardRegistration): Promise<Answer> =>
  baseService.update({ url: `${url}/{registrationId}`, version, data: JSON.stringify(registration) }, { registrationId });

export const remove = (registrationId: string): Promise<Answer> =>
  baseService.remove({ url: `${url}/{registrationId}`, version }, { registrationId });
