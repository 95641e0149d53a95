import type { Amount, WithRequired } from "@/base-models/values";
import type { Limit as AppLimit } from "@/records/limits";
import { local, localCurrency } from "../../data/market";
import type { User } from "../../data/users";
import { coolingPeriod } from "../../payments/data/payees";
import { stored } from "../../server/state";

/** A limit for one transaction, for a day or month, or for the time after a payee was added. */
export interface Limit extends WithRequired<AppLimit, "limitId" | "limitName" | "limitDescription" | "currency" | "updatedOn"> {
  /** Defined by the bank's staff (`ADMIN`) or by a company's administrator (`CORPADMIN`). */
  owner: "ADMIN" | "CORPADMIN";
  /** The company that it belongs to. Missing if it's the bank's own. */
  partyId?: string;
}

/** A limit as it's stored in packages. */
export type BoundLimit = Omit<Limit, "updatedOn" | "partyId">;

const base = (limitId: string, limitName: string, limitDescription: string, currency = localCurrency()) => ({
  limitId,
  limitName,
  limitDescription,
  currency,
  owner: "ADMIN" as const,
  updatedOn: "2026-03-02",
});

/** An amount in the given currency. Without a currency, an amount in rupees, converted to the bank's own currency. */
const figure = (amount: number, currency?: string): Amount => (currency ? { amount, currency } : local(amount));

function each(id: string, name: string, least: number, most: number, own?: string): Limit {
  const [minTransaction, maxTransaction] = [figure(least, own), figure(most, own)];
  const { currency } = maxTransaction;
  return {
    ...base(id, name, `From ${currency} ${minTransaction.amount} to ${maxTransaction.amount} in one transaction`, currency),
    limitType: "TXN",
    amountRange: { minTransaction, maxTransaction },
  };
}

const total = (id: string, name: string, periodicity: "DAILY" | "MONTHLY", amount: number, maxCount: number, own?: string): Limit => ({
  ...base(id, name, `Up to ${maxCount} transactions in a ${periodicity === "DAILY" ? "day" : "month"}`, own),
  limitType: "PER",
  periodicity,
  maxAmount: figure(amount, own),
  maxCount,
});

export const limits = stored((): Limit[] => [
  each("1001", "Retail transfer", 1, 1_000_000),
  total("1002", "Retail transfers of a day", "DAILY", 2_500_000, 20),
  total("1003", "Retail transfers of a month", "MONTHLY", 30_000_000, 300),
  {
    ...base("1004", "New beneficiaries", "Nothing for four hours, little for a day"),
    limitType: "DUR",
    durationLimitSlots: coolingPeriod(),
  },
  total("1005", "All retail transactions of a day", "DAILY", 5_000_000, 50),
  each("1006", "Small transfer", 1, 100_000),
  total("1007", "Small transfers of a day", "DAILY", 200_000, 5),
  each("1008", "UPI payment", 1, 100_000),
  total("1009", "UPI payments of a day", "DAILY", 100_000, 20),
  each("2001", "Corporate transfer", 1, 100_000_000),
  total("2002", "Corporate transfers of a day", "DAILY", 500_000_000, 500),
  total("2003", "Corporate transfers of a month", "MONTHLY", 5_000_000_000, 5_000),
  total("2004", "All transactions of a company in a day", "DAILY", 1_000_000_000, 2_000),
  total("2005", "All transactions of a company in a month", "MONTHLY", 10_000_000_000, 20_000),
  each("3001", "Transfer in dollars", 10, 50_000, "USD"),
  total("3002", "Transfers in dollars of a day", "DAILY", 100_000, 10, "USD"),
  total("4001", "Never used", "MONTHLY", 10_000, 3),
  { ...total("5001", "Petty cash", "DAILY", 20_000, 10), owner: "CORPADMIN", partyId: "000900" },
]);

/**
 * Returns a filter for the records that an administrator can see. The bank's staff see all, a company's administrator the bank's and those
 * of the company.
 */
export const isKnownTo =
  ({ segment, party }: User) =>
  ({ partyId }: { partyId?: string }): boolean =>
    segment === "ADMIN" || !partyId || partyId === party.id.value;

/** True if an administrator can change a record. The bank's staff can change the bank's, a company's administrator those of the company. */
export const isKeptBy = ({ segment, party }: User, { partyId }: { partyId?: string }): boolean =>
  partyId === (segment === "ADMIN" ? undefined : party.id.value);
