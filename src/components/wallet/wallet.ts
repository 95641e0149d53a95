import { joinTexts } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { AccountTransaction } from "@/records/accounts";
import type { FundsRequest, UnclaimedFunds } from "@/records/wallets";

/** Whose a wallet is. */
interface Holder {
  walletId: Pick<Identifier, "value">;
  salutation?: string;
  firstName: string;
  lastName?: string;
  emailId: string;
  mobileNo: string;
  dob?: string;
}

/** Money that somebody keeps at the bank without an account. */
export interface Wallet extends Holder {
  /** Of an empty one, the bank may say nothing. */
  balance?: { availableBalance?: Amount };
}

/** In which currency a wallet is kept: the bank's own, unless its balance says otherwise. */
export const currencyOf = ({ balance }: Wallet): string => balance?.availableBalance?.currency ?? localCurrency();

const samples = "design-dashboard/data/wallets";

const ownWallet = { url: "wallets/me", mockedUrl: `${samples}/me` } as const;

const fetchOwn = (): Promise<Pick<Holder, "walletId">> => baseService.fetchWidget(ownWallet);

/** A wallet with what is in it. */
const fetchWhole = ({ walletId }: Pick<Holder, "walletId">): Promise<Wallet> =>
  baseService.fetchWidget({ url: "wallets/{walletId}", mockedUrl: `${samples}/me` }, { walletId: walletId.value });

/** The user's own wallet; nothing where there is none. */
export async function findWallet(): Promise<Wallet | null> {
  const walletId: Identifier | undefined = await fetchRecord("walletId", { ...ownWallet, optional: 404 });
  return walletId ? fetchWhole({ walletId }) : null;
}

export const fetchWallet = async (): Promise<Wallet> => fetchWhole(await fetchOwn());

/** Fills the address of what belongs to the user's wallet. */
const own = async () => ({ walletId: (await fetchOwn()).walletId.value });

interface StatementItem {
  transactionDate: string;
  name?: string;
  description?: string;
  comments?: string;
  transactionType: "C" | "D";
  amountInTransactionCurrency: Amount;
  txnRefNumber: string;
}

/** What came into the wallet and left it, the newest first; all of it unless a number is given. */
export async function fetchTransactions(count?: number): Promise<readonly AccountTransaction[]> {
  const items: StatementItem[] = await fetchList(
    "walletFinancialStatementItemDTOs",
    { url: "wallets/{walletId}/transactions", query: { noOfTransactions: count || undefined }, mockedUrl: `${samples}/transactions` },
    await own(),
  );
  return items
    .map(({ transactionDate, name, description, comments, transactionType, amountInTransactionCurrency, txnRefNumber }) => ({
      key: { transactionReferenceNumber: txnRefNumber },
      date: transactionDate,
      description: joinTexts([name, description, comments]),
      transactionType,
      amount: amountInTransactionCurrency,
    }))
    .sort((a, b) => (Date.parse(b.date) || 0) - (Date.parse(a.date) || 0));
}

/** The requests that others have sent to the user. */
export const fetchNotifications = async (): Promise<readonly FundsRequest[]> =>
  fetchOnlyList({ url: "wallets/{walletId}/notifications", mockedUrl: `${samples}/notifications` }, await own());

export const decline = async (notificationId: string): Promise<unknown> =>
  baseService.remove({ url: "wallets/{walletId}/notifications/{notificationId}" }, { ...(await own()), notificationId });

/** The user's own requests that others haven't answered yet. */
export const fetchRequests = async (): Promise<readonly FundsRequest[]> =>
  fetchList("requests", { url: "wallets/{walletId}/requests" }, await own());

export const fetchClaims = async (): Promise<{ received?: UnclaimedFunds[]; sent?: UnclaimedFunds[] }> =>
  baseService.fetch({ url: "wallets/{walletId}/claims" }, await own());

export const claimMoney = async (): Promise<unknown> =>
  baseService.add({ url: "wallets/{walletId}/claims", repeatable: true }, await own());

/** What a wallet can hold, and how much it takes and pays at once. */
export type Limits = Record<"total" | "debit" | "credit", Amount>;

export const fetchLimits = async (): Promise<Limits> => fetchRecord("limits", { url: "wallets/{walletId}/limits" }, await own());

export const editProfile = async (name: { firstName: string; lastName: string }): Promise<unknown> =>
  baseService.update({ url: "wallets/{walletId}/profile", body: name }, await own());

/** Another holder, by the one address that was entered. */
export interface Payee {
  payeeEmail?: string;
  payeeNumber?: string;
}

export const requestFunds = async (request: Payee & { amount: Amount; comments: string }): Promise<Answer> =>
  baseService.add(
    {
      url: "wallets/{walletId}/requests",
      dedupeKey: [request.payeeEmail, request.payeeNumber],
      body: { payeeEmail: null, payeeNumber: null, ...request },
    },
    await own(),
  );

/** What a wallet holds after a payment, if the bank says so. */
export interface Paid {
  availableBalance?: Amount;
}

export const transfer = async (
  payment: (Payee & { amount: Amount; comments: string }) | { notificationId: string },
): Promise<Answer<Paid>> => {
  const { payeeEmail, payeeNumber, notificationId }: Payee & { notificationId?: string } = payment;
  return baseService.add(
    { url: "wallets/{walletId}/transfer", dedupeKey: [payeeEmail, payeeNumber, notificationId], body: payment },
    await own(),
  );
};

export const addFunds = async (load: { debitAccountId: Identifier; amount: Amount; comments: string }): Promise<Answer<Paid>> =>
  baseService.add({ url: "wallets/{walletId}/funds", body: load }, await own());
