import { nls } from "@/components/term-deposits/td-amend/texts";
import type { Account } from "@/records/accounts";

/** Says why an account in another currency can't be used with a term deposit. */
export const notInRupees = (account: Account | null): string | false =>
  !!account && account.currencyCode !== "INR" && nls.amendTD.nonINRAccount;
