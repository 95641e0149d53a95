import type { Identifier } from "@/framework/dashboard-context";
import { accounts, accountsOf, type Loan } from "../../data/accounts";
import { months } from "../../data/dates";
import { type Party, parties } from "../../data/parties";
import type { User } from "../../data/users";
import type { Amount } from "../../server/shape";
import { stored } from "../../server/state";

/** What a company may owe the bank in one way, until a day. */
export interface CreditLine {
  partyId: Identifier;
  partyName: string;
  /** The line that it is a part of. */
  mainLine: string;
  lineId: string;
  serialNumber: string;
  startDate: string;
  expiryDate: string;
  /** What is paid back may be used again. */
  revolving: boolean;
  lineAmount: Amount;
  /** What is used beside the loan. */
  used: number;
  /** The loan that is drawn against it. */
  loan?: string;
}

const line = (
  { id, personalDetails }: Party,
  lineId: string,
  amount: number,
  used: number,
  more: Partial<CreditLine> = {},
): CreditLine => ({
  partyId: id,
  partyName: personalDetails.fullName,
  mainLine: "MAIN",
  lineId,
  serialNumber: "1",
  startDate: months(-12),
  expiryDate: months(12),
  revolving: true,
  lineAmount: { amount, currency: "INR" },
  used,
  ...more,
});

export const lines = stored(() => [
  line(parties.company, "WCAP", 6_000_000, 0, { loan: "100350009001" }),
  line(parties.company, "LCREDIT", 4_000_000, 1_450_000),
  line(parties.company, "GUARANTEE", 2_500_000, 2_325_000, { revolving: false }),
  line(parties.dyeWorks, "MACHINES", 3_000_000, 0, { revolving: false, loan: "100350009111" }),
]);

const owedOn = (number?: string): number =>
  (accounts.find(({ id }) => id.value === number) as Loan | undefined)?.outstandingAmount.amount ?? 0;

/** The lines of the companies whose accounts a user may see, with what of each is used by now. */
export function creditLinesOf(user: User) {
  const companies = new Set([user.party.id, ...accountsOf(user).map(({ partyId }) => partyId)].map(({ value }) => value));
  return lines
    .filter(({ partyId }) => companies.has(partyId.value))
    .map(({ used, loan, ...one }) => ({
      ...one,
      utilizedAmount: { amount: used + owedOn(loan), currency: one.lineAmount.currency },
    }));
}
