import type { User } from "../../data/users";
import {
  balanceOf,
  holderName,
  isKnownBy,
  type Movement,
  moveIn,
  ownWallet,
  type Unclaimed,
  unclaimed,
  type Wallet,
  wallets,
} from "../../data/wallets";
import { discard, findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import { wholly } from "../../server/state";

/** Whose a wallet is. */
const holderOf = ({ openedOn, movements: _, lastUsed: __, ...holder }: Wallet) => ({ ...holder, accountOpeningDate: openedOn, version: 1 });

/** A wallet as its holder finds it. What is in it, its own address tells. */
export const recordOf = (wallet: Wallet) => ({
  ...holderOf(wallet),
  walletId: { value: wallet.walletId },
});

/** A wallet as lists have it. */
export const listed = (wallet: Wallet) => ({ ...holderOf(wallet), availableBalance: balanceOf(wallet) });

export const statementItem = ({ reference, date, name, description, comments, type, amount }: Movement) => ({
  transactionDate: date,
  name,
  description,
  comments,
  transactionType: type,
  amountInTransactionCurrency: amount,
  txnRefNumber: reference,
});

export const walletOf = (user: User): Wallet => ownWallet(user) ?? refuse("PERN_WLT_0404", "You have no wallet yet.", 404);

/** The wallet of this number, if it is the caller's. */
export function ownAt(user: User, walletId: string): Wallet {
  const own = walletOf(user);
  return own.walletId === walletId ? own : refuse("PERN_COM_0403", "This wallet isn't yours.", 403);
}

export const walletBy = (id: string): Wallet => findOrRefuse(wallets, id, "walletId");

export const isFor = (wallet: Wallet, { contact }: Unclaimed): boolean => isKnownBy(wallet, contact);

/** Takes into a wallet what has been waiting at its holder's addresses. */
export const claim = (own: Wallet) =>
  wholly(() => {
    for (const { reference, from, amount, comments } of unclaimed.filter((money) => isFor(own, money))) {
      moveIn(own, "C", amount, { name: holderName(walletBy(from)), description: "Received from a wallet", comments });
      discard(unclaimed, reference, "reference");
    }
    return { availableBalance: balanceOf(own) };
  });
