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

/** What a company may owe the bank for one purpose. */
export interface Facility {
  lineCode: string;
  lineSerialNumber: string;
  /** Empty where it is nobody's part. */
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

/** What a facility is known by everywhere. */
export const facilityKey = ({ lineCode, lineSerialNumber }: Pick<Facility, "lineCode" | "lineSerialNumber">): string =>
  `${lineCode}_${lineSerialNumber}`;

/** Each facility, followed at once by those below it. */
export const flattenFacilities = (facilities: readonly Facility[]): Facility[] =>
  facilities.flatMap((facility) => [facility, ...flattenFacilities(facility.childFacilities ?? [])]);

/** A facility with its own amounts: where the bank tells them in its own currency alone, these. */
function wholeFacility(told: Facility): Facility {
  const { effectiveAmountInBaseCurr, utilizedAmountInBaseCurr, availableAmountInBaseCurr, childFacilities } = told;
  const { effectiveAmount = effectiveAmountInBaseCurr, utilizedAmount = utilizedAmountInBaseCurr } = told;
  const { availableAmount = availableAmountInBaseCurr, currency = effectiveAmount.currency, lineDescription = facilityKey(told) } = told;
  const amounts = { effectiveAmount, utilizedAmount, availableAmount, currency };
  return { ...told, ...amounts, lineDescription, childFacilities: childFacilities?.map(wholeFacility) };
}

/** The main lines of a company, with what is below each. */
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

/** The number under which the bank keeps what a company owes it and has been promised. */
export interface Liability {
  id: string;
  branch: string;
  partyId: string;
}

/** What the reads of facilities and collaterals need. A company without credit has no liability. */
export async function fetchLiability(): Promise<Liability | undefined> {
  const [liability]: Liability[] = await fetchList("liabilitydtos", { url: "liability", mockedUrl: `${creditSamples}/liability` });
  return liability;
}

/** What a list below a liability is asked for: the company's own records, or those of a linked one. */
export const ofLiability = ({ branch, partyId }: Liability, ofParty = partyId) => ({
  partyId: ofParty,
  branchCode: branch,
  currencyCode: localCurrency(),
});
