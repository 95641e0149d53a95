import type { Enumerated } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { CallOptions } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { LoanTerm } from "@/records/loan-term";
import type { ProductClass } from "@/records/products";
import type { SubmissionStatus } from "@/resources/nls/submission-status";

export interface ApplicationFee {
  id: string;
  description: string;
  amount: Amount;
  /** How the fee is paid. */
  collectionType: string;
}

/** A change of an application's status at the bank. */
export interface ApplicationChange {
  /** The new status, a code from the bank's list. */
  currentStatus: string;
  statusUpdatedOn?: string;
  remarks?: "ACCEPTED" | "REJECTED" | (string & {});
  action?: string;
  actedBy?: string;
}

/** An application that was submitted, with its current status at the bank. */
export interface SubmittedApplication {
  applicationId: Identifier;
  applicationStatus: string;
  submissionStatus: SubmissionStatus;
  /** The code of the product group. */
  productCode: string;
}

export const fetchSubmittedApplications = (submissionId: string): Promise<readonly SubmittedApplication[]> =>
  fetchList("applications", { url: "submissions/{submissionId}/applications" }, { submissionId });

/** A summary of the application. */
export interface TrackedDetails {
  productType: string;
  applicationId: Pick<Identifier, "displayValue">;
  remarks?: string;
  submissionDate?: string;
  lastUpdatedDate?: string;
  /** The amount of the deposit, or the card's limit. */
  productAmount?: Amount;
}

/** How a card or its PIN reaches its holder. */
type DeliveryMode = "BRANCH" | "CURRENT_ADDRESS" | "HOME" | "POSTAL" | (string & {});

/** An applicant's address. */
export interface ApplicantAddress {
  line1: string;
  line2?: string;
  city: string;
  state?: string;
  country?: "US" | (string & {});
  postalCode?: string;
}

export interface ApplicationHolder {
  applicantId: Identifier;
  applicantRelationshipType: "APPLICANT" | "CO_APPLICANT" | "ADDON_CARDHOLDER";
  personalInfo?: {
    prefixPrimaryName?: string;
    firstName?: string;
    middleName?: string;
    lastName?: string;
    suffixName?: string;
    email?: string;
  };
}

interface OpenedAccount {
  accountId?: Identifier;
  offerName?: string;
  accountTitle?: string;
  netInterestRate?: number;
}

/**
 * The product that the customer has applied for, with what the bank has approved or opened. Each type of product has a member of its own.
 */
export interface ApplicationSummary {
  demandDepositSummaryResponse?: OpenedAccount & { minimumBalance?: Amount };
  termDepositSummaryResponse?: OpenedAccount & {
    approvedAmount?: Amount;
    approvedTenure?: LoanTerm;
    payoutFrequency?: string;
    maturityDate?: string;
  };
  loanSummaryResponse?: {
    id?: Identifier;
    purposeType?: string;
    requestedAmount?: Amount;
    approvedAmount?: Amount;
    requestedTenure?: LoanTerm;
    loanApplicationDate?: string;
  };
  creditCardSummaryResponse?: {
    id?: Identifier;
    offerId?: string;
    approvedAmount?: Amount;
    balanceTransferDetails?: { transferCards?: readonly object[] };
    membershipDetails?: { membershipName?: string; membershipNumber?: string };
    creditCardAccount?: {
      cardDeliveryMode?: DeliveryMode;
      cardDeliveryAddress?: ApplicantAddress;
      cardDeliveryBranch?: string;
      pinDeliveryMode?: DeliveryMode;
      pinDeliveryAddress?: ApplicantAddress;
      pinDeliveryBranch?: string;
      statementDeliveryMode?: "ONLINE" | "POST" | "BOTH" | (string & {});
    };
  };
  /** All applicants, and the holders of add-on cards. */
  coApplicants?: readonly ApplicationHolder[];
}

export interface TrackedKeys {
  submissionId: string;
  applicationId: string;
}

