import { localCurrency } from "@/base-models/money";
import { nls } from "@/components/term-deposits/td-amend/texts";
import type { Account } from "@/records/accounts";
import { inCurrency } from "@/resources/bank";

/** Returns an error message if an account can't be used with a term deposit, as its currency isn't the bank's own. */
export const inAnotherCurrency = (account: Account | null): string | false =>
  !!account && account.currencyCode !== localCurrency() && inCurrency(localCurrency(), nls.amendTD.nonINRAccount);
