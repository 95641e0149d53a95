import type { Amount } from "@/base-models/values";
import { configuration } from "../../data/configuration";
import { stored } from "../../server/state";

/** The clearing networks between banks. */
export type Network = "IMPS" | "NEFT" | "RTGS";

interface Rules {
  networkType: Network;
  minAmount: number;
  maxAmount: number;
  /** Payments for the same day are accepted between these hours, except on Sundays. Without them, payments are always accepted. */
  opens?: string;
  closes?: string;
}

export const networks: Rules[] = [
  { networkType: "IMPS", minAmount: 1, maxAmount: 500_000 },
  { networkType: "NEFT", minAmount: 1, maxAmount: 1_000_000, opens: "08:00", closes: "19:00" },
  { networkType: "RTGS", minAmount: 200_000, maxAmount: 50_000_000, opens: "07:00", closes: "18:00" },
];

/** The order in which networks are suggested, as set by the bank's staff. */
export const networkPreferences = stored((): { networkType: Network; priority: number }[] => [
  { networkType: "IMPS", priority: 1 },
  { networkType: "NEFT", priority: 2 },
  { networkType: "RTGS", priority: 3 },
]);

/** Networks that some branches of other banks don't take part in, by the branch's code. */
const lacking: Record<string, Network[]> = { NRTH0000202: ["IMPS"], NRTH0001010: ["IMPS", "RTGS"] };

/** True unless the bank's staff have switched the rule off. */
const isOn = (rule: string) => configuration.NetworkType?.[rule] !== "N";

export interface NetworkOffer extends Rules {
  /** Why the network can't be used for this payment. Missing if it can. */
  refusal?: "BANK" | "AMOUNT" | "LIMIT" | "HOURS";
  suggested: boolean;
}

/**
 * Returns all networks, the preferred one first, and why any of them can't be used for a payment.
 * Leave out `at` for a payment on a later day, since opening hours don't matter then, and `isSpent` if limits are checked separately.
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
