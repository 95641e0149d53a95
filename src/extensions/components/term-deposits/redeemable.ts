import { joinedUnits, plural } from "@/base-models/formatters";
import { notTakenOut } from "@/components/term-deposits/not-taken-out";
import { nls } from "@/components/term-deposits/td-redeem/texts";
import type { Deposit } from "@/records/deposits";
import { inAnotherCurrency } from "./currency";

const texts = nls.redeem;

/**
 * Returns the reason why the deposit can't be closed here. Its currency has to be the bank's own, which isn't necessary to redeem a part.
 */
export const notClosedOnline = (deposit: Deposit | null) => inAnotherCurrency(deposit) || notTakenOut(deposit);

export const periodText = (months: string, days: string): string =>
  joinedUnits([plural(texts.months, Number(months)), plural(texts.days, Number(days))]);
