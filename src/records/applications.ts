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
  /** How it is paid. */
  collectionType: string;
}

/** A step that an application has taken at the bank. */
export interface ApplicationChange {
  /** A code of the bank's list of states. */
  currentStatus: string;
  statusUpdatedOn?: string;
  remarks?: "ACCEPTED" | "REJECTED" | (string & {});
  action?: string;
  actedBy?: string;
}

/** What becomes of a submission at the bank. */
export interface SubmittedApplication {
  applicationId: Identifier;
  applicationStatus: string;
  submissionStatus: SubmissionStatus;
  /** Of its product group. */
  productCode: string;
}

export const fetchSubmittedApplications = (submissionId: string): Promise<readonly SubmittedApplication[]> =>
  fetchList("applications", { url: "submissions/{submissionId}/applications" }, { submissionId });

/** The application in a few words. */
export interface TrackedDetails {
  productType: string;
  applicationId: Pick<Identifier, "displayValue">;
  remarks?: string;
  submissionDate?: string;
  lastUpdatedDate?: string;
  /** What is deposited, or the limit of a card. */
  productAmount?: Amount;
}

/** How a card or its PIN reaches its holder. */
type DeliveryMode = "BRANCH" | "CURRENT_ADDRESS" | "HOME" | "POSTAL" | (string & {});

/** Where an applicant is reached. */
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

/** What was applied for and what the bank makes of it, by the kind of product. */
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
  /** All who apply, and whoever gets a card of his own besides. */
  coApplicants?: readonly ApplicationHolder[];
}

export interface TrackedKeys {
  submissionId: string;
  applicationId: string;
}

/** What the bank says of an application at this moment. */
export interface TrackedApplication extends TrackedKeys {
  /** One of the bank's codes. */
  status: SubmissionStatus;
  /** In per cent; nothing where the bank doesn't tell. */
  progress?: number;
  productClass: ProductClass;
  /** What kind of loan it is. */
  productSubClass: "LOANS" | "PAYDAY" | (string & {});
  details: TrackedDetails;
  summary: ApplicationSummary;
  /** The user's number among those who apply. */
  ownId?: string;
  /** Whether the user began the application, and so decides on it. */
  isPrimary: boolean;
  /** The user has become a customer by this application. */
  isNewParty: boolean;
  noOfApplicants: number;
  /** The kinds of things that the bank waits for; nothing where it has none to tell of. */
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
  /** Whether he was sent a link that he hasn't answered. Not every bank tells. */
  invited?: boolean;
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
  /** Of the security that the bank keeps for it, and wants told again. */
  collateralId?: string;
  address?: { state?: string };
  ownership?: Ownership[];
}

interface PropertyAddress extends ApplicantAddress {
  country: "US" | (string & {});
}

/** The home that a loan buys, as the bank holds it. */
export interface PropertyRecord {
  propertyType: string;
  propertySubType: string;
  purchasePrice: Amount;
  ownership?: Ownership[];
  address?: PropertyAddress;
  primaryResidence: boolean;
}

export interface ApplicationWorkflowStep {
  /** The code that a flow's section has or, where it has none, its component. */
  id: string;
  description: string;
  /** Its place among those that can be moved, from 1. */
  sequenceId: number;
  /** The step can't be moved before one of a smaller weight. */
  uiWeightage: number;
}

interface Steps {
  steps?: ApplicationWorkflowStep[];
}

