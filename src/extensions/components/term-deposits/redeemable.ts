import { joinedUnits, plural } from "@/base-models/formatters";
import { notTakenOut } from "@/components/term-deposits/not-taken-out";
import { nls } from "@/components/term-deposits/td-redeem/texts";
import type { Deposit } from "@/records/deposits";
import { inAnotherCurrency } from "./currency";

const texts = nls.redeem;

/** Besides, the bank closes deposits in its own currency only. A part is taken out of any. */
export const notClosedOnline = (deposit: Deposit | null) => inAnotherCurrency(deposit) || notTakenOut(deposit);

export const periodText = (months: string, days: string): string =>
  joinedUnits([plural(texts.months, Number(months)), plural(texts.days, Number(days))]);
