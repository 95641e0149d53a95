import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import type { Amount } from "@/framework/elements/api/display/value";

/** What a spend, or a part of one, was for. */
interface Purpose {
  categoryId?: string | null;
  subcategoryId?: string | null;
  categoryName?: string | null;
  subcategoryName?: string | null;
}

export interface SpendPart extends Purpose {
  splitId: string;
  transactionAmount: Amount;
}

export interface Spend extends Purpose {
  transactionReferenceId: string;
  subSequenceId: string;
  valueDate: string;
  transactionDescription?: string;
  accountId: Identifier;
  transactionAmount: Amount;
  splitTransactions?: SpendPart[] | null;
}

/** Has the bank take in what the accounts have spent since it last did. Without it, older spends are shown all the same. */
export const takeInSpends = (): Promise<unknown> =>
  unlessFailed(() =>
    baseService.add({ url: "expenditures?spendTransactionType=DDA", repeatable: true, selfLoader: true, showMessage: false }),
  );

/** The query is empty or begins with "?". */
export async function fetchSpends(query: string): Promise<readonly Spend[]> {
  const { categorizedTransactionList = [] }: { categorizedTransactionList?: Spend[] } = await baseService.fetch({
    url: `expenditures${query}`,
  });
  return categorizedTransactionList;
}

export interface Recategorisation {
  transactionReferenceId: string;
  subSequenceId: string;
  splitId: string | null;
  categoryId: string;
  subCategoryId: string | null;
}

export const recategorise = (change: Recategorisation): Promise<unknown> =>
  baseService.update(
    { url: "expenditures/{transactionId}", data: JSON.stringify([change]) },
    { transactionId: change.transactionReferenceId },
  );

export interface SplitElement {
  categoryId: string;
  subcategoryId: string | null;
  transactionAmount: Amount;
}

type Key = Pick<Spend, "transactionReferenceId" | "subSequenceId">;

export const splitSpend = ({ transactionReferenceId, subSequenceId }: Key, splitTransactions: SplitElement[]): Promise<unknown> =>
  baseService.update(
    {
      url: "expenditures/{transactionId}/{subSequenceId}/splitTransactions",
      data: JSON.stringify({ splitTransactions }),
    },
    { transactionId: transactionReferenceId, subSequenceId },
  );
