export interface LoanTerm {
  years: number;
  months: number;
}

export const loanTermOf = (months: number): LoanTerm => ({ years: Math.floor(months / 12), months: months % 12 });

/** A term that isn't entered yet has none. */
export const loanMonths = (term: { years?: number | null; months?: number | null } | null | undefined): number =>
  12 * (term?.years ?? 0) + (term?.months ?? 0);
