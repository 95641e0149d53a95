import type { Amount, EnteredAmount, Identifier, Tenure } from "@/base-models/values";

/** A facility that a company asks for, with those that it is to have below it. */
export interface FacilityRequest {
  facilityType: string;
  facilityAmount: EnteredAmount;
  tenure: Tenure;
  purpose: string;
  instructions: string;
  facilityDetailsList: FacilityRequest[];
}

export interface FacilityDetails {
  facilityDescription: string;
  facilityDetailsList: FacilityRequest[];
  /** What is asked of a facility that the company has. */
  amendment?: {
    facilityId: string;
    facilityAmount: EnteredAmount;
    /** For how much longer than now. */
    tenure: Tenure;
    purpose: string;
    instructions: string;
  };
}

/** What a company offers to secure its credit. */
export interface OfferedCollateral {
  collateralType: string;
  collateralCurrency: string;
  ownerEstimatedValue: number | null;
  collateralDescription: string;
  purposeOfCollateral: string;
  comments: string;
  /** What only the bank fills in. */
  collateralId?: string;
  facilityId?: string;
  facilityCollateralId?: string;
  bankValue?: string;
  parentId?: string;
}

/** A file that is at the bank already. */
export interface CreditDocument {
  /** The kind of document that it is. */
  documentName: string;
  contentId: Identifier;
  fileName: string;
  date?: string;
}

/** What every application for credit may have. */
export interface CreditApplication {
  /** The company that applies. It is the user's own unless a linked one's draft is gone on with. */
  partyDemographics?: { partyId: string };
  collaterals?: OfferedCollateral[];
  applicantDetails?: { applicantDetailsDocument?: CreditDocument[] };
}

/** An application for a facility, or to change one. */
export interface FacilityApplication extends CreditApplication {
  facilityDetailsModel?: FacilityDetails;
}

export type CreditProcessStatus = "DRAFT" | "IN_PROGRESS" | "SUBMITTED" | "COMPLETED";

/** An application as the bank keeps it, from its first draft on. */
export interface CreditProcess<Payload extends object = object> {
  refId: string;
  status: CreditProcessStatus;
  type: "AMEND_FACILITY" | "EquipmentFinancingLoan" | "RealEstateLoan" | "TermLoan" | "WorkingCapitalLoan" | (string & {});
  moduleId: string;
  midOfficeRefNo?: string;
  creationDate: string;
  draftName?: string;
  amount?: Amount;
  partyId: Identifier;
  /** What a facility is for and when it ends, with "~" between them. */
  otherInformation?: string;
  /** Lists don't have it. */
  payload: { json: Payload };
}
