import type { Amount, Identifier } from "@/base-models/values";
import { refuse, say } from "../server/refusal";
import { stored } from "../server/state";
import { hasAccess, mayRun } from "./account-access";
import { months } from "./dates";
import { localCurrency } from "./market";
import { identifier, numberOf, type Party, parties } from "./parties";
import type { Account, AccountBase, DemandDeposit, Deposit, Loan, PayoutInstruction } from "./records/accounts";
import { isRelated } from "./relationships";
import type { User } from "./users";

export type { Account, DemandDeposit, Deposit, Loan, PayoutInstruction };

const money = (amount: number, currency = "INR"): Amount => ({ amount, currency });

function base(
  party: Party,
  number: string,
  name: string,
  openedMonthsAgo: number,
  productId: string,
  currency = "INR",
): Omit<AccountBase, "type"> {
  return {
    id: identifier(number),
    partyId: party.id,
    partyName: party.personalDetails.fullName,
    accountNickname: null,
    module: "CON",
    status: "ACTIVE",
    currencyCode: currency,
    branchCode: number.slice(0, 4),
    openingDate: months(-openedMonthsAgo),
    holdingPattern: "SINGLE",
    nomineeRegistered: false,
    productDTO: { productId, name, description: name },
    currentBalance: money(0, currency),
    availableBalance: money(0, currency),
    holdAmount: money(0, currency),
  };
}

export function demandDeposit(
  party: Party,
  number: string,
  name: string,
  more: Partial<DemandDeposit> = {},
  productId = name === "Current Account" ? "190" : "181",
): DemandDeposit {
  const account = base(party, number, name, 40, productId, more.currencyCode);
  account.productDTO.demandDepositProductFacilitiesDTO = { hasATMFacility: true, hasChequeBookFacility: true };
  return { type: "CSA", ddaAccountType: name === "Current Account" ? "CURRENT" : "SAVINGS", ...account, ...more };
}

export function deposit(
  party: Party,
  number: string,
  name: string,
  monthsRun: number,
  monthsLeft: number,
  rate: number,
  more: Partial<Deposit> = {},
) {
  const account: Deposit = {
    type: "TRD",
    ...base(party, number, name, monthsRun, more.module === "RD" ? "251" : "TD01", more.currencyCode),
    depositNumber: "1",
    tenure: { years: Math.floor((monthsRun + monthsLeft) / 12), months: (monthsRun + monthsLeft) % 12, days: 0 },
    principalAmount: money(0, more.currencyCode),
    currentPrincipalAmount: money(0, more.currencyCode),
    maturityAmount: money(0, more.currencyCode),
    maturityDate: months(monthsLeft),
    interestRate: rate,
    rollOverType: more.module === "RD" ? "A" : "I",
    payoutInstructions: [],
    redeemableOnline: true,
    ...more,
  };
  return account;
}

export function loan(
  party: Party,
  number: string,
  name: string,
  monthsRun: number,
  monthsLeft: number,
  rate: number,
  more: Partial<Loan> = {},
): Loan {
  return {
    type: "LON",
    ...base(party, number, name, monthsRun, "LN01", more.currencyCode),
    principalAmount: money(0, more.currencyCode),
    outstandingAmount: money(0, more.currencyCode),
    interestRate: rate,
    maturityDate: months(monthsLeft),
    ...more,
  };
}

/** An account for payments to and from the bank, if it keeps its books in dollars. Otherwise none. */
const inDollars = (party: Party, number: string): DemandDeposit[] =>
  localCurrency() === "USD" ? [demandDeposit(party, number, "Savings Account", { currencyCode: "USD" })] : [];

