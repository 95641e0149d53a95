import { unlessLate } from "@/base-models/calls/unless-late";
import type { Query } from "@/base-models/request";
import { state } from "@/base-models/service/state";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Spend } from "@/records/personal-finance";
import type { SpentBetween } from "./periods";

/**
 * Makes the bank add the latest spending of the customer's accounts. If this fails, the app still shows the earlier spending. Not used
 * while a dashboard is being designed.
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

/** The total spending in a category. Without an ID, it's the spending without a category. */
export interface SpendSum {
  categoryId?: string | null;
  /** `OTHER` for spending that belongs to no subcategory. */
  categoryName?: string | null;
  totalSpent: number;
  currency: string;
}

/** Reads the total spending in a period, either by category or, for one category, by subcategory. */
export const fetchSums = ({ startDate, endDate }: SpentBetween, categoryId?: string): Promise<readonly SpendSum[]> =>
  fetchList("spendAnalysis", {
    url: "expenditures",
    query: { isSummary: true, startDate, endDate, categoryId: categoryId || undefined },
    mockedUrl: "design-dashboard/data/personal-finance-management/spend-summary",
  });
