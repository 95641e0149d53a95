/*
 * Defines the debtor records and the calls that list, read, add, change and delete them or ask
 * them for money.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

/** A person or company that the customer can ask for money through the banks. */
export interface Debtor {
  id: string;
  debtorName: string;
  iban: string;
  accountName: string;
  bankCode: string;
  nickName: string;
  contentId?: Identifier;
}

/**
 * What is sent when adding or editing. The id is left out, as it goes into the URL, and
 * `contentId` is a plain string here.
 */
export type DebtorFields = Omit<Debtor, "id" | "contentId"> & { contentId?: string };

/**
 * Rows of the list lack `accountName`. Code that needs it has to call `fetchDebtor`.
 */
export type ListedDebtor = Omit<Debtor, "accountName">;

export const fetchDebtors = (): Promise<ListedDebtor[]> => fetchList("debtors", { url: "payments/debtors" });

/**
 * Shared by reading, editing and deleting, which each supply the `{id}`.
 */
export const oneDebtor = { url: "payments/debtors/{id}" } as const;

export const fetchDebtor = (id: string): Promise<Debtor> => fetchRecord("debtor", oneDebtor, { id });

export const addDebtor = (debtor: DebtorFields): Promise<Answer> => baseService.add({ url: "payments/debtors", body: debtor });
export const editDebtor = (id: string, debtor: DebtorFields): Promise<Answer> => baseService.update({ ...oneDebtor, body: debtor }, { id });
export const deleteDebtor = (id: string): Promise<Answer> => baseService.remove(oneDebtor, { id });

export interface DebtorRequest {
  creditAccountId: Identifier;
  amount: Amount;
  receiveOn: string;
  remarks?: string;
}

/**
 * The `dedupeKey` holds only the debtor's id, so two requests to one debtor have the same key even
 * if their amounts differ.
 */
export const requestMoney = (id: string, request: DebtorRequest): Promise<Answer> =>
  baseService.add({ url: "payments/debtors/{id}/requests", dedupeKey: [id], body: request }, { id });