/** The current state of an application, as the bank returns it. */
export interface TrackedApplication extends TrackedKeys {
  status: SubmissionStatus;
  /** In percent. Undefined if it can't be read. */
  progress?: number;
  productClass: ProductClass;
  /** The type of loan. */
  productSubClass: "LOANS" | "PAYDAY" | (string & {});
  details: TrackedDetails;
  summary: ApplicationSummary;
  /** The user's ID as an applicant. Undefined if the user isn't among the applicants. */
  ownId?: string;
  /** True if the user started the application, and so decides on it. Also true if the user isn't found among the applicants. */
  isPrimary: boolean;
  /** True if the user has become a customer through this application. */
  isNewParty: boolean;
  noOfApplicants: number;
  /** Types of the actions that the bank is waiting for. Undefined if the bank returns no list of them. */
  pendingActions?: readonly string[];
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
  submitted?: boolean | "true" | "false";
  productGroupCode?: string;
  productGroupName?: string;
  productClass?: ProductClass;
  productSubClass?: string;
  productGroupSerialNumber: string;
  facilityId: string;
  offerId?: string;
  state?: string;
}

export interface ApplicantRecord {
  applicantId: Identifier;
  applicantRelationshipType?: "APPLICANT" | "CO_APPLICANT" | "ADDON_CARDHOLDER";
  partyId?: Identifier;
  newApplicant: boolean;
  /** True if the applicant was sent an invitation link and hasn't responded yet. Some banks omit this. */
  invited?: boolean;
  personalInfo?: { firstName?: string; lastName?: string; email?: string };
}

/** How a new card, its PIN and its statements are delivered. */
export interface AppliedCardAccount {
  /** The bank's ID of the card account. Empty until there is one. */
  simulationId: string;
  cardDeliveryMode: "HOME" | "BRANCH";
  cardDeliveryBranch: string;
  pinDeliveryMode: "HOME" | "BRANCH";
  pinDeliveryBranch: string;
  statementDeliveryMode: "ONLINE" | "POST" | "BOTH";
}

/** A balance on another card that is transferred to the new card. */
export interface BalanceTransfer {
  cardIssuerName: string;
  payeeName: string;
  cardId: string;
  balanceTransferAmount: number | null;
}

export interface DocumentRecord {
  /** The applicant whose document this is. If it's missing, the document belongs to the applicant who started the application. */
  applicantId?: string;
  categoryId: string;
  documentType: string;
  contentId: Identifier;
  documentName: string;
  remarks?: string;
}

export interface LoanAccountStage {
  stageCode: string;
  /** `INTEREST` while only interest is paid, then `PRINCIPAL`. */
  stageName: string;
  tenure: LoanTerm;
  frequencies: string;
}

/** How a loan account is repaid. */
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

/** An offer with the terms on which the bank would grant the loan. */
export interface LoanOffer {
  offerId: string;
  offerName: string;
  features?: string;
  interestRate?: number;
}

/** The vehicle that a loan is for, as stored at the bank. */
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
  /** ID of the collateral that the bank has registered for the vehicle. The app sends it back with each change. */
  collateralId?: string;
  address?: { state?: string };
  ownership?: Ownership[];
}

interface PropertyAddress extends ApplicantAddress {
  country: "US" | (string & {});
}

/** The home that a loan is for, as stored at the bank. */
export interface PropertyRecord {
  propertyType: string;
  propertySubType: string;
  purchasePrice: Amount;
  ownership?: Ownership[];
  address?: PropertyAddress;
  primaryResidence: boolean;
}

export interface ApplicationWorkflowStep {
  /** The section's code or, if it has none, the name of its component in the app. */
  id: string;
  description: string;
  /** The position among the steps that can be moved, starting at 1. */
  sequenceId: number;
  /** A step can't be moved before one with a smaller weight. */
  uiWeightage: number;
}

interface Steps {
  steps?: ApplicationWorkflowStep[];
}

