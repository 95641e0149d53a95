import { localCurrency } from "@/base-models/money";
import { nls } from "@/components/term-deposits/td-amend/texts";
import type { Account } from "@/records/accounts";
import { inCurrency } from "@/resources/bank";

/** Says why an account that isn't kept in the bank's own currency can't be used with a term deposit. */
export const inAnotherCurrency = (account: Account | null): string | false =>
  !!account && account.currencyCode !== localCurrency() && inCurrency(localCurrency(), nls.amendTD.nonINRAccount);
