import type { Loan } from "../../data/accounts";
import { months } from "../../data/dates";
import { type Entry, ledger } from "../../data/ledger";
import { now } from "../../server/clock";

export const entriesOf = ({ id }: Loan): Entry[] => ledger.filter(({ key }) => key.accountId === id.value);

/** When the next instalments fall due: each month on the day of the last one. */
export function nextDueDays(loan: Loan): string[] {
  const left = Math.max(0, Math.ceil((Date.parse(loan.maturityDate) - now().getTime()) / 2_629_800_000));
  const last = entriesOf(loan).findLast(({ description }) => description === "Instalment")?.date ?? loan.openingDate;
  return Array.from({ length: left }, (_, at) => months(at + 1, new Date(last))).filter((day) => day <= loan.maturityDate);
}
