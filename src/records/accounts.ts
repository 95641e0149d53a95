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
