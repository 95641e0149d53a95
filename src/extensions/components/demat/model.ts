/*
 * Defines the demat records and the calls that fetch them. Calls about one account take an
 * `Account` and put its `id.value` into the url, whereas the searches take the criteria of a form.
 * `dematChoice` makes the first kind possible, as it turns demat accounts into `Account` objects
 * whose `id` is the account number.
 */
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { Account } from "@/records/accounts";

/**
 * Shared by all calls in this model, so changing it moves them together.
 */
const version = "cz/v1";

export interface DematAccount {
  dpId: string;
  accountNumber: Identifier;
  firstHolder: string;
  secondHolder?: string;
  thirdHolder?: string;
  accountStatus: string;
}

interface DematAccounts {
  dematAccounts?: DematAccount[];
}

/**
 * Needs no arguments, so screens can hand it over as it is, to `reading`, `useReading` or a
 * search's `lists`.
 */
export const fetchDematAccounts = (): Promise<readonly DematAccount[]> => fetchList("dematAccounts", { url: "accounts/demat", version });

/** Makes a field for accounts offer the customer's demat accounts. */
export const dematChoice = {
  customURL: "demat",
  // Keeps all demat fields and adds those that an `Account` needs. This is why the bill's screen
  // can show the DPID and the holders from the chosen account, without another call. If the answer
  // has no `dematAccounts`, the result is an empty array.
  parser: ({ dematAccounts }: DematAccounts): (DematAccount & Account)[] =>
    (dematAccounts ?? []).map((account) => ({
      ...account,
      id: account.accountNumber,
      partyName: account.firstHolder,
      currencyCode: "",
    })),
};

interface BankAccount {
  number: Identifier;
  description: string;
  information: string;
  bankName: string;
  bankBranch?: string;
  bankAddress?: string;
  micrCode: string;
}

export interface DematDetails extends DematAccount {
  firstHolderFather?: string;
  firstHolderAddress?: string;
  secondHolderFather?: string;
  thirdHolderFather?: string;
  billingAccount?: BankAccount;
  dividendAccount?: BankAccount;
  nominee?: { relationship: string; name: string; address: string };
  /** Only for non-resident holders. */
  nri?: { referenceNumber: string; approvalDate: string };
}

/**
 * `id` stands for the demat account number here, so the argument has to be an account that
 * `dematChoice` produced.
 */
export const fetchDematDetails = ({ id }: Account): Promise<DematDetails> =>
  fetchRecord("dematAccountDetails", { url: "accounts/demat/{accountNumber}", version }, { accountNumber: id.value });

export interface SecurityHolding {
  isin: string;
  companyName: string;
  scripType: string;
  quantity: number;
  marketRate: Amount;
  marketValue: Amount;
  statusDescription: string;
  remarks?: string;
}

interface SecurityHoldings {
  freeBalance: readonly SecurityHolding[];
  /** Securities that aren't in the account yet, as they are still on paper. */
  pendingBalance: readonly SecurityHolding[];
}

/**
 * The answer has two lists side by side, so this calls `baseService.fetch` and names both, where
 * `fetchList` takes the name of one.
 */
export const fetchSecurityHoldings = ({ id }: Account): Promise<SecurityHoldings> =>
  baseService.fetch(
    { url: "accounts/demat/{accountNumber}/holdings", version, lists: ["freeBalance", "pendingBalance"] },
    { accountNumber: id.value },
  );

interface DematBill {
  billDate: string;
  billingMonth: string;
  openingBalance: Amount;
  transactionCharges: Amount;
  dematCharges: Amount;
  otherCharges: Amount;
  interest: Amount;
  serviceTax: Amount;
  cess: Amount;
  amountDebited: Amount;
  credits: Amount;
  netBalance: Amount;
  /**
   * May be missing, in which case the bill's screen shows an empty table.
   */
  transactions?: readonly { amount: Amount; direction: string; dueDate: string; remarks?: string }[];
}

export const fetchBill = ({ id }: Account): Promise<DematBill> =>
  fetchRecord("bill", { url: "accounts/demat/{accountNumber}/bill", version }, { accountNumber: id.value });

/**
 * The criteria exactly as the form holds them, hence all strings. `accountNumber` is the `value`
 * of the account's identifier, since it goes into the url. `isin` may still have spaces or
 * lower-case letters, which `fetchDematLines` removes or converts.
 */
export interface DematSearch {
  accountNumber: string;
  isin: string;
  fromDate: string;
  toDate: string;
}

/** `requests` are requests to credit paper certificates to the account. */
export type DematList = "transactions" | "instructions" | "requests";

/** Returns the account's transactions, instructions or requests that match the criteria. */
export const fetchDematLines = <Line>(list: DematList, { accountNumber, isin, fromDate, toDate }: DematSearch): Promise<readonly Line[]> =>
  fetchList(
    "lines",
    { url: "accounts/demat/{accountNumber}/{list}", query: { isin: isin.trim().toUpperCase(), fromDate, toDate }, version },
    { accountNumber, list },
  );

export interface Security {
  isin: string;
  companyName: string;
  shortName: string;
  marketRate: Amount;
  marketRateDate: string;
  registrarCode: string;
  registrarName: string;
  registrarPhone?: string;
  registrarFax?: string;
}

/**
 * Trims the ISIN and converts it to upper case, so " ine900a01011 " is sent as "INE900A01011".
 * Callers can pass on what the user typed.
 */
export const fetchSecurities = ({ isin }: { isin: string }): Promise<readonly Security[]> =>
  fetchList("securities", {
    url: "demat/securities",
    query: { isin: isin.trim().toUpperCase() },
    version,
  });
