import { format } from "@/framework/base-models/formatters";
import type { Amount, Identifier } from "@/records/values";
import { nls } from "@/resources/nls/account-input";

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

/** The masked number, with the name that the customer has given the account. */
export const accountText = ({ id, accountNickname: nickname }: Account): string =>
  format(nickname ? nls.displayContent : nls.displayContentCustom2, { displayValue: id.displayValue, nickname });

/** What is there to use or, of a loan, what is left to pay. */
export const balanceOf = ({ outstandingAmount, availableBalance }: Account): Amount | undefined => outstandingAmount ?? availableBalance;
