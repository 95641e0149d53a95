import { observable, reaction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { patience, unlessLate } from "@/base-models/calls/unless-late";
import { baseService, fetchList } from "@/base-models/service-base";
import { pageSignal } from "@/base-models/session/page-signal";
import type { Identifier } from "@/base-models/values";
import { type Account, fetchHoldings, rememberNamesakes } from "@/records/accounts";
import type { CreditCardList } from "@/records/credit-cards";
import type { Deposit } from "@/records/deposits";
import type { Loan } from "@/records/loans";

const version = "cz/v1";

/** The lists from which screens choose accounts. */
type DepositList = `deposit${"" | `?${"" | "status=ACTIVE&"}module=${"RD" | "CON&module=ISL"}`}`;
type LoanList = `loan${"" | `?status=${"ACTIVE" | "CLOSED"}`}`;

type OtherList = `demandDeposit${"" | `?productType=${"CON" | "NRE" | "NRO" | "RFC&excludeBaseCurrency=true"}`}`;

/** A debit card of an account. */
interface ListedDebitCard {
  cardNo: Identifier;
  cardStatus: "ISSUED" | (string & {});
  cardNickname?: string | null;
  cardHolderName: string;
}

/** An account with its debit cards. */
export interface CardedAccount extends Account {
  debitCards?: ListedDebitCard[];
}

type Parsed<Item> = readonly Item[] | { accounts: readonly Item[] };

/** Returns the accounts to choose from, if they aren't simply the `accounts` of the response. It may read more about them. */
// biome-ignore lint/suspicious/noExplicitAny: each list has its own form, which only its parser knows
export type AccountParser<Item> = (answer: any) => Parsed<Item> | Promise<Parsed<Item>>;

/** True if the accounts of one of these lists have a balance to show. Cards and securities accounts have none. */
export const tellsBalances = (lists: string | readonly string[]): boolean => [lists].flat().some((list) => !/^(cards|demat)\b/.test(list));

const changes = observable.box(0);

/** Call this after an account's name or balance has changed. The lists on the screen are then read again. */
export const accountsChanged = (): void => changes.set(changes.get() + 1);
export const onAccountsChanged = (react: () => void): (() => void) => reaction(() => changes.get(), react);

/**
 * Reads the accounts that may be used for a transaction. `customURL` is the list's address below `accounts/`, and `query` contains further
 * criteria.
 */
export async function fetchAccountList<Item extends Account>(
  customURL: string,
  taskCode?: string,
  parser?: AccountParser<Item>,
  query?: { accountCurrency?: string },
): Promise<readonly Item[]> {
  // If a user has no such accounts, the bank returns no list.
  const told = await fetchAnswer(customURL, { ...query, taskCode: taskCode || undefined });
  const answer = { accounts: [], ...(told as { accounts?: Item[] }) };
  learnAll();
  const parsed = (await parser?.(answer)) ?? answer.accounts;
  return rememberNamesakes("accounts" in parsed ? parsed.accounts : parsed);
}

/** The user's accounts of every kind. */
export const fetchOwnAccounts = async (): Promise<readonly Account[]> =>
  rememberNamesakes(await fetchHoldings({ sample: "accounts/demand-deposit", selfLoader: true }));

/** The page on which the list of all accounts is late. Undefined once it has arrived. */
let lateOn: AbortSignal | undefined;

/**
 * Reads the user's accounts for something that the page can do without, such as a name. The list is empty if that fails or takes longer
 * than 15 seconds. A page waits for a late list only once, even if several of its parts need it.
 */
export async function fetchAccountsUnlessLate(): Promise<readonly Account[]> {
  const page = pageSignal();
  const read = () =>
    unlessFailed(fetchOwnAccounts, []).finally(() => {
      lateOn = undefined;
    });
  const accounts = await unlessLate(read, undefined, page === lateOn ? 0 : patience);
  if (!accounts) lateOn = page;
  return accounts ?? [];
}

let allKnown = false;
onAccountsChanged(() => {
  allKnown = false;
});

/**
 * Reads all accounts of the user, but only once. Two accounts with the same masked number may be in different lists, and a review has to
 * show which of them was chosen.
 */
export async function learnAll(): Promise<void> {
  if (allKnown) return;
  allKnown = true;
  allKnown = !!(await unlessFailed(fetchOwnAccounts));
}

/**
 * Returns the identifier of an account, for requests that only contain its full number. The masked number is empty if the account isn't
 * found in time.
 */
export async function fetchIdentifier(accountId: string): Promise<Identifier> {
  const accounts = await fetchAccountsUnlessLate();
  return accounts.find(({ id }) => id.value === accountId)?.id ?? { value: accountId, displayValue: "" };
}

const mockedUrl = "design-dashboard/data/accounts/demand-deposit";

/** Reads a list. What it contains depends on the kind of accounts. */
function fetchAnswer(path: string, query: { accountCurrency?: string; taskCode?: string }): Promise<object> {
  const url = `accounts/${path}` as const;
  const request = { query, version, mockedUrl } as const;
  if (path === "agriloan/getloans") return fetchAgriculturalLoans();
  if (path.startsWith("deposit"))
    return baseService.fetchWidget<{ accounts?: Deposit[] }>({ url: url as `accounts/${DepositList}`, ...request });
  if (path.startsWith("loan")) return baseService.fetchWidget<{ accounts?: Loan[] }>({ url: url as `accounts/${LoanList}`, ...request });
  if (path.startsWith("cards/credit"))
    return baseService.fetchWidget<CreditCardList>({ url: url as "accounts/cards/credit?expand=ALL", ...request });
  if (path === "demandDeposit?expand=DEBITCARDS")
    return baseService.fetchWidget<{ accounts?: CardedAccount[] }>({ url: "accounts/demandDeposit?expand=DEBITCARDS", ...request });
  // The parser of this list defines what it contains.
  if (path === "demat") return baseService.fetchWidget({ url: "accounts/demat", ...request });
  return baseService.fetchWidget<{ accounts?: Account[] }>({ url: url as `accounts/${OtherList}`, ...request });
}

/**
 * Returns the agricultural loans. The bank's list has the amount that is left to pay as `availableBalance`, which may be negative, so it's
 * copied to `outstandingAmount` without the sign.
 */
async function fetchAgriculturalLoans(): Promise<{ accounts: Account[] }> {
  const loans: Account[] = await fetchList("accounts", { url: "agriloan/getloans", version, mockedUrl });
  const owed = (balance: Account["availableBalance"]) => balance && { ...balance, amount: Math.abs(balance.amount) };
  return { accounts: loans.map((loan) => ({ ...loan, outstandingAmount: owed(loan.availableBalance) })) };
}
