/** What an outside application may do for the user. */
export interface Consent {
  accessPointId: string;
  description: string;
  granted: boolean;
  /** The application may use every kind of transaction, not only read. */
  allTransactions: boolean;
  /** The accounts that it may reach. */
  accounts: string[];
}
