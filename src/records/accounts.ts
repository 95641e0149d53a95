import { PartialResult, readLists } from "@/base-models/calls/reading";
import { rounded, totalIn, unknownAmount } from "@/base-models/money";
import type { CallOptions } from "@/base-models/request";
import { fetchList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { cardDebt, fetchCreditCards, isPrimaryCard, listedCreditCards, wholeCard } from "@/records/credit-cards";
import { fetchRatesInto } from "@/records/currencies";
import { knowApart } from "@/records/namesakes";

/** What a bill can be paid from. */
export type SourceKind = "CASA" | "CREDITCARD" | "DEBITCARD";

/** Current and savings accounts, deposits, recurring deposits, loans, credit cards. */
export type HoldingType = "CSA" | "TRD" | "RD" | "LON" | "CCA";

/** Conventional or Islamic banking, or a recurring deposit. */
export type AccountModule = "CON" | "ISL" | "RD";

/** What the bank's lists tell of an account, a deposit, a loan or a card. */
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

/** What kind of account it is, in the bank's words: some of its lists have the product's name, others describe it. */
export const productName = ({ productDTO }: Pick<Account, "productDTO">): string | undefined => productDTO?.description ?? productDTO?.name;

/** Accounts that share a masked number are told apart wherever one is shown, once they were read. */
export function rememberNamesakes<Item extends Account>(accounts: readonly Item[]): readonly Item[] {
  for (const account of accounts) knowApart(account.id, account.accountNickname || productName(account) || account.partyName);
  return accounts;
}

interface DemandDepositCriteria {
  /** Asks for the accounts that may be used for a task. */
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

/** Whether an account is a conventional one or keeps to Islamic law, which has words of its own for what it earns and costs. */
export const bankingOf = ({ module }: Pick<Account, "module">): Banking => (module === "ISL" ? "ISL" : "CON");

/** Of which of the two there are accounts. */
export const bankingsOf = (accounts: readonly Pick<Account, "module">[]): Banking[] =>
  (["CON", "ISL"] as const).filter((banking) => accounts.some((account) => bankingOf(account) === banking));

/** An account or card with what it holds or, below zero, owes. */
export interface Holding extends Account {
  type: HoldingType;
  name: string;
  interestRate?: number;
  /** Of a card, what its last statement asks for. */
  totalAmountDue?: Amount;
  balance: Amount;
  /** The balance in the local currency, if its rate is known. */
  local?: Amount;
}

/** As the bank lists the customer's own accounts: recurring deposits among the deposits. */
export interface OwnAccount extends Account {
  type: "CSA" | "TRD" | "LON";
  interestRate?: number;
}

/** A line of an account's statement. */
export interface AccountTransaction {
  key: { transactionReferenceNumber: string };
  date: string;
  description: string;
  /** Credit or debit. */
  transactionType: "C" | "D";
  amount: Amount;
  /** What the account held afterwards. */
  runningBalance?: Amount;
}

export type StatementEntry = Omit<AccountTransaction, "date"> & { date?: string; valueDate?: string };

const entrySample = "design-dashboard/data/accounts/recent-account-transactions";

/** What stands in a statement, the newest first. The bank dates an entry by when it was booked or by when it counts. */
export const datedEntries = (items: readonly StatementEntry[]): readonly AccountTransaction[] =>
  items.map(({ date, valueDate = "", ...entry }) => ({ ...entry, date: date ?? valueDate }));

interface EntryCriteria {
  /** The latest entries, the current period, the previous month or quarter, or the dates given. */
  searchBy: "LNT" | "CPR" | "L1M" | "LQT" | "SPD";
  fromDate?: string;
  toDate?: string;
  /** All, credits, debits. */
  transactionType?: "A" | "C" | "D";
  /** How many the latest ones are. */
  noOfTransactions?: number | "";
  locale?: string;
}

/** An account's kind, as addresses name it. */
export type AccountPath = "demandDeposit" | "deposit" | "loan" | (string & {});

/** The entries of an account's statement that a query asks for. */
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

/** The last ones, as widgets show them. */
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

/** Where a widget's accounts come from: the version of the list, and the sample that a dashboard's designer sees. */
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

/** What counts goes by the kind of account: some banks tell every amount of each, those that it doesn't have as zero. */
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

/** An add-on card has no account of its own: what it owes stands in the primary card's. */
const countingCards = listedCreditCards((card) => isPrimaryCard(card) && card.cardStatus !== "CLD");

/** Credit cards, with what is owed on them as a debt. */
async function cardHoldings({ sample, showMessage = false }: Source = {}): Promise<Found[]> {
  const answer = await fetchCreditCards(sample, { showMessage });
  const partyId = { value: answer.associatedParty, displayValue: answer.associatedParty };
  const cards = await Promise.all(countingCards(answer).map(wholeCard));
  return cards.map((card) => {
    const { amount, currency } = cardDebt(card);
    return { ...holdingOf({ ...card, partyId, type: "CCA" }), balance: { amount: 0 - amount, currency } };
  });
}

/** The lists of the customer's own accounts and cards. */
export const ownLists = (accounts?: Source, cards?: Source): [accounts: Promise<Found[]>, cards: Promise<Found[]>] => [
  fetchHoldings(accounts).then((found) => found.map((account) => holdingOf({ ...account, type: holdingType(account) }))),
  cardHoldings(cards),
];

/** Adds to each balance what it is in the local currency. */
async function inLocalCurrency<One extends Found>(
  localCurrency: string,
  read: readonly One[] | PartialResult<readonly One[]>,
): Promise<(One & Holding)[] | PartialResult<(One & Holding)[]>> {
  const found = read instanceof PartialResult ? read.value : read;
  const branch = found.find(({ branchCode }) => branchCode)?.branchCode ?? "";
  const currencies = found.map(({ balance }) => balance.currency);
  const rates = await fetchRatesInto(localCurrency, currencies, branch);
  const all = found.map((one) => {
    const rate = rates.get(one.balance.currency);
    return { ...one, local: rate && { amount: rounded(one.balance.amount * rate, localCurrency), currency: localCurrency } };
  }) as (One & Holding)[];
  if (read instanceof PartialResult)
    return new PartialResult(
      all,
      read.whole?.then((whole) => inLocalCurrency(localCurrency, whole)),
    );
  return all.some(({ local }) => !local) ? new PartialResult(all) : all;
}

/**
 * Joins what was found, each balance also in the local currency. A list that fails doesn't take the others with it, nor does a rate: what it
 * is for is listed, and only the sums lack it until it can be read.
 */
export const holdingsIn = async <One extends Found>(
  localCurrency: string,
  lists: readonly Promise<readonly One[]>[],
): Promise<(One & Holding)[] | PartialResult<(One & Holding)[]>> => inLocalCurrency(localCurrency, await readLists(lists));

/** All that they hold together, less what they owe. */
export const netWorthOf = (holdings: readonly Pick<Holding, "local">[], currency: string): Amount =>
  totalIn(
    currency,
    holdings.map(({ local }) => local),
  );
