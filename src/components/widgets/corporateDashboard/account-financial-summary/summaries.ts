/*
 * Describes how accounts are listed for each supported type: the title, columns, actions and
 * address of the list. The descriptions are plain data in `summaries`, and `listedIn` picks the
 * accounts that belong to one of them. Both rely on the same type codes, which `holdingType`
 * derives from an account. A further type needs an entry here rather than new code for a list.
 */
import type { Amount } from "@/base-models/values";
import type { Column } from "@/framework/elements/api/display/columns";
import { type Banking, type HoldingType, holdingType, type OwnAccount, productName } from "@/records/accounts";
import { nls as overview } from "@/resources/nls/accounts-overview";
import { casa, deposits, loans } from "./texts";

/** An account, as returned in the list. Only some types of account have these members. */
export interface ListedAccount extends OwnAccount {
  /**
   * Shown in the columns for "TRD". Optional, as other accounts lack it.
   */
  maturityAmount?: Amount;
  installmentDetails?: { installmentAmount: Amount };
}

/** The columns, actions and address for the accounts of one type. */
export interface AccountsSummary {
  /**
   * Credit cards or whatever else `holdingType` may return as "CCA" have no entry here, and the
   * compiler rejects one.
   */
  type: Exclude<HoldingType, "CCA">;
  title: string;
  /**
   * A function, because the label of the interest rate depends on the kind of banking.
   */
  columns: (kind: Banking) => Column<ListedAccount>[];
  /** The labels of the actions, by the name of the component that each opens. */
  actions: Record<string, string>;
  /** The address of their list after `accounts/`. */
  path: "demandDeposit" | "deposit" | "loan";
  /** The modules to include, if the same list also contains other accounts. */
  modules?: string[];
}

/**
 * Renamed to the codes that `ddaAccountType` contains, so that the shorthand below yields a lookup
 * table with those keys.
 */
const { savingsAccountLabel: SAVINGS, currentAccountLabel: CURRENT } = overview.accountDetails.labels;
const types: Record<string, string> = { SAVINGS, CURRENT };

/**
 * An empty nickname also falls back to the product name, which `??` wouldn't do.
 */
const nameOf = (account: ListedAccount) => account.accountNickname || productName(account);

const { accountSummary: own } = casa;
const { depositsSummary: deposit } = deposits;
const { accountSummary: loan } = loans;

export const summaries: AccountsSummary[] = [
  {
    type: "CSA",
    title: own.title,
    // Needs no `kind`, as there is no rate among these columns. An account type without a label is
    // shown as its code, and a missing one as an empty text.
    columns: () => [
      { key: "id", label: own.accountNumber },
      { key: "name", label: own.accountName, value: nameOf },
      { key: "type", label: own.accountType, value: ({ ddaAccountType = "" }) => types[ddaAccountType] ?? ddaAccountType },
      { key: "availableBalance", label: own.balance },
    ],
    actions: own.transactions,
    path: "demandDeposit",
  },
  {
    type: "TRD",
    title: deposit.title,
    columns: (kind) => [
      { key: "id", label: deposit.accountNumber },
      { key: "currentPrincipalAmount", label: deposit.principal },
      { key: "interestRate", label: deposit.rates[kind], percentage: true },
      { key: "maturityDate", label: deposit.maturityDate },
      { key: "maturityAmount", label: deposit.maturityBalance },
    ],
    actions: deposits.accountSummary.transactions,
    path: "deposit",
    modules: ["CON", "ISL"],
  },
  {
    type: "RD",
    title: deposit.rdTitle,
    // The instalment is nested in `installmentDetails`, so its column needs a `value` function.
    // These accounts share the path "deposit" with those of type "TRD", and `modules` tells the
    // two lists apart.
    columns: (kind) => [
      { key: "id", label: deposit.accountNumber },
      { key: "installment", label: deposit.installment, value: ({ installmentDetails }) => installmentDetails?.installmentAmount },
      { key: "interestRate", label: deposit.rates[kind], percentage: true },
      { key: "maturityDate", label: deposit.maturityDate },
      { key: "currentPrincipalAmount", label: deposit.currentBalance },
    ],
    actions: deposits.accountSummary.rdTransactions,
    path: "deposit",
    modules: ["RD"],
  },
  {
    type: "LON",
    title: loan.title,
    // Uses the nickname or product name like the first entry, and picks the rate's label by
    // `kind`.
    columns: (kind) => [
      { key: "id", label: loan.accountNumber },
      { key: "name", label: loan.accountName, value: nameOf },
      { key: "interestRate", label: loan.rates[kind], percentage: true },
      { key: "maturityDate", label: loan.maturityDate },
      { key: "outstandingAmount", label: loan.balance },
    ],
    actions: loan.transactions,
    path: "loan",
  },
];

/**
 * Returns a new array in the original order, which is empty if no account has the type. The type
 * is worked out by `holdingType` and not read from a member here.
 */
export const listedIn = (accounts: readonly ListedAccount[], type: AccountsSummary["type"]): ListedAccount[] =>
  accounts.filter((account) => holdingType(account) === type);
