import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { CardRegistration, RegisteredCard } from "@/records/credit-cards";

const version = "cz/v1";
const url = "creditCardRegistrations";

export const fetchRegistrations = (): Promise<readonly RegisteredCard[]> => fetchList("registrations", { url, version });

export const register = (registration: CardRegistration): Promise<Answer> =>
  baseService.add({ url, version, data: JSON.stringify(registration) });

export const change = (registrationId: string, registration: CardRegistration): Promise<Answer> =>
  baseService.update({ url: `${url}/{registrationId}`, version, data: JSON.stringify(registration) }, { registrationId });

export const remove = (registrationId: string): Promise<Answer> =>
  baseService.remove({ url: `${url}/{registrationId}`, version }, { registrationId });
