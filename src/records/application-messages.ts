/** What the bank says in one language where it refuses something. */
export interface ApplicationMessage {
  code: string;
  locale: string;
  message: string;
  summaryText: string;
  /** The bank has it already. */
  version?: unknown;
}
