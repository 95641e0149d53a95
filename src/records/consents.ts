/** The user's consent to access by a third-party application. */
export interface Consent {
  accessPointId: string;
  description: string;
  granted: boolean;
  /** True if the application may make all kinds of transactions, not only read data. */
  allTransactions: boolean;
  /** The accounts that it may reach. */
  accounts: string[];
}
