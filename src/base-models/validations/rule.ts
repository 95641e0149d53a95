/** One demand on a value, with its own words for a value that doesn't meet it. */
export type Rule =
  | { type: "regExp"; options: { pattern: string; messageDetail?: string } }
  | { type: "length"; options: { min?: number; max?: number; messageDetail?: string } }
  | { type: "numberRange"; options: { min?: number; max?: number; messageDetail?: string } }
  | { type: "dateTimeRange"; options: { min?: string; max?: string; messageDetail?: string } };
