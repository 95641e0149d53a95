import { unlessLate } from "@/base-models/calls/unless-late";
import type { Query } from "@/base-models/request";
import { state } from "@/base-models/service/state";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Spend } from "@/records/personal-finance";
import type { SpentBetween } from "./periods";

/**
 * Has the bank take in what the accounts have spent since it last did. Without it, older spends are shown all the same. Whoever designs a
 * dashboard has none.
 */
export async function takeInSpends(): Promise<void> {
  const request = { url: "expenditures?spendTransactionType=DDA", repeatable: true, selfLoader: true, showMessage: false } as const;
  if (!state.previewing) await unlessLate(() => baseService.add(request));
}

export const fetchSpends = <Asked extends Query>(query: Asked): Promise<readonly Spend[]> =>
  fetchList("categorizedTransactionList", { url: "expenditures", query });

interface Recategorisation {
  transactionReferenceId: string;
  subSequenceId: string;
  splitId: string | null;
  categoryId: string;
  subCategoryId: string | null;
}

export const recategorise = (change: Recategorisation): Promise<unknown> =>
  baseService.update({ url: "expenditures/{transactionId}", body: [change] }, { transactionId: change.transactionReferenceId });

interface SplitElement {
  categoryId: string;
  subcategoryId: string | null;
  transactionAmount: Amount;
}

type Key = Pick<Spend, "transactionReferenceId" | "subSequenceId">;

export const splitSpend = ({ transactionReferenceId, subSequenceId }: Key, splitTransactions: SplitElement[]): Promise<unknown> =>
  baseService.update(
    {
      url: "expenditures/{transactionId}/{subSequenceId}/splitTransactions",
      body: { splitTransactions },
    },
    { transactionId: transactionReferenceId, subSequenceId },
  );

/** What was spent in a category or, without an id, in none. */
export interface SpendSum {
  categoryId?: string | null;
  /** "OTHER" for what belongs to no part of a category. */
  categoryName?: string | null;
  totalSpent: number;
  currency: string;
}

/** The sums of a period by category or, of one category, by its parts. */
export const fetchSums = ({ startDate, endDate }: SpentBetween, categoryId?: string): Promise<readonly SpendSum[]> =>
  fetchList("spendAnalysis", {
    url: "expenditures",
    query: { isSummary: true, startDate, endDate, categoryId: categoryId || undefined },
    mockedUrl: "design-dashboard/data/personal-finance-management/spend-summary",
  });
