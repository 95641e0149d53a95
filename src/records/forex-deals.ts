import { fetchOnlyList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

/** A currency pair for which companies may book deals, and how long a rate holds that they are offered. */
export interface ForexPair {
  currency1: string;
  currency2: string;
  status: "A" | "I";
  refreshWindow: { active: boolean; minutes: number; seconds: number };
}

/** An amount of foreign currency that is bought or sold at a rate agreed on before. */
export interface ForexDeal {
  dealNumber: string;
  currency1: string;
  currency2: string;
  /** Bought or sold. */
  rateType: "B" | "S";
  /** Spot or forward. */
  dealPatternType: "S" | "F";
  /** Days. */
  validity: number;
  bookingDate: string;
  expiryDate: string;
  bookedAmount: Amount;
  utilizedAmount: Amount;
  exchangeRate: number;
  /** The account that has paid the charges. */
  settlementAccount?: Identifier;
  /** Active, liquidated, reversed, cancelled, on hold. */
  status: "A" | "L" | "R" | "C" | "H";
}

/** The settings as they travel. */
export interface ForexSettings {
  forexDealMaintenanceList?: ForexPair[];
}

export const fetchForexPairs = (): Promise<ForexPair[]> => fetchOnlyList({ url: "forexDeals/configurations" });

export interface WantedDeal extends Pick<ForexDeal, "currency1" | "currency2" | "rateType" | "dealPatternType"> {
  amount: number;
  /** Of a forward deal, in days. */
  validity?: number;
}

/** The bank's rate for a deal, until the cut-off. */
export interface DealOffer extends Omit<WantedDeal, "amount"> {
  offerId: string;
  amount: Amount;
  validity: number;
  exchangeRate: number;
  cutOff: string;
  convenienceCharges: Amount;
  /** The account that pays them. */
  settlementAccount?: Identifier;
}

export const pairOf = ({ currency1, currency2 }: Pick<ForexPair, "currency1" | "currency2">): string => `${currency1}-${currency2}`;
