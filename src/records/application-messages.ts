/** The bank's message for a refusal, in one language. */
export interface ApplicationMessage {
  code: string;
  locale: string;
  message: string;
  summaryText: string;
  /** Present if the message is already stored at the bank. */
  version?: unknown;
}
