import { fetchOnlyList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

/** A currency pair for which companies can book deals, and how long an offered rate is valid. */
export interface ForexPair {
  currency1: string;
  currency2: string;
  status: "A" | "I";
  refreshWindow: { active: boolean; minutes: number; seconds: number };
}

/** A deal to buy or sell an amount of foreign currency at an agreed rate. */
export interface ForexDeal {
  dealNumber: string;
  currency1: string;
  currency2: string;
  /** `B`: bought, `S`: sold. */
  rateType: "B" | "S";
  /** `S`: spot, `F`: forward. */
  dealPatternType: "S" | "F";
  /** In days. */
  validity: number;
  bookingDate: string;
  expiryDate: string;
  bookedAmount: Amount;
  utilizedAmount: Amount;
  exchangeRate: number;
  /** The account that has paid the charges. */
  settlementAccount?: Identifier;
  /** `A`: active, `L`: liquidated, `R`: reversed, `C`: cancelled, `H`: on hold. */
  status: "A" | "L" | "R" | "C" | "H";
}

/** The settings for forex deals. */
export interface ForexSettings {
  forexDealMaintenanceList?: ForexPair[];
}

export const fetchForexPairs = (): Promise<ForexPair[]> => fetchOnlyList({ url: "forexDeals/configurations" });

export interface WantedDeal extends Pick<ForexDeal, "currency1" | "currency2" | "rateType" | "dealPatternType"> {
  amount: number;
  /** Only for forward deals, in days. */
  validity?: number;
}

/** The rate that the bank offers for a deal. It's valid until the cut-off. */
export interface DealOffer extends Omit<WantedDeal, "amount"> {
  offerId: string;
  amount: Amount;
  validity: number;
  exchangeRate: number;
  cutOff: string;
  convenienceCharges: Amount;
  /** The account that pays the charges. */
  settlementAccount?: Identifier;
}

export const pairOf = ({ currency1, currency2 }: Pick<ForexPair, "currency1" | "currency2">): string => `${currency1}-${currency2}`;
