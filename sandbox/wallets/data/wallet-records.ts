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

/** A wallet's details, without its balance and transactions. */
const holderOf = ({ openedOn, movements: _, lastUsed: __, ...holder }: Wallet) => ({ ...holder, accountOpeningDate: openedOn, version: 1 });

/** A wallet as it's returned to its holder. Only its own address also returns the balance. */
export const recordOf = (wallet: Wallet) => ({
  ...holderOf(wallet),
  walletId: { value: wallet.walletId },
});

/** A wallet as lists return it. */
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

/** Finds the wallet with this number. Refused if it isn't the user's own. */
export function ownAt(user: User, walletId: string): Wallet {
  const own = walletOf(user);
  return own.walletId === walletId ? own : refuse("PERN_COM_0403", "This wallet isn't yours.", 403);
}

export const walletBy = (id: string): Wallet => findOrRefuse(wallets, id, "walletId");

export const isFor = (wallet: Wallet, { contact }: Unclaimed): boolean => isKnownBy(wallet, contact);

/** Adds the money to a wallet that was sent to its holder's e-mail address or mobile number earlier and has waited there. */
export const claim = (own: Wallet) =>
  wholly(() => {
    for (const { reference, from, amount, comments } of unclaimed.filter((money) => isFor(own, money))) {
      moveIn(own, "C", amount, { name: holderName(walletBy(from)), description: "Received from a wallet", comments });
      discard(unclaimed, reference, "reference");
    }
    return { availableBalance: balanceOf(own) };
  });
