import type { Reading } from "@/base-models/calls/reading";
import { bidi } from "@/base-models/formatters";
import type { TreeNode } from "@/base-models/tree";
import { labelsFrom, type Option } from "@/framework/elements/api/display/options";
import { type Facility, type FacilityType, facilityKey, flattenFacilities } from "@/records/facilities";

export const facilityOptions = (facilities: readonly Facility[]): Option[] =>
  flattenFacilities(facilities).map((facility) => ({
    value: facilityKey(facility),
    label: bidi`${facilityKey(facility)} – ${facility.lineDescription}`,
  }));

export const typeOptions = (types: readonly FacilityType[] | undefined): Option[] | undefined =>
  types?.map(({ facilityTypeCode, facilityTypeDescription }) => ({ value: facilityTypeCode, label: facilityTypeDescription }));

/** Returns the facility types as labels for a code that is only shown. The code isn't shown while they are loading. */
export const typeWords = ({ value, busy }: Pick<Reading<readonly FacilityType[]>, "value" | "busy">): readonly Option[] | undefined =>
  labelsFrom({ value: typeOptions(value), busy });

/** Returns the used share of a total in per cent. 0 if there is no total. */
export const percentOf = (used: number, whole: number, decimals = 0): number =>
  whole > 0 ? Math.round((100 * used * 10 ** decimals) / whole) / 10 ** decimals : 0;

export type FacilityNode = TreeNode<Facility & { selected?: boolean }> & { children: FacilityNode[] };

/** Returns facilities as a tree, without the branches in which no facility is wanted. */
export const treeOf = (facilities: readonly Facility[], isWanted: (facility: Facility) => boolean = () => true): FacilityNode[] =>
  facilities.flatMap((facility) => {
    const children = treeOf(facility.childFacilities ?? [], isWanted);
    return children.length || isWanted(facility) ? [{ account: facility, children }] : [];
  });

const holdsFacility = (facility: Facility, key: string): boolean => flattenFacilities([facility]).some((one) => facilityKey(one) === key);

const marked = ({ account, children }: FacilityNode, key: string): FacilityNode => ({
  account: { ...account, selected: facilityKey(account) === key },
  children: children.map((child) => marked(child, key)),
});

/** Returns the whole main line to which a facility belongs. Only this facility is marked. Undefined if it isn't found. */
export function hierarchyOf(facilities: readonly Facility[], key: string): FacilityNode | undefined {
  const main = facilities.find((facility) => holdsFacility(facility, key));
  return main && marked(treeOf([main])[0]!, key);
}
