import { joinTexts } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { AccountTransaction } from "@/records/accounts";
import type { FundsRequest, UnclaimedFunds } from "@/records/wallets";

/** The holder of a wallet. */
interface Holder {
  walletId: Pick<Identifier, "value">;
  salutation?: string;
  firstName: string;
  lastName?: string;
  emailId: string;
  mobileNo: string;
  dob?: string;
}

/** Money that a person keeps at the bank without having an account. */
export interface Wallet extends Holder {
  /** May be missing if the wallet is empty. */
  balance?: { availableBalance?: Amount };
}

/** Returns the currency of a wallet's balance or, if there is no balance, the local currency. */
export const currencyOf = ({ balance }: Wallet): string => balance?.availableBalance?.currency ?? localCurrency();

const samples = "design-dashboard/data/wallets";

const ownWallet = { url: "wallets/me", mockedUrl: `${samples}/me` } as const;

const fetchOwn = (): Promise<Pick<Holder, "walletId">> => baseService.fetchWidget(ownWallet);

/** Reads a wallet with its balance. */
const fetchWhole = ({ walletId }: Pick<Holder, "walletId">): Promise<Wallet> =>
  baseService.fetchWidget({ url: "wallets/{walletId}", mockedUrl: `${samples}/me` }, { walletId: walletId.value });

/** Reads the user's own wallet. Null if there is none. */
export async function findWallet(): Promise<Wallet | null> {
  const walletId: Identifier | undefined = await fetchRecord("walletId", { ...ownWallet, optional: 404 });
  return walletId ? fetchWhole({ walletId }) : null;
}

export const fetchWallet = async (): Promise<Wallet> => fetchWhole(await fetchOwn());

/** Returns the ID of the user's wallet, which is part of the addresses below. */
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

/** Reads the wallet's latest transactions, the newest first. Without a number, reads all of them. */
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

/** Reads the requests for money that others have sent to the user. */
export const fetchNotifications = async (): Promise<readonly FundsRequest[]> =>
  fetchOnlyList({ url: "wallets/{walletId}/notifications", mockedUrl: `${samples}/notifications` }, await own());

export const decline = async (notificationId: string): Promise<unknown> =>
  baseService.remove({ url: "wallets/{walletId}/notifications/{notificationId}" }, { ...(await own()), notificationId });

/** Reads the user's own requests for money to which others haven't responded yet. */
export const fetchRequests = async (): Promise<readonly FundsRequest[]> =>
  fetchList("requests", { url: "wallets/{walletId}/requests" }, await own());

export const fetchClaims = async (): Promise<{ received?: UnclaimedFunds[]; sent?: UnclaimedFunds[] }> =>
  baseService.fetch({ url: "wallets/{walletId}/claims" }, await own());

export const claimMoney = async (): Promise<unknown> =>
  baseService.add({ url: "wallets/{walletId}/claims", repeatable: true }, await own());

/** The maximum balance of a wallet, and the maximum amounts for a single payment from it and into it. */
export type Limits = Record<"total" | "debit" | "credit", Amount>;

export const fetchLimits = async (): Promise<Limits> => fetchRecord("limits", { url: "wallets/{walletId}/limits" }, await own());

export const editProfile = async (name: { firstName: string; lastName: string }): Promise<unknown> =>
  baseService.update({ url: "wallets/{walletId}/profile", body: name }, await own());

/** Another wallet holder, by either email address or mobile number. */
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

/** The wallet's balance after a payment. It may be missing. */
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
