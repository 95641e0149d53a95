import { counted, joinedUnits } from "@/base-models/formatters";
import { nls as table } from "@/components/term-deposits/deposit-table.texts";
import { nls } from "@/components/term-deposits/td-redeem/texts";
import { type Deposit, extendedField } from "@/records/deposits";
import { inAnotherCurrency } from "./currency";

const texts = nls.redeem;

/** A deposit whose receipt was printed is paid out at the branch only. */
const hasReceipt = (deposit: Deposit | null) => !!deposit && extendedField(deposit, "redemptionFlag") === "N" && table.recieptNote;

/** What several people have put in stays until it matures. */
const isBound = (deposit: Deposit | null) => deposit?.holdingPattern === "JOINT" && deposit.status !== "MATURED" && texts.joint;

/** Says why nothing can be taken out of a deposit yet, or not here. */
export const notTakenOut = (deposit: Deposit | null) => hasReceipt(deposit) || isBound(deposit);

/** Besides, the bank closes deposits in its own currency only. A part is taken out of any. */
export const notClosedOnline = (deposit: Deposit | null) => inAnotherCurrency(deposit) || notTakenOut(deposit);

export const periodText = (months: string, days: string): string =>
  joinedUnits([counted(texts.months, Number(months)), counted(texts.days, Number(days))]);
