/*
 * Produces four reports from the list of wallets. Three of them can be narrowed by the holder's
 * email address and mobile number, while the creation report looks at the opening day alone. They
 * share the columns that identify a wallet, and differ in which date has to fall in the requested
 * period.
 */
import { holderName, kycStatuses, type Wallet, wallets } from "../../data/wallets";
import { type Asked, type Content, during, is } from "./asked";

const isHolder =
  ({ emailId, mobileNo }: Asked) =>
  (wallet: Wallet) =>
    is(wallet.emailId, emailId) && is(wallet.mobileNo, mobileNo);

const holderOf = (wallet: Wallet) => {
  const { walletId, emailId, mobileNo } = wallet;
  return { walletId, holder: holderName(wallet), emailId, mobileNo };
};

export const walletKyc: Content = (asked) =>
  wallets
    .filter(isHolder(asked))
    .filter(({ kycStatus, openedOn }) => is(kycStatus, asked.kycStatus) && during(asked, openedOn))
    .map((wallet) => ({ ...holderOf(wallet), kycStatus: kycStatuses[wallet.kycStatus], openedOn: wallet.openedOn }));

export const walletCreation: Content = (asked) =>
  wallets.filter(({ openedOn }) => during(asked, openedOn)).map((wallet) => ({ openedOn: wallet.openedOn, ...holderOf(wallet) }));

/**
 * Each matching movement becomes a row that repeats its wallet's columns. A wallet without
 * matching movements adds nothing.
 */
export const walletTransactionActivity: Content = (asked) =>
  wallets.filter(isHolder(asked)).flatMap((wallet) =>
    wallet.movements
      .filter(({ date, type }) => during(asked, date) && is(type, asked.transactionType))
      .map(({ date, type, description, amount }) => ({
        date,
        ...holderOf(wallet),
        description,
        transactionType: type === "C" ? "Credit" : "Debit",
        amount,
      })),
  );

/**
 * The last use selects the wallet, but the count covers movements within the period only. A wallet
 * opened 6 days ago and not used since can therefore be listed with 0 transactions.
 */
export const walletUserActivity: Content = (asked) =>
  wallets
    .filter(isHolder(asked))
    .filter(({ lastUsed }) => during(asked, lastUsed))
    .map((wallet) => ({
      ...holderOf(wallet),
      lastUsed: wallet.lastUsed,
      transactions: wallet.movements.filter(({ date }) => during(asked, date)).length,
    }));
