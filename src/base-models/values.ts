/** An identifier at the bank, with the masked text that the user may see. */
export interface Identifier {
  value: string;
  displayValue: string;
}

export interface Amount {
  amount: number;
  currency: string;
}

/** An amount that the user may not have entered yet. */
export interface EnteredAmount {
  amount: number | null;
  currency: string;
}

/** A record in which these members are never missing. */
export type WithRequired<Whole, Names extends keyof Whole> = Omit<Whole, Names> & Required<Pick<Whole, Names>>;

/** A period of time. */
export type Tenure = { years?: number | null; months?: number | null; days?: number | null; hours?: number | null };
