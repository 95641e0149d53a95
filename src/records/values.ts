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
