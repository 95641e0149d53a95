import { rounded } from "@/base-models/money";
import { daily } from "../server/clock";
import { snapshot } from "../server/state";
import { type Account, accounts } from "./accounts";

/** Adds what an account still lacks, as far as there is money for it. */
type Source = (lacking: number) => void;

const sources: ((account: Account) => Source[])[] = [];

/** Adds a function that finds the sources for an account, in the order in which they're used. */
export const coverBy = (sourcesOf: (account: Account) => Source[]): void => void sources.push(sourcesOf);

const linkedTo = (account: Account) => sources.flatMap((sourcesOf) => sourcesOf(account));

/** Moves what an account lacks from its linked accounts, as far as they have it. Returns true if the account then has enough. */
function fill(account: Account, due: number): boolean {
  const lacking = () => rounded(due - account.availableBalance.amount, account.currencyCode);
  for (const fillUp of linkedTo(account)) if (lacking() > 0) fillUp(lacking());
  return lacking() <= 0;
}

/** True if an account could pay an amount, with the help of linked accounts if necessary. No money is moved. */
export function suffices(account: Account, due: number): boolean {
  if (due <= account.availableBalance.amount) return true;
  if (!linkedTo(account).length) return false;
  const takeBack = snapshot();
  try {
    return fill(account, due);
  } finally {
    takeBack();
  }
}

/**
 * Fills an account up from its linked accounts before a payment. If that isn't enough, no money is moved. Returns true if the account can
 * pay.
 */
export const cover = (account: Account, due: number): boolean => suffices(account, due) && fill(account, due);

daily(() => {
  for (const account of accounts) if (account.type === "CSA" && account.status === "ACTIVE") fill(account, 0);
});
