import { rounded } from "@/base-models/money";
import { daily } from "../server/clock";
import { snapshot } from "../server/state";
import { type Account, accounts } from "./accounts";

/** Each adds what an account still lacks, as far as it can. */
type Source = (lacking: number) => void;

const sources: ((account: Account) => Source[])[] = [];

/** Names those that fill an account up, in their order. */
export const coverBy = (sourcesOf: (account: Account) => Source[]): void => void sources.push(sourcesOf);

const linkedTo = (account: Account) => sources.flatMap((sourcesOf) => sourcesOf(account));

/** Has linked accounts add what one lacks, as far as they have it. Whether it has the money then. */
function fill(account: Account, due: number): boolean {
  const lacking = () => rounded(due - account.availableBalance.amount, account.currencyCode);
  for (const fillUp of linkedTo(account)) if (lacking() > 0) fillUp(lacking());
  return lacking() <= 0;
}

/** Whether an account could pay, with what linked ones would add. Nothing moves yet. */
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

/** Has linked accounts fill one up before anything is taken from it, unless it would lack the money even so. Whether it has it. */
export const cover = (account: Account, due: number): boolean => suffices(account, due) && fill(account, due);

daily(() => {
  for (const account of accounts) if (account.type === "CSA" && account.status === "ACTIVE") fill(account, 0);
});
