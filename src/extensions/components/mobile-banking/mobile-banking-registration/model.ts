/*
 * Reads and changes the customer's mobile banking registration. Both calls share one address, and
 * the screens for blocking and for the MPIN use the reading too.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { MobileBanking, MobileBankingChange } from "@/records/mobile-banking";

const request = { url: "mobileBanking/registration", version: "cz/v1" } as const;

export const fetchRegistration = (): Promise<MobileBanking> => baseService.fetch({ ...request });

export const changeRegistration = (change: MobileBankingChange): Promise<Answer> =>
  baseService.add({ ...request, dedupeKey: [], body: change });
