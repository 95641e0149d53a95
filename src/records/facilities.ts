import { localCurrency } from "@/base-models/money";
import { fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

export const creditSamples = "design-dashboard/data/credit-facility";

interface FacilityCovenant {
  covenantId: string;
  description: string;
  startDate: string;
  endDate: string;
  revisionDate: string;
}

/** A credit facility: the amount that a company may owe the bank for one purpose. */
export interface Facility {
  lineCode: string;
  lineSerialNumber: string;
  /** The facility that this one belongs to. Empty or missing if it belongs to none. */
  mainLineCode?: string;
  lineDescription: string;
  partyId: Identifier;
  facilityType: string;
  facilityCategory:
    | "AccountReceivableFinance"
    | "Guarantee"
    | "LettersofCredit"
    | "OverDraftFinance"
    | "ProjectFinance"
    | "TermLoan"
    | "WorkingCapitalFinance"
    | (string & {});
  fundingType: "FUNDED" | "NON_FUNDED";
  revolvingLine: boolean;
  currency: string;
  effectiveAmount: Amount;
  utilizedAmount: Amount;
  blockAmount: Amount;
  availableAmount: Amount;
  effectiveAmountInBaseCurr: Amount;
  utilizedAmountInBaseCurr: Amount;
  availableAmountInBaseCurr: Amount;
  collateralAmount: Amount;
  startDate: string;
  expiryDate: string | null;
  reviewFrequency: "QUARTERLY" | "HALF_YEARLY" | "YEARLY";
  nextReviewDate: string;
  status: "ACTIVE" | "EXPIRED";
  /** The collateral groups that secure it. */
  collateralPools?: string[];
  covenants?: FacilityCovenant[];
  childFacilities?: Facility[];
}

/** Returns the key that identifies a facility everywhere. */
export const facilityKey = ({ lineCode, lineSerialNumber }: Pick<Facility, "lineCode" | "lineSerialNumber">): string =>
  `${lineCode}_${lineSerialNumber}`;

/** Returns all facilities in one list, each followed by those below it. */
export const flattenFacilities = (facilities: readonly Facility[]): Facility[] =>
  facilities.flatMap((facility) => [facility, ...flattenFacilities(facility.childFacilities ?? [])]);

/**
 * Completes a facility. If the bank returns amounts only in the bank's own currency, these are used. A missing description is replaced by
 * the facility's key.
 */
function wholeFacility(told: Facility): Facility {
  const { effectiveAmountInBaseCurr, utilizedAmountInBaseCurr, availableAmountInBaseCurr, childFacilities } = told;
  const { effectiveAmount = effectiveAmountInBaseCurr, utilizedAmount = utilizedAmountInBaseCurr } = told;
  const { availableAmount = availableAmountInBaseCurr, currency = effectiveAmount.currency, lineDescription = facilityKey(told) } = told;
  const amounts = { effectiveAmount, utilizedAmount, availableAmount, currency };
  return { ...told, ...amounts, lineDescription, childFacilities: childFacilities?.map(wholeFacility) };
}

/** Lists the main lines of a company, with the facilities below each. */
export async function fetchFacilities(partyId?: string): Promise<readonly Facility[]> {
  const liability = await fetchLiability();
  if (!liability) return [];
  const facilities: Facility[] = await fetchList(
    "facilitydtos",
    { url: "liability/{liability}/facility", query: ofLiability(liability, partyId || undefined), mockedUrl: `${creditSamples}/facility` },
    { liability: liability.id },
  );
  return facilities.map(wholeFacility);
}

export async function fetchFacility(facility: string): Promise<Facility | undefined> {
  const liability = await fetchLiability();
  if (!liability) return undefined;
  const found: Facility | undefined = await fetchRecord(
    "facilityDTO",
    { url: "liability/{liability}/facility/{facility}" },
    { liability: liability.id, facility },
  );
  return found && wholeFacility(found);
}

/** A kind of facility that the bank grants. */
export interface FacilityType {
  facilityTypeCode: string;
  facilityTypeDescription: string;
  facilityCategory: string;
}

export async function fetchFacilityTypes(): Promise<readonly FacilityType[]> {
  const data: { facilityTypeList?: FacilityType[] } | undefined = await fetchRecord("data", {
    url: "v1/credit-facility/facilityTypes",
    version: "ext",
  });
  return data?.facilityTypeList ?? [];
}

/** The bank's record of what a company owes it and may still borrow. Facilities and collaterals are found under its ID. */
export interface Liability {
  id: string;
  branch: string;
  partyId: string;
}

/** Reads the company's liability, whose ID is needed to read facilities and collaterals. A company without credit has none. */
export async function fetchLiability(): Promise<Liability | undefined> {
  const [liability]: Liability[] = await fetchList("liabilitydtos", { url: "liability", mockedUrl: `${creditSamples}/liability` });
  return liability;
}

/** Returns the query for a list below a liability: the company's own records, or those of a linked company. */
export const ofLiability = ({ branch, partyId }: Liability, ofParty = partyId) => ({
  partyId: ofParty,
  branchCode: branch,
  currencyCode: localCurrency(),
});
