import type { Amount, Identifier, WithRequired } from "@/base-models/values";
import type { Account as AppAccount } from "@/records/accounts";
import type { PayoutInstruction as AppPayoutInstruction } from "@/records/deposits";

type Told = WithRequired<
  Omit<AppAccount, "module" | "status" | "productDTO" | "ddaAccountType">,
  "partyId" | "branchCode" | "holdingPattern" | "availableBalance" | "holdAmount"
>;

export interface AccountBase extends Told {
  /** `CSA`: current or savings account, `TRD`: deposit, `LON`: loan. */
  type: "CSA" | "TRD" | "LON";
  accountNickname: string | null;
  /** `CON`: conventional, `ISL`: Islamic, `RD`: recurring deposit. */
  module: "CON" | "ISL" | "RD";
  status: "ACTIVE" | "CLOSED" | "DORMANT" | "MATURED";
  openingDate: string;
  nomineeRegistered: boolean;
  /** The other holders, with their party IDs if these are known. Holders have access to the account once they are customers. */
  coHolders?: { partyName: string; partyId?: Identifier }[];
  productDTO: {
    productId: string;
    name: string;
    description: string;
    /** The type of account for people who live abroad or have returned. Missing if it's an account for residents. */
    type?: "NRE" | "NRO" | "RFC";
    demandDepositProductFacilitiesDTO?: { hasATMFacility: boolean; hasChequeBookFacility: boolean };
  };
  /** Always the sum of the account's entries. */
  currentBalance: Amount;
}

export interface DemandDeposit extends AccountBase {
  type: "CSA";
  ddaAccountType: "SAVINGS" | "CURRENT";
  /** Set by the account's offer. If it's missing, the usual minimum applies. */
  minimumBalance?: Amount;
  overdraftAllowed?: boolean;
}

export interface Deposit extends AccountBase {
  type: "TRD";
  /** The deposit's number within its account. */
  depositNumber: string;
  tenure: { years: number; months: number; days: number };
  principalAmount: Amount;
  currentPrincipalAmount: Amount;
  maturityAmount: Amount;
  maturityDate: string;
  interestRate: number;
  rollOverType: string;
  rollOverAmount?: Amount;
  payoutInstructions: PayoutInstruction[];
  /** True if the customer can close the deposit online. Otherwise, the bank needs its paper receipt. */
  redeemableOnline: boolean;
  /** Only recurring deposits have these. */
  installmentDetails?: { installmentAmount: Amount; noOfPaidInstallments: number; nextInstallmentDate: string };
}

/**
 * The destination of a deposit's money when it ends: an account of the customer (`O`), another account at this bank (`I`) or one at another
 * bank (`E`).
 */
export interface PayoutInstruction extends WithRequired<AppPayoutInstruction, "accountId" | "account"> {
  type: "O" | "I" | "E";
}

export interface Loan extends AccountBase {
  type: "LON";
  principalAmount: Amount;
  outstandingAmount: Amount;
  interestRate: number;
  maturityDate: string;
  /** The deposit that secures it. */
  securedBy?: string;
}

export type Account = DemandDeposit | Deposit | Loan;
