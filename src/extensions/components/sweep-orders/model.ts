import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { fetchAccountsUnlessLate } from "@/framework/elements/api/accounts/account-list";
import type { Account } from "@/records/accounts";

const version = "cz/v1";

/** An account of a sweep order, with the details that the customer may see. */
export interface SweptAccount {
  id: Identifier;
  partyName: string;
  productDTO?: Account["productDTO"];
}

export interface SweepIn {
  providerAccount: string;
  targetAccount: string;
}

export interface SweepOut {
  sourceAccount: string;
  destinationType: "CASA" | "TD";
  destinationAccount?: string;
  productId?: string;
  tenureMonths?: number;
  tenureDays?: number;
  startDate: string;
  endDate: string;
  thresholdAmount: number;
  minAmount: number;
  maxAmount: number;
  frequency: "Daily" | "Weekly" | "Monthly";
  narrative: string;
}

export type SweepOrder = { id: string } & (
  | ({ type: "SWEEPIN"; provider: SweptAccount; target: SweptAccount } & SweepIn)
  | ({ type: "SWEEPOUT"; source: SweptAccount; destination?: SweptAccount; productName?: string } & SweepOut)
);

export const fetchSweepOrders = (): Promise<readonly SweepOrder[]> => fetchList("sweepOrders", { url: "sweepOrders", version });

/** Returns the accounts with these keys. If an account isn't found in time, it only has its key. For an empty key, it's undefined. */
export async function sweptAccounts(...keys: string[]): Promise<(SweptAccount | undefined)[]> {
  const accounts = await fetchAccountsUnlessLate();
  return keys.map((key) => {
    const unknown = key ? { id: { value: key, displayValue: "" }, partyName: "" } : undefined;
    return accounts.find(({ id }) => id.value === key) ?? unknown;
  });
}

/** Returns the order as stored at the bank, so that a change can be compared with it. */
export const fetchSweepOrder = async <Type extends SweepOrder["type"]>(type: Type, id: string | undefined) =>
  (await fetchSweepOrders()).find((order): order is Extract<SweepOrder, { type: Type }> => order.type === type && order.id === id);

export const oneSweepIn = { url: "sweepOrders/in/{id}", version } as const;
export const oneSweepOut = { url: "sweepOrders/out/{id}", version } as const;

/** Creates an order or, with an ID, changes that one. */
export const saveSweepIn = (order: SweepIn, id?: string): Promise<Answer> => {
  return id
    ? baseService.update({ ...oneSweepIn, body: order }, { id })
    : baseService.add({ url: "sweepOrders/in", version, dedupeKey: [order.providerAccount, order.targetAccount], body: order });
};

export const saveSweepOut = (order: SweepOut, id?: string): Promise<Answer> => {
  return id
    ? baseService.update({ ...oneSweepOut, body: order }, { id })
    : baseService.add({ url: "sweepOrders/out", version, dedupeKey: [order.sourceAccount], body: order });
};
