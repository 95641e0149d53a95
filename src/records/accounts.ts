import { PartialResult, readLists } from "@/base-models/calls/reading";
import { rounded, totalIn, unknownAmount } from "@/base-models/money";
import type { CallOptions } from "@/base-models/request";
import { fetchList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { cardDebt, fetchCreditCards, isPrimaryCard, listedCreditCards, wholeCard } from "@/records/credit-cards";
import { fetchRatesInto } from "@/records/currencies";
import { knowApart } from "@/records/namesakes";

/** The source of a bill payment: a current or savings account, a credit card or a debit card. */
export type SourceKind = "CASA" | "CREDITCARD" | "DEBITCARD";

/** `CSA`: current and savings accounts, `TRD`: term deposits, `RD`: recurring deposits, `LON`: loans, `CCA`: credit cards. */
export type HoldingType = "CSA" | "TRD" | "RD" | "LON" | "CCA";

/** `CON`: conventional banking, `ISL`: Islamic banking, `RD`: a recurring deposit. */
export type AccountModule = "CON" | "ISL" | "RD";

/** An account, a deposit, a loan or a card, as returned in lists. */
export interface Account {
  id: Identifier;
  partyId?: Identifier;
  partyName: string;
  accountNickname?: string | null;
  currencyCode: string;
  branchCode?: string;
  module?: AccountModule;
  holdingPattern?: "SINGLE" | "JOINT";
  ddaAccountType?: "SAVINGS" | "CURRENT" | (string & {});
  status?: "ACTIVE" | "CLOSED" | (string & {});
  productDTO?: {
    productId: string;
    name?: string;
    description?: string;
    demandDepositProductFacilitiesDTO?: { hasATMFacility?: boolean; hasChequeBookFacility?: boolean };
  };
  availableBalance?: Amount;
  holdAmount?: Amount;
  principalAmount?: Amount;
  currentPrincipalAmount?: Amount;
  outstandingAmount?: Amount;
  maturityDate?: string;
}

/** Returns the product's description or, if there is none, its name. The bank's lists differ in which of them they contain. */
export const productName = ({ productDTO }: Pick<Account, "productDTO">): string | undefined => productDTO?.description ?? productDTO?.name;

/**
 * Remembers a name for each account, and returns the accounts. If two accounts have the same masked number, it's shown together with this
 * name everywhere.
 */
export function rememberNamesakes<Item extends Account>(accounts: readonly Item[]): readonly Item[] {
  for (const account of accounts) knowApart(account.id, account.accountNickname || productName(account) || account.partyName);
  return accounts;
}

interface DemandDepositCriteria {
  /** Code of the task that the accounts have to be usable for. */
  taskCode?: string;
  status?: "CLOSED";
  expand?: "DEBITCARDS";
}

/** The current and savings accounts. */
export const fetchDemandDeposits = async <Item extends Account>(
  { taskCode, status, expand }: DemandDepositCriteria = {},
  mockedUrl?: string,
): Promise<readonly Item[]> =>
  rememberNamesakes(await fetchList<Item>("accounts", { url: "accounts/demandDeposit", query: { taskCode, status, expand }, mockedUrl }));

export type Banking = "CON" | "ISL";

/**
 * Returns whether an account is conventional or Islamic. Islamic banking has its own terms for earnings and costs, e.g. "profit" instead of
 * "interest".
 */
export const bankingOf = ({ module }: Pick<Account, "module">): Banking => (module === "ISL" ? "ISL" : "CON");

/** Returns which of the two kinds of banking these accounts belong to. */
export const bankingsOf = (accounts: readonly Pick<Account, "module">[]): Banking[] =>
  (["CON", "ISL"] as const).filter((banking) => accounts.some((account) => bankingOf(account) === banking));

/** An account or card with its balance, which is negative for debts. */
export interface Holding extends Account {
  type: HoldingType;
  name: string;
  interestRate?: number;
  /** For credit cards: the amount due according to the last statement. */
  totalAmountDue?: Amount;
  balance: Amount;
  /** The balance in the local currency. Its amount is unknown if the exchange rate couldn't be read. */
  local: Amount;
}

/** One of the customer's own accounts. Recurring deposits are listed among the deposits: their type is `TRD`, their module `RD`. */
export interface OwnAccount extends Account {
  type: "CSA" | "TRD" | "LON";
  interestRate?: number;
}

/** A line of an account's statement. */
export interface AccountTransaction {
  key: { transactionReferenceNumber: string };
  date: string;
  description: string;
  /** `C`: credit, `D`: debit. */
  transactionType: "C" | "D";
  amount: Amount;
  /** The balance after this transaction. */
  runningBalance?: Amount;
}

export type StatementEntry = Omit<AccountTransaction, "date"> & { date?: string; valueDate?: string };

const entrySample = "design-dashboard/data/accounts/recent-account-transactions";

/**
 * Gives each entry of a statement a date: its booking date or, if the bank returns none, its value date. The order stays as the bank
 * returns it, the newest first.
 */
export const datedEntries = (items: readonly StatementEntry[]): readonly AccountTransaction[] =>
  items.map(({ date, valueDate = "", ...entry }) => ({ ...entry, date: date ?? valueDate }));

interface EntryCriteria {
  /**
   * `LNT`: the latest entries, `CPR`: the current period, `L1M`: the previous month, `LQT`: the previous quarter, `SPD`: the given dates.
   */
  searchBy: "LNT" | "CPR" | "L1M" | "LQT" | "SPD";
  fromDate?: string;
  toDate?: string;
  /** `A`: all, `C`: credits, `D`: debits. */
  transactionType?: "A" | "C" | "D";
  /** Number of entries, if the latest ones are requested. */
  noOfTransactions?: number | "";
  locale?: string;
}

/** The type of an account, as it's written in request addresses. */
export type AccountPath = "demandDeposit" | "deposit" | "loan" | (string & {});

/** Reads the entries of an account's statement that match the query. */
export const fetchAccountStatement = async (
  type: AccountPath,
  accNo: string,
  query: EntryCriteria,
  how?: CallOptions,
): Promise<readonly AccountTransaction[]> =>
  datedEntries(
    await fetchList(
      "items",
      { url: "accounts/{type}/{accNo}/transactions", query: { ...query }, ...how, mockedUrl: entrySample },
      { type, accNo },
    ),
  );

/** Reads the latest entries of an account's statement, for widgets. */
export const fetchLatestEntries = (
  type: AccountPath,
  accNo: string,
  count: number,
  locale?: string,
): Promise<readonly AccountTransaction[]> =>
  fetchAccountStatement(type, accNo, { searchBy: "LNT", noOfTransactions: count, locale }, { showMessage: false, selfLoader: true });

/** The transactions of an account at another bank. */
export const fetchExternalStatement = async (accNo: string, accountType: string, externalBankCode: string) =>
  datedEntries(
    await fetchList(
      "items",
      {
        url: "externalBankAccounts/{accNo}/transactions",
        query: { externalBankCode, locale: "en", accountType },
        showMessage: false,
        selfLoader: true,
        mockedUrl: "design-dashboard/data/accounts/recent-account-activity",
      },
      { accNo },
    ),
  );

/**
 * How a widget reads its accounts: the version of the bank's address, and the sample data that is shown while a dashboard is being
 * designed.
 */
interface Source {
  version?: "v1" | "cz/v1";
  sample?: string;
  showMessage?: boolean;
  selfLoader?: boolean;
}

export const fetchHoldings = ({
  version = "v1",
  sample = "accounts/financial-summary/accounts",
  showMessage = false,
  selfLoader,
}: Source = {}): Promise<OwnAccount[]> =>
  fetchList("accounts", { url: "accounts", version, showMessage, selfLoader, mockedUrl: `design-dashboard/data/${sample}` });

export const holdingType = ({ type, module }: OwnAccount): HoldingType => (module === "RD" ? "RD" : type);

/**
 * Returns the balance of an account, which is negative for loans and credit cards with a debt. The type of account decides which amount
 * counts, since some banks return all amounts for every account, with zero for those that don't apply.
 */
function signedBalance({
  type,
  outstandingAmount,
  currentPrincipalAmount,
  availableBalance,
  currencyCode,
}: Account & { type: HoldingType }) {
  if (outstandingAmount && (type === "LON" || type === "CCA")) return { ...outstandingAmount, amount: -outstandingAmount.amount };
  return (type === "CSA" ? availableBalance : (currentPrincipalAmount ?? availableBalance)) ?? unknownAmount(currencyCode);
}

type Found = Omit<Holding, "local">;

export const holdingOf = <One extends Account & { type: HoldingType }>(account: One): One & Found => ({
  ...account,
  name: account.accountNickname || productName(account) || account.partyName,
  balance: signedBalance(account),
});

/**
 * Returns the primary cards that aren't closed. Add-on cards have no account of their own: what they owe is included in the primary card's.
 */
const countingCards = listedCreditCards((card) => isPrimaryCard(card) && card.cardStatus !== "CLD");

/** Reads the credit cards, with their debts as negative balances. */
async function cardHoldings({ sample, showMessage = false }: Source = {}): Promise<Found[]> {
  const answer = await fetchCreditCards(sample, { showMessage });
  const partyId = { value: answer.associatedParty, displayValue: answer.associatedParty };
  const cards = await Promise.all(countingCards(answer).map(wholeCard));
  return cards.map((card) => {
    const { amount, currency } = cardDebt(card);
    return { ...holdingOf({ ...card, partyId, type: "CCA" }), balance: { amount: 0 - amount, currency } };
  });
}

/** Starts to read the customer's own accounts and credit cards. Returns a promise for each of the two lists. */
export const ownLists = (accounts?: Source, cards?: Source): [accounts: Promise<Found[]>, cards: Promise<Found[]>] => [
  fetchHoldings(accounts).then((found) => found.map((account) => holdingOf({ ...account, type: holdingType(account) }))),
  cardHoldings(cards),
];

/**
 * Adds the value of each balance in the local currency. If a rate is missing, this value is unknown, and the result is partial. Rates are
 * missing after 15 seconds, until they arrive. If `waits` is true, they are awaited.
 */
async function inLocalCurrency<One extends Found>(
  localCurrency: string,
  read: readonly One[] | PartialResult<readonly One[]>,
  waits = false,
): Promise<(One & Holding)[] | PartialResult<(One & Holding)[]>> {
  const found = read instanceof PartialResult ? read.value : read;
  const branch = found.find(({ branchCode }) => branchCode)?.branchCode ?? "";
  const currencies = found.map(({ balance }) => balance.currency);
  const rates = await fetchRatesInto(localCurrency, currencies, branch, waits);
  const all = found.map((one) => {
    const rate = rates.get(one.balance.currency) ?? Number.NaN;
    return { ...one, local: { amount: rounded(one.balance.amount * rate, localCurrency), currency: localCurrency } };
  }) as (One & Holding)[];
  if (read instanceof PartialResult)
    return new PartialResult(
      all,
      read.whole?.then((whole) => inLocalCurrency(localCurrency, whole)),
    );
  if (currencies.every((currency) => rates.has(currency))) return all;
  return new PartialResult(all, waits ? undefined : inLocalCurrency(localCurrency, found, true));
}

/**
 * Joins lists of accounts, and adds the value of each balance in the local currency. If one list can't be read, the others are still
 * returned. If a rate can't be read, its accounts are returned all the same, and only their totals are unknown.
 */
export const holdingsIn = async <One extends Found>(
  localCurrency: string,
  lists: readonly Promise<readonly One[]>[],
): Promise<(One & Holding)[] | PartialResult<(One & Holding)[]>> => inLocalCurrency(localCurrency, await readLists(lists));

/** Returns the total of all balances in the local currency: assets less debts. */
export const netWorthOf = (holdings: readonly Pick<Holding, "local">[], currency: string): Amount =>
  totalIn(
    currency,
    holdings.map(({ local }) => local),
  );
