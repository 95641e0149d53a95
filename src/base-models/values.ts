/** A server key with the masked text that the user may see. */
export interface Identifier {
  value: string;
  displayValue: string;
}

export interface Amount {
  amount: number;
  currency: string;
}

/** An amount that may not be entered yet. */
export interface EnteredAmount {
  amount: number | null;
  currency: string;
}

/** A record that always has these of its members. */
export type WithRequired<Whole, Names extends keyof Whole> = Omit<Whole, Names> & Required<Pick<Whole, Names>>;

/** A length of time. */
export type Tenure = { years?: number | null; months?: number | null; days?: number | null; hours?: number | null };
