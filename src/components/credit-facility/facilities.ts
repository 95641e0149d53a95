import { baseService } from "@/framework/base-models/service-base";
import type { Option } from "@/framework/elements/api/display/options";
import type { TreeNode } from "@/framework/elements/api/display/tree";
import type { Amount, Identifier } from "@/records/values";
import { asked, fetchLiability, heldUnder } from "./liability";

interface Covenant {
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
  mainLineCode: string;
  lineDescription: string;
  partyId: Identifier;
  facilityType: string;
  facilityCategory: string;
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
  covenants?: Covenant[];
  childFacilities?: Facility[];
}

/** What a facility is known by everywhere. */
export const keyOf = ({ lineCode, lineSerialNumber }: Pick<Facility, "lineCode" | "lineSerialNumber">): string =>
  `${lineCode}_${lineSerialNumber}`;

/** Each facility, followed at once by those below it. */
export const allOf = (facilities: readonly Facility[]): Facility[] =>
  facilities.flatMap((facility) => [facility, ...allOf(facility.childFacilities ?? [])]);

export const facilityOptions = (facilities: readonly Facility[]): Option[] =>
  allOf(facilities).map((facility) => ({ value: keyOf(facility), label: `${keyOf(facility)} – ${facility.lineDescription}` }));

/** The main lines of a company, with what is below each. */
export async function fetchFacilities(partyId?: string): Promise<readonly Facility[]> {
  const liability = await fetchLiability();
  if (!liability) return [];
  const answer: { facilitydtos?: Facility[] } = await baseService.fetch(
    { url: heldUnder("facility") },
    asked(liability, partyId || undefined),
  );
  return answer.facilitydtos ?? [];
}

export async function fetchFacility(facility: string): Promise<Facility | undefined> {
  const liability = await fetchLiability();
  if (!liability) return undefined;
  const answer: { facilityDTO: Facility } = await baseService.fetch(
    { url: "liability/{liability}/facility/{facility}" },
    { liability: liability.id, facility },
  );
  return answer.facilityDTO;
}

/** A kind of facility that the bank grants. */
export interface FacilityType {
  facilityTypeCode: string;
  facilityTypeDescription: string;
  facilityCategory: string;
}

export async function fetchFacilityTypes(): Promise<readonly FacilityType[]> {
  const { jsonNode }: { jsonNode?: { data?: { facilityTypeList?: FacilityType[] } } } = await baseService.fetch({
    url: "v1/credit-facility/facilityTypes",
    version: "ext",
  });
  return jsonNode?.data?.facilityTypeList ?? [];
}

export const typeOptions = (types: readonly FacilityType[] | undefined): Option[] | undefined =>
  types?.map(({ facilityTypeCode, facilityTypeDescription }) => ({ value: facilityTypeCode, label: facilityTypeDescription }));

/** How much of a whole is used, in percent. Of nothing nothing is used. */
export const percentOf = (used: number, whole: number, decimals = 0): number =>
  whole > 0 ? Math.round((100 * used * 10 ** decimals) / whole) / 10 ** decimals : 0;

export type FacilityNode = TreeNode<Facility & { selected?: boolean }> & { children: FacilityNode[] };

/** Facilities as a tree, without the branches in which none is wanted. */
export const treeOf = (facilities: readonly Facility[], isWanted: (facility: Facility) => boolean = () => true): FacilityNode[] =>
  facilities.flatMap((facility) => {
    const children = treeOf(facility.childFacilities ?? [], isWanted);
    return children.length || isWanted(facility) ? [{ account: facility, children }] : [];
  });

const holds = (facility: Facility, key: string): boolean => allOf([facility]).some((one) => keyOf(one) === key);

const marked = ({ account, children }: FacilityNode, key: string): FacilityNode => ({
  account: { ...account, selected: keyOf(account) === key },
  children: children.map((child) => marked(child, key)),
});

/** The whole main line to which a facility belongs. Only this facility is marked. */
export function hierarchyOf(facilities: readonly Facility[], key: string): FacilityNode | undefined {
  const main = facilities.find((facility) => holds(facility, key));
  return main && marked(treeOf([main])[0]!, key);
}
