/*
 * Reads the currencies through the shared service, typed only as an object.
 */
import { baseService } from "@/base-models/service-base";

export interface Currency {
  code: string;
  description: string;
}

export const getCurrencyList = (url: "currency"): Promise<object> => baseService.fetch({ url });
