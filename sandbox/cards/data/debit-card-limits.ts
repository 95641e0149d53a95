import type { DebitCardLimits } from "@/records/debit-cards";
import { inr } from "../../data/amounts";
import type { DebitCard, DebitCardType } from "../../data/cards";
import { refuse, say } from "../../server/refusal";
import type { Shaped } from "../../server/shape";
import { stored } from "../../server/state";

/** The uses of a debit card: domestic or international, at ATMs, in shops, online or contactless. */
export const areas = ["dom", "intl"] as const;
export const uses = ["Atm", "Pos", "Ecom", "Conless"] as const;
export type Area = (typeof areas)[number];
export type Use = (typeof uses)[number];
export type ChannelName = `${Area}${Use}`;

export const channelNames = areas.flatMap((area) => uses.map((use): ChannelName => `${area}${use}`));

export const channelUse = (name: ChannelName): Use => uses.find((use) => name.endsWith(use))!;

export interface Channel {
  enabled: boolean;
  limit: number;
}

type Channels = Record<ChannelName, Channel>;

/** The highest limits that a customer can choose, by card type. */
const highest: Record<DebitCardType, Record<Use, number>> = {
  SILVER: { Atm: 25_000, Pos: 50_000, Ecom: 50_000, Conless: 5_000 },
  GOLD: { Atm: 50_000, Pos: 100_000, Ecom: 100_000, Conless: 5_000 },
  PLATINUM: { Atm: 100_000, Pos: 300_000, Ecom: 300_000, Conless: 10_000 },
  VIRTUAL: { Atm: 0, Pos: 0, Ecom: 50_000, Conless: 0 },
  CORAL: { Atm: 75_000, Pos: 200_000, Ecom: 200_000, Conless: 5_000 },
};
const lowest: Record<Use, number> = { Atm: 100, Pos: 1, Ecom: 1, Conless: 1 };

export const boundsOf = ({ cardType }: DebitCard, use: Use): [min: number, max: number] => [lowest[use], highest[cardType][use]];

const kept = stored(() => new Map<string, Channels>());

/**
 * The limits of a card by channel. At first, each is half of the highest one. Domestic contactless use is switched off, and so are all
 * international channels unless the card works abroad.
 */
export function channelsOf(card: DebitCard): Channels {
  const limits = kept.get(card.cardNo.value);
  if (limits) return limits;
  const fresh = Object.fromEntries(
    areas.flatMap((area) =>
      uses.map((use) => [
        `${area}${use}`,
        {
          enabled: boundsOf(card, use)[1] > 0 && (area === "dom" ? use !== "Conless" : !!card.isInternationalUsage),
          limit: boundsOf(card, use)[1] / 2,
        },
      ]),
    ),
  ) as Channels;
  kept.set(card.cardNo.value, fresh);
  return fresh;
}

/** Switches all international channels that the card's type allows on or off. */
export function switchAbroad(card: DebitCard, on: boolean): void {
  const channels = channelsOf(card);
  for (const use of uses) channels[`intl${use}`].enabled = on && boundsOf(card, use)[1] > 0;
  card.isInternationalUsage = on;
}

/** Silver cards have no chip for contactless use. */
export const isContactless = ({ cardType }: DebitCard) => cardType !== "SILVER";

export function setChannel(card: DebitCard, name: ChannelName, { enabled, limit }: Channel): void {
  const [min, max] = boundsOf(card, channelUse(name));
  if (!Number.isInteger(limit) || (enabled && (limit < min || limit > max)))
    refuse("PERN_DCL_0001", say`A limit must be a whole amount from ${min} to ${max}.`);
  channelsOf(card)[name] = { enabled, limit };
}

/** A limit as the product's own screens use it: an amount, and how often the card can be used per day. */
export const limitItem = {
  "unit?": "text",
  amount: "amount",
  count: "number",
  limitType: "text",
  "maxLimitAmount?": "amount",
} as const;
export type LimitItem = Shaped<typeof limitItem>;

export type DailyLimits = Omit<DebitCardLimits, "branchId" | "branchName">;

/** The daily limits of cards, by the card's key. */
export const dailyLimits = stored(() => new Map<string, DailyLimits>());

export function dailyLimitsOf(card: DebitCard): DailyLimits {
  const held = dailyLimits.get(card.cardNo.value);
  if (held) return held;
  const item = (limitType: string, use: Use, count: number): LimitItem => {
    const [, max] = boundsOf(card, use);
    return { unit: "D", limitType, count, amount: inr(max / 2), maxLimitAmount: inr(max) };
  };
  const rows = [item("OWN_ATM", "Atm", 5), item("REMOTE_ATM", "Atm", 3), item("OWN_POS", "Pos", 10), item("REMOTE_POS", "Pos", 10)];
  const { maxLimitAmount, unit, ...online } = item("ECOMMERCE", "Ecom", 10); // the online limit has neither
  const fresh: DailyLimits = {
    debitCardLimit: [...rows, online],
    debitCardInternationalLimit: card.isInternationalUsage === null ? [] : structuredClone(rows),
    totalAmountLimit: inr(boundsOf(card, "Pos")[1]),
    totalAmountMaxLimit: inr(boundsOf(card, "Pos")[1] * 2),
  };
  dailyLimits.set(card.cardNo.value, fresh);
  return fresh;
}
