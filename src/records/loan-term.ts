export interface LoanTerm {
  years: number;
  months: number;
}

export const loanTermOf = (months: number): LoanTerm => ({ years: Math.floor(months / 12), months: months % 12 });

/** Returns a term in months. It's 0 if no term has been entered yet. */
export const loanMonths = (term: { years?: number | null; months?: number | null } | null | undefined): number =>
  12 * (term?.years ?? 0) + (term?.months ?? 0);
