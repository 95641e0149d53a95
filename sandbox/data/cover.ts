import { rounded } from "@/base-models/money";
import { daily } from "../server/clock";
import { snapshot } from "../server/state";
import { type Account, accounts } from "./accounts";

/** What can make good what an account lacks: `coverBy((account, lacking) => …)`. */
const sources: ((account: Account, lacking: number) => void)[] = [];

export const coverBy = (fillUp: (account: Account, lacking: number) => void): void => void sources.push(fillUp);

/** Has linked accounts add what one lacks, as far as they have it. Whether it has the money then. */
function fill(account: Account, due: number): boolean {
  const lacking = () => rounded(due - account.availableBalance.amount, account.currencyCode);
  for (const fillUp of sources) if (lacking() > 0) fillUp(account, lacking());
  return lacking() <= 0;
}

/** Whether an account could pay, with what linked ones would add. Nothing moves yet. */
export function suffices(account: Account, due: number): boolean {
  if (due <= account.availableBalance.amount) return true;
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
