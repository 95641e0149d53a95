import type { Amount, EnteredAmount, Identifier, Tenure } from "@/base-models/values";

/** A facility that a company applies for, with the facilities below it. */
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
  /** The requested change of an existing facility. */
  amendment?: {
    facilityId: string;
    facilityAmount: EnteredAmount;
    /** The additional term, on top of the current one. */
    tenure: Tenure;
    purpose: string;
    instructions: string;
  };
}

/** A collateral that a company offers to secure its credit. */
export interface OfferedCollateral {
  collateralType: string;
  collateralCurrency: string;
  ownerEstimatedValue: number | null;
  collateralDescription: string;
  purposeOfCollateral: string;
  comments: string;
  /** Only filled in by the bank, like `facilityId`, `facilityCollateralId`, `bankValue` and `parentId`. */
  collateralId?: string;
  facilityId?: string;
  facilityCollateralId?: string;
  bankValue?: string;
  parentId?: string;
}

/** A file that has already been uploaded to the bank. */
export interface CreditDocument {
  /** The type of document. */
  documentName: string;
  contentId: Identifier;
  fileName: string;
  date?: string;
}

/** Details that any application for credit can contain. */
export interface CreditApplication {
  /** The company that applies: the user's own or, if the user continues a linked company's draft, that company. */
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
  /** The facility's purpose and its expiry date, separated by `~`. */
  otherInformation?: string;
  /** Missing in lists. */
  payload: { json: Payload };
}
