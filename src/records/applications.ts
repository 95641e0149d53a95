import type { ProductClass } from "@/records/products";
import type { Amount, Identifier } from "@/records/values";

export interface ApplicationFee {
  id: string;
  description: string;
  amount: Amount;
  /** How it is paid. */
  collectionType: string;
}

/** A step that an application has taken at the bank. */
export interface ApplicationChange {
  /** A code of the bank's list of states. */
  currentStatus: string;
  statusUpdatedOn?: string;
  remarks?: string;
  action?: string;
  actedBy?: string;
}

/** What becomes of a submission at the bank. */
export interface SubmittedApplication {
  applicationId: Identifier;
  applicationStatus: string;
  submissionStatus: string;
  /** Of its product group. */
  productCode: string;
}

export interface FundingRecord {
  fundingType: "DDAO" | "COLL" | "CARD_CREDIT" | "CARD_DEBIT" | "LATER";
  selectedLinkedAccount?: { id: Identifier };
  txnAmount?: Amount;
  cardDetails?: { aanNumber: string };
  tdRequirements?: { simulationId: string };
}

export interface SubmissionRecord {
  submissionId: Identifier;
  submitted: boolean | "true" | "false";
  productGroupCode: string;
  productGroupName: string;
  productClass: ProductClass;
  productSubClass?: string;
  productGroupSerialNumber: string;
  facilityId: string;
  offerId?: string;
  state?: string;
}

export interface ApplicantRecord {
  applicantId: Identifier;
  partyId?: Identifier;
  newApplicant: boolean;
  personalInfo?: { firstName?: string; lastName?: string; email?: string };
}

/** Where a new card, its PIN and its statements go. */
export interface AppliedCardAccount {
  /** The bank's number of the account; empty as long as there is none. */
  simulationId: string;
  cardDeliveryMode: "HOME" | "BRANCH";
  cardDeliveryBranch: string;
  pinDeliveryMode: "HOME" | "BRANCH";
  pinDeliveryBranch: string;
  statementDeliveryMode: "ONLINE" | "POST" | "BOTH";
}

/** A balance on another card that the new one takes over. */
export interface BalanceTransfer {
  /** Once the bank knows of it. Its card's number can't be read from then on. */
  transferId?: Identifier;
  cardIssuerName: string;
  payeeName: string;
  cardId: string;
  balanceTransferAmount: number | null;
}

export interface DocumentRecord {
  /** Whose it is, where that isn't who began the application. */
  applicantId?: string;
  categoryId: string;
  documentType: string;
  contentId: Identifier;
  documentName: string;
  remarks?: string;
}

export interface LoanTerm {
  years: number;
  months: number;
}

export interface LoanAccountStage {
  stageCode: string;
  /** "INTEREST" as long as only that is paid, then "PRINCIPAL". */
  stageName: string;
  tenure: LoanTerm;
  frequencies: string;
}

/** How a loan account is repaid, as it is sent. */
export interface LoanAccountConfiguration {
  loanAccountConfigStageDetails: LoanAccountStage[];
  fixedTermPresent: boolean;
  fixedTermDuration: LoanTerm;
  variableTermDuration: LoanTerm;
  interestOnlyPresent: boolean;
  redraw: boolean;
  statementRequired: boolean;
  statementFrequncy?: string;
}

/** On which terms the bank would agree to what is applied for. */
export interface LoanOffer {
  offerId: string;
  offerName: string;
  features?: string;
  interestRate?: number;
}

/** The vehicle as the bank holds it. */
export interface VehicleRecord {
  vehicleNew?: boolean;
  vehicleSubType?: string;
  vehicleMakeType?: string;
  vehicleModel?: string;
  vehicleYear?: string;
  vehicleIdentificationNum?: string;
  distanceTravelled?: number;
  purchasePrice?: Amount;
  registrationState?: string;
  address?: { state?: string };
  ownership?: Ownership[];
}

export interface ApplicationWorkflowStep {
  /** The code that a flow's section has or, where it has none, its component. */
  id: string;
  description: string;
  /** Its place among those that can be moved, from 1. */
  sequenceId: number;
  /** It can't be moved before a step of a smaller weight. */
  uiWeightage: number;
}

interface Steps {
  steps?: ApplicationWorkflowStep[];
}

/** The order in which the applications for a product ask for their sections. */
export interface ApplicationWorkflow {
  workflowId: string;
  productClass: string;
  productSubClass?: string;
  productName: string;
  defaultWorkflow: boolean;
  activeStatus: boolean;
  head: Steps;
  /** The first of these groups holds the steps that can be moved. */
  body: { steps: Steps[] };
  tail: Steps;
}

/** An owner as the bank holds it. */
export interface Ownership {
  partyName: string;
  partyId: string;
}

/** What a loan costs, as the law has it told before somebody signs. */
export interface LoanCost {
  /** In per cent. */
  annualPercentageRate: number;
  financeCharge: Amount;
  amountFinanced: Amount;
  totalOfPayments: Amount;
  paymentSchedule: { numberOfPayments: number; amount: Amount; dueDate: string };
}

interface OfferedStage {
  stageName: string;
  stageCode: string;
  defaultFrequency: string;
  /** In words, as the list of frequencies has them. */
  frequencies: string[];
}

/** How the loan of the chosen offer can be repaid. */
export interface OfferedTerms {
  allowedRateType?: "FIXED" | "VARIABLE" | "BOTH";
  /** A flag in words. */
  intrestOnlyRepaymentAllowed?: string;
  stageDetails?: OfferedStage[];
}

/** What the bank has to tell an applicant, who says that he knows it. */
export interface Disclosure {
  disclosureCode: string;
  description: string;
  /** Where it is told apart from the consent. */
  title?: string;
  documentId?: Identifier;
}

interface FundingEntry {
  totalFeeType: string;
  totalFeeValue: Amount;
}

/** A part of what a purchase costs, or of what pays for it. */
export interface FundingItem {
  fundingItemType: string;
  totalAmount: Amount;
  customerFundingItemDTOs?: FundingEntry[];
  bankFeeFundingItemDTOs?: FundingEntry[];
}
