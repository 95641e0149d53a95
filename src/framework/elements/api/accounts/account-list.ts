import { observable, reaction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type Account, fetchHoldings, rememberNamesakes } from "@/records/accounts";
import type { CreditCardList } from "@/records/credit-cards";
import type { Deposit } from "@/records/deposits";
import type { Loan } from "@/records/loans";

const version = "cz/v1";

/** What screens choose accounts from. */
type DepositList = `deposit${"" | `?${"" | "status=ACTIVE&"}module=${"RD" | "CON&module=ISL"}`}`;
type LoanList = `loan${"" | `?status=${"ACTIVE" | "CLOSED"}`}`;

type OtherList = `demandDeposit${"" | `?productType=${"CON" | "NRE" | "NRO" | "RFC&excludeBaseCurrency=true"}`}`;

/** A card that pays from its account. */
interface ListedDebitCard {
  cardNo: Identifier;
  cardStatus: "ISSUED" | (string & {});
  cardNickname?: string | null;
  cardHolderName: string;
}

/** An account with its cards. */
export interface CardedAccount extends Account {
  debitCards?: ListedDebitCard[];
}

type Parsed<Item> = readonly Item[] | { accounts: readonly Item[] };

/** Makes the accounts to choose from of a list's answer, where they aren't its `accounts` as they are. It may read more about them. */
// biome-ignore lint/suspicious/noExplicitAny: each list has its own form, which only its parser knows
export type AccountParser<Item> = (answer: any) => Parsed<Item> | Promise<Parsed<Item>>;

/** Cards and securities accounts have no balance that their choice could tell. */
export const tellsBalances = (lists: string | readonly string[]): boolean => [lists].flat().some((list) => !/^(cards|demat)\b/.test(list));

const changes = observable.box(0);

/** An account is called otherwise from now on, or holds something else: the lists that are on the screen are read anew. */
export const accountsChanged = (): void => changes.set(changes.get() + 1);
export const onAccountsChanged = (react: () => void): (() => void) => reaction(() => changes.get(), react);

/** Reads the accounts that may be used for a transaction. `customURL` is their list below "accounts/", `query` what is asked of it. */
export async function fetchAccountList<Item extends Account>(
  customURL: string,
  taskCode?: string,
  parser?: AccountParser<Item>,
  query?: { accountCurrency?: string },
): Promise<readonly Item[]> {
  // Of whom has none, the bank tells no list.
  const told = await fetchAnswer(customURL, { ...query, taskCode: taskCode || undefined });
  const answer = { accounts: [], ...(told as { accounts?: Item[] }) };
  learnAll();
  const parsed = (await parser?.(answer)) ?? answer.accounts;
  return rememberNamesakes("accounts" in parsed ? parsed.accounts : parsed);
}

/** The user's accounts of every kind. */
export const fetchOwnAccounts = async (): Promise<readonly Account[]> =>
  rememberNamesakes(await fetchHoldings({ sample: "accounts/demand-deposit", selfLoader: true }));

let allKnown = false;
onAccountsChanged(() => {
  allKnown = false;
});

/** Two accounts of one masked number may stand in different lists: whoever has chosen one reads in its review which of them it is. */
export async function learnAll(): Promise<void> {
  if (allKnown) return;
  allKnown = true;
  allKnown = !!(await unlessFailed(fetchOwnAccounts));
}

/** Which account a bare number stands for: a request that names it so is read by its masked one. */
export async function fetchIdentifier(accountId: string): Promise<Identifier> {
  const accounts = await unlessFailed(fetchOwnAccounts, []);
  return accounts.find(({ id }) => id.value === accountId)?.id ?? { value: accountId, displayValue: "" };
}

const mockedUrl = "design-dashboard/data/accounts/demand-deposit";

/** What a list tells of its accounts depends on their kind. */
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
  // What this list tells is written down where it is parsed.
  if (path === "demat") return baseService.fetchWidget({ url: "accounts/demat", ...request });
  return baseService.fetchWidget<{ accounts?: Account[] }>({ url: url as `accounts/${OtherList}`, ...request });
}

/** The list of agricultural loans tells what is left to pay as a balance, which a debt may have below zero. */
async function fetchAgriculturalLoans(): Promise<{ accounts: Account[] }> {
  const loans: Account[] = await fetchList("accounts", { url: "agriloan/getloans", version, mockedUrl });
  const owed = (balance: Account["availableBalance"]) => balance && { ...balance, amount: Math.abs(balance.amount) };
  return { accounts: loans.map((loan) => ({ ...loan, outstandingAmount: owed(loan.availableBalance) })) };
}
