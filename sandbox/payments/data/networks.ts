import type { Amount } from "@/base-models/values";
import { configuration } from "../../data/configuration";
import { stored } from "../../server/state";

/** The clearing networks between banks. */
export type Network = "IMPS" | "NEFT" | "RTGS";

interface Rules {
  networkType: Network;
  minAmount: number;
  maxAmount: number;
  /** Payments of the same day are taken between these hours, on days other than Sunday. Without them, always. */
  opens?: string;
  closes?: string;
}

export const networks: Rules[] = [
  { networkType: "IMPS", minAmount: 1, maxAmount: 500_000 },
  { networkType: "NEFT", minAmount: 1, maxAmount: 1_000_000, opens: "08:00", closes: "19:00" },
  { networkType: "RTGS", minAmount: 200_000, maxAmount: 50_000_000, opens: "07:00", closes: "18:00" },
];

/** Which network is suggested first, as the bank's staff order them. */
export const networkPreferences = stored((): { networkType: Network; priority: number }[] => [
  { networkType: "IMPS", priority: 1 },
  { networkType: "NEFT", priority: 2 },
  { networkType: "RTGS", priority: 3 },
]);

/** Branches of other banks that don't take part in every network. */
const lacking: Record<string, Network[]> = { NRTH0000202: ["IMPS"], NRTH0001010: ["IMPS", "RTGS"] };

/** Rules count unless the bank's staff have switched them off. */
const isOn = (rule: string) => configuration.NetworkType?.[rule] !== "N";

export interface NetworkOffer extends Rules {
  /** Why it can't be taken for this payment. */
  refusal?: "BANK" | "AMOUNT" | "LIMIT" | "HOURS";
  suggested: boolean;
}

/**
 * What each network says to a payment, the preferred one first. `at` is left out for one of a later day, `isSpent` where limits are asked by
 * themselves.
 */
export function networksFor(
  amount: Amount["amount"] | undefined,
  bankCode: string,
  at?: Date,
  isSpent?: (network: Network) => boolean,
): NetworkOffer[] {
  const refusalOf = ({ networkType, minAmount, maxAmount, opens, closes }: Rules): NetworkOffer["refusal"] => {
    if (isOn("PAYEE_BANK_NETWORK_SUPPORT") && lacking[bankCode]?.includes(networkType)) return "BANK";
    if (isOn("NETWORK_SPECIFIC_LIMIT") && amount !== undefined && (amount < minAmount || amount > maxAmount)) return "AMOUNT";
    if (isOn("DAILY_MONTHLY_LIMIT") && isSpent?.(networkType)) return "LIMIT";
    if (isOn("WORKING_WINDOW") && at && opens && closes) {
      const time = at.toTimeString().slice(0, 5);
      if (at.getDay() === 0 || time < opens || time >= closes) return "HOURS";
    }
  };
  const order = (rules: Rules) => networkPreferences.find(({ networkType }) => networkType === rules.networkType)?.priority ?? 9;
  const offers = networks.toSorted((a, b) => order(a) - order(b)).map((rules) => ({ ...rules, refusal: refusalOf(rules) }));
  const first = offers.find(({ refusal }) => !refusal);
  return offers.map((offer) => ({ ...offer, suggested: offer === first }));
}