/** The order in which the applications for a product ask for their sections. */
export interface ApplicationWorkflow {
  workflowId: string;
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
  intrestOnlyRepaymentAllowed?: "true" | (string & {});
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

/** What isn't edited of a record goes back as it came. */
interface GoesBack {
  [other: string]: unknown;
}

interface FundingEntry extends GoesBack {
  totalFeeType: "MortgRegistrationfee" | "MortgStampduty" | "MortgageSolicitorFees" | (string & {});
  totalFeeValue: Amount;
}

/** A part of what a purchase costs, or of what pays for it. */
export interface FundingItem extends GoesBack {
  fundingItemType: "PROPERTY_PURCHASE_COST" | "VEHICLE_COST" | "BANK_FEE" | "FACILITY" | "CUSTOMER" | (string & {});
  totalAmount: Amount;
  customerFundingItemDTOs?: FundingEntry[];
  bankFeeFundingItemDTOs?: FundingEntry[];
}

/** How a purchase is paid for, as the bank reckons it. */
export interface FundingTable extends GoesBack {
  lvrValue?: number | null;
  totalOutlay: Amount;
  fundingItemDetailDTOs: FundingItem[];
}

/** Nothing where the bank has none. */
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

/** As the bank holds it. What its holders haven't been asked yet isn't there. */
export interface LoanAccount extends Partial<LoanAccountConfiguration> {
  accountSummary?: RepaymentStage[];
  /** Nothing of it changes any more. */
  confirmed?: boolean;
}

export interface ApplicationKeys {
  submissionId: string;
  /** The applicant's number or, in the tracker, that of the application. */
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

/** The bank does this once. Its words are the caller's to show. */
export const confirmLoanAccount = ({ submissionId, applicantId }: ApplicationKeys): Promise<unknown> =>
  baseService.update({ url: `${loanAccount}/confirm` as const, showMessage: false, repeatable: false }, { submissionId, applicantId });

/** What tells one of an applicant's employments from the others. */
export interface Employment {
  id: string;
  type: string;
  /** What the applicant calls it, where he has several. */
  name?: string;
  /** What the bank asks of its finances, by their parts; all that it offers unless given. */
  groups?: { [part: string]: readonly Enumerated[] | undefined };
  /** What of it the bank must know, by parts; as is usual unless given. */
  demanded?: Employment["groups"];
}

/** One of those who apply together. The first one began the application. */
export interface Applicant {
  applicantId: string;
  /** The applicant's id with the text that users may see of it. */
  applicantKey: Identifier;
  /** The applicant's number as a customer or user. */
  partyId?: string;
  /** False: a customer, of whom the bank knows most already. */
  newApplicant: boolean;
  firstName: string;
  lastName: string;
  /** As it stands among the applicant's particulars; the bank may know others. */
  email: string;
  /** A link is on its way, by which he says that he takes part. */
  invited?: boolean;
  /** He has followed it since the page has read who applies. */
  joined?: boolean;
  /** The employments with finances to state, once the bank was asked for them. */
  employments?: readonly Employment[];
}

/** Where the bank has no other number for a customer, the applicant's is his. */
export const applicantOf = ({ applicantId, newApplicant, invited, personalInfo, ...record }: ApplicantRecord): Applicant => ({
  applicantId: applicantId.value,
  applicantKey: applicantId,
  partyId: record.partyId?.value ?? (newApplicant ? undefined : applicantId.value),
  newApplicant,
  firstName: personalInfo?.firstName ?? "",
  lastName: personalInfo?.lastName ?? "",
  email: personalInfo?.email ?? "",
  ...(invited !== undefined && { invited }), // else it is as this page has seen it
});

/** What the bank has of one applicant. Nothing of a new one who hasn't said who he is. */
export async function fetchApplicant(place: ApplicationKeys, how?: CallOptions): Promise<Partial<ApplicantRecord>> {
  const applicant: Partial<ApplicantRecord> | undefined = await fetchRecord(
    "applicant",
    { url: "submissions/{submissionId}/applicants/{applicantId}", ...how },
    place,
  );
  return applicant ?? {};
}

/** Who applies, without those who only get a card. The list says who is new to the bank, each one's record what he is called. */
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

/** A kind of document as the bank asks for it. */
export interface DocumentType {
  type: string;
  description: string;
  checklistId: string;
  docCategoryId: string;
  documentNature?: "MANDATORY" | (string & {});
  /** Whose it is can sign in, and may bring it himself. */
  spared?: boolean;
}
