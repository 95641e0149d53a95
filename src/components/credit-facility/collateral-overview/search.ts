/*
 * Builds the rows of the collateral list and decides which of them match a search. `fetchRows`
 * brings collaterals and groups into one shape, in which `collateral` tells them apart: it's set
 * for a collateral and missing for a group. `isFound` relies on this to test either the row's own
 * collateral or the members of the group.
 */
import { containsText } from "@/base-models/contains-text";
import type { Amount } from "@/base-models/values";
import type { Collateral, CollateralGroup } from "@/records/collaterals";
import { fetchAllGroups, fetchCollaterals } from "../collaterals";
import { isBetween } from "../range-fields";

/** A row of the list: a collateral or a collateral group. */
export interface Row {
  /**
   * The position in its own list, followed by the number, e.g. `0COLVEH0007`. Two collaterals with
   * the same number thus still differ.
   */
  uiId: string;
  id: string;
  description: string;
  value: Amount;
  collateral?: Collateral;
  /** The group itself or, for a collateral, the group to which it belongs. */
  group?: CollateralGroup;
}

const members = ({ sharedCollateral = [] }: CollateralGroup) => sharedCollateral.map(({ collateralDetails }) => collateralDetails);

/** Reads the collaterals of a company, followed by its groups. */
export async function fetchRows(partyId?: string): Promise<readonly Row[]> {
  // Both lists load in parallel. If one fails, the whole reading fails, so no collateral appears
  // unlinked merely because the groups couldn't be read.
  const [collaterals, groups] = await Promise.all([fetchCollaterals(partyId), fetchAllGroups(partyId)]);
  return [
    ...collaterals.map(
      (collateral, at): Row => ({
        uiId: `${at}${collateral.collateralCode}`,
        id: collateral.collateralCode,
        description: collateral.collateralDescription,
        value: collateral.collateralValue,
        collateral,
        group: groups.find((group) => members(group).some(({ collateralCode }) => collateralCode === collateral.collateralCode)),
      }),
    ),
    ...groups.map(
      (group, at): Row => ({
        uiId: `${at}${group.poolId}`,
        id: group.poolId,
        description: group.groupDescription,
        value: group.groupAmount,
        group,
      }),
    ),
  ];
}

export type SearchType = "ByCollateralGroup" | "ByCollateral" | "ByNonCollateralGroup";

/**
 * A function, so that each call gives a fresh record that can be changed in place. For the
 * amounts, null means that no bound is set.
 */
export const blank = () => ({
  searchType: "" as SearchType | "",
  groupID: "",
  CollateralType: "",
  collateralID: "",
  from: null as number | null,
  to: null as number | null,
  availableFrom: null as number | null,
  availableTo: null as number | null,
});

export type CollateralCriteria = ReturnType<typeof blank>;

/**
 * Cuts off the decimals of a bound: 100.9 becomes 100, so an amount of 100.5 is still found. null
 * stays null. `isFound` uses it only for the value range of a search by collateral.
 */
const whole = (bound: number | null) => bound && Math.trunc(bound);

/** The rows among which each type of search looks. */
const admitted: Record<SearchType, (row: Row) => boolean> = {
  ByCollateralGroup: ({ collateral }) => !collateral,
  ByCollateral: () => true,
  ByNonCollateralGroup: ({ collateral, group }) => !!collateral && !group,
};

/** True if a row matches the criteria. For a group, it's enough if one of its collaterals matches a criterion for collaterals. */
export function isFound(row: Row, criteria: CollateralCriteria): boolean {
  const { searchType, groupID, CollateralType, collateralID, from, to, availableFrom, availableTo } = criteria;
  if (!searchType) return true;
  const { collateral, group, value } = row;
  // A row without a collateral is a group, hence `group!`. If that group has no members, the list
  // is empty, and each criterion tested with `some` excludes the row.
  const collaterals = collateral ? [collateral] : members(group!);
  // A collateral is compared by its available amount, the members of a group by their full value.
  const hasAvailable = ({ availableAmount, collateralValue }: Collateral) =>
    isBetween((collateral ? availableAmount : collateralValue).amount, availableFrom, availableTo);
  const byCollateral = searchType === "ByCollateral";
  return (
    admitted[searchType](row) &&
    isBetween(value.amount, byCollateral ? whole(from) : from, byCollateral ? whole(to) : to) &&
    ((availableFrom === null && availableTo === null) || collaterals.some(hasAvailable)) &&
    (searchType === "ByCollateralGroup"
      ? containsText(row.id, groupID)
      : (!collateralID.trim() || collaterals.some(({ collateralCode }) => containsText(collateralCode, collateralID))) &&
        (!CollateralType || collaterals.some(({ collateralType }) => collateralType === CollateralType)))
  );
}
