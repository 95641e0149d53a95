import type { Amount, Having, Identifier } from "@/base-models/values";
import type { Account as AppAccount } from "@/records/accounts";
import type { PayoutInstruction as AppPayoutInstruction } from "@/records/deposits";

type Told = Having<
  Omit<AppAccount, "module" | "status" | "productDTO" | "ddaAccountType">,
  "partyId" | "branchCode" | "holdingPattern" | "availableBalance" | "holdAmount"
>;

export interface AccountBase extends Told {
  /** Current and savings account, deposit, loan. */
  type: "CSA" | "TRD" | "LON";
  accountNickname: string | null;
  /** Conventional, Islamic, recurring deposit. */
  module: "CON" | "ISL" | "RD";
  status: "ACTIVE" | "CLOSED" | "DORMANT" | "MATURED";
  openingDate: string;
  nomineeRegistered: boolean;
  /** Who holds it with the first one, if they are known. They reach it once they are customers. */
  coHolders?: { partyName: string; partyId?: Identifier }[];
  productDTO: {
    productId: string;
    name: string;
    description: string;
    /** Of residents unless stated: people who live abroad or came back have accounts of their own kinds. */
    type?: "NRE" | "NRO" | "RFC";
    demandDepositProductFacilitiesDTO?: { hasATMFacility: boolean; hasChequeBookFacility: boolean };
  };
  /** What was booked so far: always the sum of the account's entries. */
  currentBalance: Amount;
}

export interface DemandDeposit extends AccountBase {
  type: "CSA";
  ddaAccountType: "SAVINGS" | "CURRENT";
  /** As its offer has it; else what is usual. */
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
  /** The bank closes it online, without its paper receipt. */
  redeemableOnline: boolean;
  /** Of a recurring deposit. */
  installmentDetails?: { installmentAmount: Amount; noOfPaidInstallments: number; nextInstallmentDate: string };
}

/** Where a deposit's money goes when it ends: an account of the customer, another one at this bank, or one elsewhere. */
export interface PayoutInstruction extends Having<AppPayoutInstruction, "accountId" | "account"> {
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