/** All accounts of the bank. Account numbers start with the branch code. */
export const accounts = stored((): Account[] => {
  const { asha, ravi, nila, kiran, grace, company } = parties;
  return [
    demandDeposit(asha, "100100004121", "Savings Account", { accountNickname: "Household" }),
    demandDeposit(asha, "100100004122", "Salary Account"),
    demandDeposit(asha, "100100004123", "Savings Account", { status: "CLOSED" }),
    deposit(asha, "100130004131", "Term Deposit", 10, 14, 7.1),
    deposit(asha, "100130004132", "Term Deposit", 5, 1, 6.5),
    deposit(asha, "100140004141", "Recurring Deposit", 11, 13, 6.8, { module: "RD" }),
    loan(asha, "100150004151", "Home Loan", 12, 168, 8.6),
    loan(asha, "100150004152", "Vehicle Loan", 12, 24, 9.4),
    loan(asha, "100150004150", "Personal Loan", 40, -4, 11.5, { status: "CLOSED" }),
    demandDeposit(ravi, "100200005271", "Savings Account", { holdingPattern: "JOINT" }),
    deposit(ravi, "100230005273", "Term Deposit", 8, 4, 7.1),
    demandDeposit(nila, "100500006131", "Savings Account"),
    demandDeposit(company, "100300009001", "Current Account", { accountNickname: "Operations" }),
    demandDeposit(company, "100300009002", "Current Account", { accountNickname: "Payroll" }, "201"),
    demandDeposit(company, "100300009003", "Current Account", {
      accountNickname: "Exports",
      currencyCode: "USD",
    }),
    deposit(company, "100330009031", "Term Deposit", 6, 6, 6.9),
    loan(company, "100350009051", "Working Capital Loan", 12, 12, 10.2),
    demandDeposit(kiran, "100400007341", "Savings Account"),
    demandDeposit(grace, "100500009511", "Savings Account", { currencyCode: "USD" }),
    ...inDollars(asha, "100100004124"),
    ...inDollars(ravi, "100200005272"),
    ...inDollars(nila, "100500006132"),
  ];
});

/**
 * The accounts that a user can see: their own or, for a company's users, those of the company and its linked parties that they have access
 * to.
 */
export const accountsOf = <Type extends Account["type"]>(user: User, type?: Type): Extract<Account, { type: Type }>[] =>
  accounts.filter((account) => (!type || account.type === type) && hasAccess(user, account)) as Extract<Account, { type: Type }>[];

/**
 * Finds one of the user's accounts by its key. Refused if there is none of this type, or if it's in another currency than the given one.
 */
export function accountOf<Type extends Account["type"]>(
  user: User,
  number: string,
  type?: Type,
  currency?: string,
): Extract<Account, { type: Type }> {
  const account = accountsOf(user, type).find(({ id }) => id.value === number);
  if (!account) return refuse("PERN_ACC_0001", "This account isn't one of yours.", 404);
  if (currency) checkCurrency(account, currency);
  return account;
}

export function checkCurrency({ currencyCode }: Pick<Account, "currencyCode">, currency: string): void {
  if (currency !== currencyCode) refuse("PERN_PAY_0002", say`The account is in ${currencyCode}.`);
}

const keyIn = (accountId: unknown) => (typeof accountId === "string" ? accountId : (accountId as Identifier | undefined)?.value);

/** True if the user has access to the account, or if the bank has no such account, e.g. for a request without one. */
export function reaches(user: User, accountId: unknown): boolean {
  const account = accounts.find(({ id }) => id.value === keyIn(accountId));
  return !account || hasAccess(user, account);
}

/**
 * A customer's first active current or savings account, in the given currency or in any. It's used if the customer hasn't named an account.
 * Undefined if there is none.
 */
export const firstAccountOf = (partyId: string, currency?: string): Account | undefined =>
  accounts.find(
    (account) =>
      account.partyId.value === partyId &&
      account.type === "CSA" &&
      account.status === "ACTIVE" &&
      (!currency || account.currencyCode === currency),
  );

/** Finds an account of this bank by its number, as people write it. Undefined if there is none. */
export const accountNumbered = (number: string | undefined): Account | undefined => accounts.find(({ id }) => numberOf(id) === number);

/** Refuses a transaction that the user's relationship to an account, or their access to it, doesn't allow. */
export function checkAccess(user: User, taskId: string, accountId: unknown): void {
  const account = accountsOf(user).find(({ id }) => id.value === keyIn(accountId));
  if (!isRelated(user, taskId, account)) refuse("PERN_REL_0002", "Your relationship to this account doesn't allow this transaction.", 403);
  if (account && !mayRun(user, account, taskId))
    refuse("PERN_AAC_0001", say`Your access to account ${account.id.displayValue} doesn't include this transaction.`, 403);
}
