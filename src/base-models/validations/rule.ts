/** A rule for a value, and optionally the message for values that break it. */
export type Rule =
  | { type: "regExp"; options: { pattern: string; messageDetail?: string } }
  | { type: "length"; options: { min?: number; max?: number; messageDetail?: string } }
  | { type: "numberRange"; options: { min?: number; max?: number; messageDetail?: string } }
  | { type: "dateTimeRange"; options: { min?: string; max?: string; messageDetail?: string } };
