import type { Amount, Identifier } from "@/records/values";

/** Current and savings accounts, deposits, recurring deposits, loans, credit cards. */
export type HoldingType = "CSA" | "TRD" | "RD" | "LON" | "CCA";

/** What the bank's lists tell of an account, a deposit, a loan or a card. */
export interface Account {
  id: Identifier;
  partyId?: Identifier;
  partyName: string;
  accountNickname?: string | null;
  currencyCode: string;
  branchCode?: string;
  module?: "CON" | "ISL" | "RD";
  holdingPattern?: "SINGLE" | "JOINT";
  ddaAccountType?: string;
  status?: string;
  productDTO?: {
    productId: string;
    description?: string;
    demandDepositProductFacilitiesDTO?: { hasATMFacility?: boolean; hasChequeBookFacility?: boolean };
  };
  availableBalance?: Amount;
  holdAmount?: Amount;
  principalAmount?: Amount;
  currentPrincipalAmount?: Amount;
  outstandingAmount?: Amount;
  maturityDate?: string;
}

/** An account or card with what it holds or, below zero, owes. */
export interface Holding extends Account {
  type: HoldingType;
  name: string;
  interestRate?: number;
  /** Of a card, what its last statement asks for. */
  totalAmountDue?: Amount;
  balance: Amount;
  /** The balance in the local currency, if its rate is known. */
  local?: Amount;
}

/** As the bank lists the customer's own accounts: recurring deposits among the deposits. */
export interface OwnAccount extends Account {
  type: "CSA" | "TRD" | "LON";
  interestRate?: number;
}

/** A line of an account's statement. */
export interface AccountTransaction {
  key: { transactionReferenceNumber: string };
  date: string;
  description: string;
  /** Credit or debit. */
  transactionType: "C" | "D";
  amount: Amount;
  /** What the account held afterwards. */
  runningBalance?: Amount;
}
