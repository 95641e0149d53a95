/*
 * Lists, adds, changes and removes credit card registrations; adding goes to the collection, while
 * changing and removing go to one item, whose id fills the placeholder in its URL.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { CardRegistration, RegisteredCard } from "@/records/credit-cards";

const version = "cz/v1";
const url = "creditCardRegistrations";

export const fetchRegistrations = (): Promise<readonly RegisteredCard[]> => fetchList("registrations", { url, version });

/**
 * The key holds only the card's value, so it stays the same when other details of the registration
 * differ.
 */
export const register = (registration: CardRegistration): Promise<Answer> =>
  baseService.add({ url, version, dedupeKey: [registration.creditCard.value], body: registration });

export const oneRegistration = { url: `${url}/{registrationId}`, version } as const;

export const change = (registrationId: string, registration: CardRegistration): Promise<Answer> =>
  baseService.update({ ...oneRegistration, body: registration }, { registrationId });

export const remove = (registrationId: string): Promise<Answer> => baseService.remove(oneRegistration, { registrationId });