/** The order of the sections in applications for a product. */
export interface ApplicationWorkflow {
  workflowId: string;
  defaultWorkflow: boolean;
  activeStatus: boolean;
  head: Steps;
  /** The first of these groups holds the steps that can be moved. */
  body: { steps: Steps[] };
  tail: Steps;
}

/** One of the owners of a vehicle or home, as stored at the bank. */
export interface Ownership {
  partyName: string;
  partyId: string;
}

/** The cost of a loan, which by law has to be disclosed before the applicant signs. */
export interface LoanCost {
  /** In percent. */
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
  /** Descriptions of the possible frequencies, as in the bank's list of frequencies, not their codes. */
  frequencies: string[];
}

/** The options for repaying the loan of the chosen offer. */
export interface OfferedTerms {
  allowedRateType?: "FIXED" | "VARIABLE" | "BOTH";
  /** A boolean as text: `true` if it's allowed. */
  intrestOnlyRepaymentAllowed?: "true" | (string & {});
  stageDetails?: OfferedStage[];
}

/** Information that the bank has to disclose to applicants, who confirm that they have read it. */
export interface Disclosure {
  disclosureCode: string;
  description: string;
  /** The title, if the text is shown separately above the consent. Without a title, the text is part of the consent itself. */
  title?: string;
  documentId?: Identifier;
}

/** Other members of a record, which the app sends back unchanged. */
interface GoesBack {
  [other: string]: unknown;
}

interface FundingEntry extends GoesBack {
  totalFeeType: "MortgRegistrationfee" | "MortgStampduty" | "MortgageSolicitorFees" | (string & {});
  totalFeeValue: Amount;
}

/** One of the costs of a purchase, or one of the sources of money for it. */
export interface FundingItem extends GoesBack {
  fundingItemType: "PROPERTY_PURCHASE_COST" | "VEHICLE_COST" | "BANK_FEE" | "FACILITY" | "CUSTOMER" | (string & {});
  totalAmount: Amount;
  customerFundingItemDTOs?: FundingEntry[];
  bankFeeFundingItemDTOs?: FundingEntry[];
}

/** The bank's calculation of how a purchase is paid for. */
export interface FundingTable extends GoesBack {
  lvrValue?: number | null;
  totalOutlay: Amount;
  fundingItemDetailDTOs: FundingItem[];
}

/** Reads how the purchase is paid for, if the bank has calculated it. */
export async function fetchFundingTable(submissionId: string): Promise<FundingTable | undefined> {
  const [table] = await fetchList<FundingTable, "submissions/{submissionId}/fundingTable">(
    "fundingTableDetailDTO",
    { url: "submissions/{submissionId}/fundingTable", lists: ["fundingItemDetailDTOs"] },
    { submissionId },
  );
  return table;
}

/** A part of the loan's term with instalments of its own. */
export interface RepaymentStage extends LoanAccountStage {
  rateType: string;
  installmentAmount: Amount;
}

/** A loan account, as stored at the bank. Anything that the applicants haven't been asked yet is missing. */
export interface LoanAccount extends Partial<LoanAccountConfiguration> {
  accountSummary?: RepaymentStage[];
  /** True if the account is confirmed and can't be changed any more. */
  confirmed?: boolean;
}

export interface ApplicationKeys {
  submissionId: string;
  /** The applicant's ID or, in the application tracker, the ID of the application. */
  applicantId: string;
}

export const loanAccount = "submissions/{submissionId}/applicants/{applicantId}/accountConfiguration/loans";

export async function fetchLoanAccount({ submissionId, applicantId }: ApplicationKeys): Promise<LoanAccount> {
  const held: LoanAccount | undefined = await fetchRecord(
    "loanAccountConfigurationDTO",
    { url: loanAccount },
    { submissionId, applicantId },
  );
  return held ?? {};
}

