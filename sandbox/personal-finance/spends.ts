/*
 * Lets retail customers list, summarise, categorise and split their spends. A POST runs takeIn to
 * bring spends in, and the other routes read or change what spendsOf holds. The listing filters by
 * account, period and category and then adds the category names, which the spends themselves don't
 * carry.
 */
import { accountOf } from "../data/accounts";
import { where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put } from "../server/resource";
import { listOf } from "../server/shape";
import { categoriesFor } from "./data/spend-categories";
import { isWithin, recategorise, type Spend, spendsOf, split, summaryOf, takeIn } from "./data/spends";

/** True if a transaction, or any part of it, has a category that the query asks for. */
function isOf({ splitTransactions, ...spend }: Spend, query: URLSearchParams): boolean {
  // A transaction that isn't split counts as its own single part, so the tests below cover both
  // cases.
  const parts = splitTransactions ?? [spend];
  // Takes precedence: a categoryId in the same query is then ignored.
  if (query.get("fetchUncategorizedTransactions") === "true") return parts.some(({ categoryId }) => !categoryId);
  const wanted = query.get("categoryId");
  if (!wanted) return true;
  const subs = query.getAll("subCategoryId");
  const withoutSub = query.get("fetchUnsubcategorizedTransactions") === "true";
  // With no sub-category asked for, the category alone decides. With subCategoryId=A, only parts
  // in A match; with fetchUnsubcategorizedTransactions=true as well, parts without a sub-category
  // match too. The flag on its own finds just those. Category and sub-category must fit the same
  // part.
  return parts.some(
    ({ categoryId, subcategoryId }) =>
      categoryId === wanted && ((!subs.length && !withoutSub) || (subcategoryId ? subs.includes(subcategoryId) : withoutSub)),
  );
}

export default by(
  ["RETAIL"],
  [
    get("expenditures", ({ user, query }) => {
      const period = { from: query.get("startDate"), to: query.get("endDate") };
      const categories = categoriesFor(user);
      // Adds names to a spend or to one part of a split. A sub-category that isn't found within
      // the category is returned as undefined, not as the stored id.
      const named = <Of extends { categoryId?: string; subcategoryId?: string }>(one: Of) => {
        const category = categories.find(({ categoryId }) => categoryId === one.categoryId);
        const sub = category?.subCategoryList.find(({ categoryId }) => categoryId === one.subcategoryId);
        return { ...one, categoryName: category?.name, subcategoryId: sub?.categoryId, subcategoryName: sub?.name };
      };
      return {
        categorizedTransactionList: where(spendsOf(user), query, "accountId")
          .filter((spend) => isWithin(spend, period) && isOf(spend, query))
          .map((spend) => ({
            ...named(spend),
            accountId: accountOf(user, spend.accountId).id,
            splitTransactions: spend.splitTransactions?.map(named),
          })),
      };
    }),
    get("expenditures?isSummary=true", ({ user, query }) => ({
      spendAnalysis: summaryOf(user, { from: query.get("startDate"), to: query.get("endDate") }, query.get("categoryId")),
    })),
    post("expenditures?spendTransactionType=DDA", ({ user }) => takeIn(user)),

    put(
      "expenditures/{transactionId}",
      listOf({ transactionReferenceId: "text", subSequenceId: "text", "splitId?": "text", categoryId: "text", "subCategoryId?": "text" }),
      ({ user, transactionId, body }) => {
        for (const { transactionReferenceId, splitId, categoryId, subCategoryId } of body) {
          // Each entry repeats the transaction's id, which has to agree with the path.
          if (transactionReferenceId !== transactionId) refuse("PERN_SPN_0005", "This isn't the transaction requested.");
          // A splitId limits the change to one part of the transaction. The request spells
          // subCategoryId differently from the stored spend, so it is renamed here.
          recategorise(user, transactionId, { categoryId, subcategoryId: subCategoryId }, splitId);
        }
      },
    ),
    put(
      "expenditures/{transactionId}/{subSequenceId}/splitTransactions",
      { splitTransactions: listOf({ "categoryId?": "text", "subcategoryId?": "text", transactionAmount: "amount" }) },
      ({ user, transactionId, body }) => split(user, transactionId, body.splitTransactions),
    ),
  ],
);
