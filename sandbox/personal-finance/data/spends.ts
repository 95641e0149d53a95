import { compare, totalIn } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { Spend as AppSpend, SpendPart } from "@/records/personal-finance";
import { accountsOf } from "../../data/accounts";
import { type Entry, ledger } from "../../data/ledger";
import type { User } from "../../data/users";
import { digits } from "../../server/digits";
import { findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import { seed, stored } from "../../server/state";
import { categoriesFor, sorted } from "./spend-categories";

/** The category of a spend, or of a part of one. */
interface Purpose {
  categoryId?: string;
  subcategoryId?: string;
}

export interface Part extends Omit<SpendPart, keyof Purpose>, Purpose {}

export interface Spend extends Omit<AppSpend, keyof Purpose | "accountId" | "splitTransactions">, Purpose {
  /** The account's key. */
  accountId: string;
  splitTransactions?: Part[];
}

/**
 * Categories that customers have chosen for their spends, by the entry's reference number. The bank categorises all others by their
 * descriptions.
 */
const chosen = stored(() => new Map<string, Purpose | { parts: Part[] }>());

/** How many of the ledger's entries each customer's analysis includes. Later ones are only included once a screen asks for that. */
const taken = stored(() => new Map<string, number>());
const atStart = stored(() => ({ count: 0 }));
seed(() => {
  atStart.count = ledger.length;
});

export const takeIn = ({ party }: User): void => void taken.set(party.id.value, ledger.length);

/**
 * The debits of a customer's current and savings accounts that the analysis includes, the newest first. Transfers between these accounts
 * don't count.
 */
export function spendsOf(user: User): Spend[] {
  const own = new Set(accountsOf(user, "CSA").map(({ id }) => id.value));
  const isMoved = (amount: Amount, next?: Entry) =>
    next?.transactionType === "C" &&
    own.has(next.key.accountId) &&
    next.amount.amount === amount.amount &&
    next.amount.currency === amount.currency;
  return ledger
    .slice(0, taken.get(user.party.id.value) ?? atStart.count)
    .filter(({ key, transactionType, amount }, at) => transactionType === "D" && own.has(key.accountId) && !isMoved(amount, ledger[at + 1]))
    .map(({ key, valueDate, description, amount }) => {
      const choice = chosen.get(key.transactionReferenceNumber) ?? sorted(description);
      return {
        transactionReferenceId: key.transactionReferenceNumber,
        subSequenceId: "1",
        valueDate,
        transactionDescription: description,
        accountId: key.accountId,
        transactionAmount: amount,
        ...("parts" in choice ? { splitTransactions: choice.parts } : choice),
      };
    })
    .toSorted((a, b) => b.valueDate.localeCompare(a.valueDate));
}

const spendOf = (user: User, id: string): Spend => findOrRefuse(spendsOf(user), id, "transactionReferenceId");

function checkedPurpose(user: User, { categoryId, subcategoryId }: Purpose): Purpose {
  if (!categoryId) return {};
  const category = findOrRefuse(categoriesFor(user), categoryId, "categoryId");
  if (subcategoryId) findOrRefuse(category.subCategoryList, subcategoryId, "categoryId");
  return { categoryId, subcategoryId };
}

/** Puts a spend, or one part of it, into another category. */
export function recategorise(user: User, id: string, purpose: Purpose, splitId?: string): void {
  const { splitTransactions } = spendOf(user, id);
  const kept = checkedPurpose(user, purpose);
  if (!splitTransactions) {
    if (splitId) refuse("PERN_SPN_0001", "This transaction isn't split.");
    chosen.set(id, kept);
    return;
  }
  const part = findOrRefuse(splitTransactions, splitId ?? "", "splitId");
  chosen.set(id, {
    parts: splitTransactions.map((other) =>
      other === part ? { splitId: part.splitId, transactionAmount: part.transactionAmount, ...kept } : other,
    ),
  });
}

/** Splits a spend into parts that add up to its amount. They replace any earlier parts. */
export function split(user: User, id: string, parts: readonly (Purpose & { transactionAmount: Amount })[]): void {
  const { transactionAmount } = spendOf(user, id);
  const { currency, amount } = transactionAmount;
  const amounts = parts.map((part) => ({ ...part.transactionAmount, amount: Number(part.transactionAmount.amount) }));
  if (amounts.some((part) => part.currency !== currency)) refuse("PERN_SPN_0002", "Invalid Currency");
  if (parts.length < 2 || amounts.some((part) => !(part.amount > 0))) refuse("PERN_SPN_0003", "Please enter a valid amount");
  if (compare(totalIn(currency, amounts).amount, amount, currency)) refuse("PERN_SPN_0004", "The parts must add up to the transaction.");
  chosen.set(id, {
    parts: parts.map((part, at) => ({ splitId: digits(8), transactionAmount: amounts[at]!, ...checkedPurpose(user, part) })),
  });
}

export interface Period {
  /** The first and last day. Without them, the period is open at that end. */
  from?: string | null;
  to?: string | null;
}

export const isWithin = ({ valueDate }: Spend, { from, to }: Period): boolean =>
  (!from || valueDate.slice(0, 10) >= from.slice(0, 10)) && (!to || valueDate.slice(0, 10) <= to.slice(0, 10));

/**
 * The amounts spent in a period, the largest first: by category or, if one is given, by its subcategories. Each currency has a sum of its
 * own.
 */
export function summaryOf(user: User, period: Period, categoryId?: string | null) {
  const categories = categoriesFor(user);
  const sums = new Map<string, { categoryId?: string; categoryName?: string; currency: string; amounts: Amount[] }>();
  for (const spend of spendsOf(user).filter((spend) => isWithin(spend, period)))
    for (const part of spend.splitTransactions ?? [spend]) {
      if (categoryId && part.categoryId !== categoryId) continue;
      const category = categories.find((one) => one.categoryId === part.categoryId);
      const named = categoryId ? category?.subCategoryList.find((one) => one.categoryId === part.subcategoryId) : category;
      const { currency } = part.transactionAmount;
      const key = `${named?.categoryId} ${currency}`;
      const sum = sums.get(key) ?? {
        categoryId: named?.categoryId,
        categoryName: named?.name ?? (categoryId ? "OTHER" : undefined),
        currency,
        amounts: [],
      };
      sum.amounts.push(part.transactionAmount);
      sums.set(key, sum);
    }
  return [...sums.values()]
    .map(({ amounts, ...sum }) => ({ ...sum, totalSpent: totalIn(sum.currency, amounts).amount }))
    .toSorted((a, b) => b.totalSpent - a.totalSpent);
}