/** Confirms how the loan account is repaid, which can be done only once. The page shows the bank's messages itself. */
export const confirmLoanAccount = ({ submissionId, applicantId }: ApplicationKeys): Promise<unknown> =>
  baseService.update({ url: `${loanAccount}/confirm` as const, showMessage: false, repeatable: false }, { submissionId, applicantId });

/** One of an applicant's employments. */
export interface Employment {
  id: string;
  type: string;
  /** The name of its type, to tell several employments apart. Missing if the applicant has only one. */
  name?: string;
  /**
   * The financial details that the bank asks about for this employment, by category, e.g. `INCOME`. If this is missing, all types are
   * offered.
   */
  groups?: { [part: string]: readonly Enumerated[] | undefined };
  /** The mandatory ones among these details, by category. If this is missing, the usual rules apply. */
  demanded?: Employment["groups"];
}

/** One of the people who apply together. The first one in the list started the application. */
export interface Applicant {
  applicantId: string;
  /** The applicant's ID, with the text that is displayed for it. */
  applicantKey: Identifier;
  /** The applicant's ID as a customer or user. */
  partyId?: string;
  /** False for an existing customer, whose details are mostly known to the bank. */
  newApplicant: boolean;
  firstName: string;
  lastName: string;
  /** From the applicant's personal details. The bank may know other addresses. */
  email: string;
  /** True if the applicant was sent a link to join the application and hasn't used it yet. */
  invited?: boolean;
  /** True if the applicant has joined through the link since the page read the list of applicants. */
  joined?: boolean;
  /** The employments for which financial details are needed. Undefined until the bank has been asked for them. */
  employments?: readonly Employment[];
}

/** Converts the bank's record of an applicant. If the bank returns no other ID for an existing customer, the applicant's ID is used. */
export const applicantOf = ({ applicantId, newApplicant, invited, personalInfo, ...record }: ApplicantRecord): Applicant => ({
  applicantId: applicantId.value,
  applicantKey: applicantId,
  partyId: record.partyId?.value ?? (newApplicant ? undefined : applicantId.value),
  newApplicant,
  firstName: personalInfo?.firstName ?? "",
  lastName: personalInfo?.lastName ?? "",
  email: personalInfo?.email ?? "",
  ...(invited !== undefined && { invited }), // otherwise the page keeps the value that it has
});

/** Reads an applicant. There may be no record of a new applicant who hasn't entered any details yet. */
export async function fetchApplicant(place: ApplicationKeys, how?: CallOptions): Promise<Partial<ApplicantRecord>> {
  const applicant: Partial<ApplicantRecord> | undefined = await fetchRecord(
    "applicant",
    { url: "submissions/{submissionId}/applicants/{applicantId}", ...how },
    place,
  );
  return applicant ?? {};
}

/**
 * Lists the applicants, without those who only get an add-on card. The list shows who is new to the bank, each applicant's own record
 * contains the name.
 */
export async function fetchApplicants(submissionId: string, how?: CallOptions): Promise<Applicant[]> {
  const applicants: ApplicantRecord[] = await fetchList(
    "applicants",
    { url: "submissions/{submissionId}/applicants", ...how },
    { submissionId },
  );
  const applying = applicants.filter(({ applicantRelationshipType }) => applicantRelationshipType !== "ADDON_CARDHOLDER");
  return Promise.all(
    applying.map(async (listed) => {
      const place = { submissionId, applicantId: listed.applicantId.value };
      const { personalInfo, ...record } = await unlessFailed(() => fetchApplicant(place, how), {} as Partial<ApplicantRecord>);
      return applicantOf({ ...record, ...listed, personalInfo: { ...listed.personalInfo, ...personalInfo } });
    }),
  );
}

/** A type of document that the bank asks for. */
export interface DocumentType {
  type: string;
  description: string;
  checklistId: string;
  docCategoryId: string;
  documentNature?: "MANDATORY" | (string & {});
  /** True if the document isn't mandatory here because it belongs to a co-applicant, who can sign in and upload it. */
  spared?: boolean;
}
