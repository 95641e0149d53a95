/*
 * Reads collaterals, their groups and their types from the bank. Except for the types, the calls
 * need the liability, whose id is part of the path. Without a liability, the result is empty or
 * undefined and no further call follows. Groups take two steps: `fetchAllGroups` gets the list,
 * then `fetchGroups` reads each one in full.
 */
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Option } from "@/framework/elements/api/display/options";
import type { Collateral, CollateralGroup } from "@/records/collaterals";
import { creditSamples, fetchLiability, ofLiability } from "@/records/facilities";

export async function fetchCollaterals(partyId?: string): Promise<readonly Collateral[]> {
  const liability = await fetchLiability();
  // Having no liability counts as having no collaterals, not as an error.
  if (!liability) return [];
  return fetchList(
    "collateraldtos",
    {
      url: "liability/{liability}/collateral",
      query: ofLiability(liability, partyId || undefined),
      mockedUrl: `${creditSamples}/collateral`,
    },
    { liability: liability.id },
  );
}

/** Downloads the list of collaterals. */
export async function downloadCollaterals(partyId?: string): Promise<void> {
  // Uses the same path as `fetchCollaterals`, but asks for `text/csv`. Without a liability, this
  // ends silently and no file is downloaded.
  const liability = await fetchLiability();
  if (liability)
    await baseService.downloadFile(
      { url: "liability/{liability}/collateral", query: { ...ofLiability(liability, partyId || undefined), media: "text/csv" } },
      { liability: liability.id },
    );
}

/** The collateral groups with these numbers, each with its collaterals. */
export async function fetchGroups(poolIds: readonly string[]): Promise<readonly CollateralGroup[]> {
  // If there are no numbers, the length 0 ends the expression, and the liability isn't requested
  // either.
  const liability = poolIds.length && (await fetchLiability());
  if (!liability) return [];
  // One call for each number, all at once. The result keeps the order of `poolIds`, and a single
  // failure rejects the whole.
  return Promise.all(
    poolIds.map(
      (collateralgroup): Promise<CollateralGroup> =>
        fetchRecord(
          "collateralGroupDTO",
          { url: "liability/{liability}/collateralgroup/{collateralgroup}" },
          { liability: liability.id, collateralgroup },
        ),
    ),
  );
}

/** All collateral groups of a company. */
export async function fetchAllGroups(partyId?: string): Promise<readonly CollateralGroup[]> {
  const liability = await fetchLiability();
  if (!liability) return [];
  const collateralgroupdtos: CollateralGroup[] = await fetchList(
    "collateralgroupdtos",
    { url: "liability/{liability}/collateralgroup", query: ofLiability(liability, partyId || undefined) },
    { liability: liability.id },
  );
  // Of the listed groups, only the numbers are used. Three groups therefore mean one call for the
  // list and three for the groups.
  return fetchGroups(collateralgroupdtos.map(({ poolId }) => poolId));
}

/** All details that the bank has about a collateral. They depend on its type. */
export interface CollateralRecord {
  /**
   * Its members vary, so code that shows them has to go through the entries and check each value.
   */
  collateralDetails: Record<string, unknown>;
  availableAmount: Amount;
}

export async function fetchCollateral(collateral: string): Promise<CollateralRecord | undefined> {
  const liability = await fetchLiability();
  if (!liability) return undefined;
  return fetchRecord("collateralDTO", { url: "liability/{liability}/collateral/{collateral}" }, { liability: liability.id, collateral });
}

interface CollateralType {
  collateralTypeCode: string;
  collateralTypeDescription: string;
}

/** The types of collaterals that the bank accepts, as options. */
export async function fetchCollateralTypes(): Promise<readonly Option[]> {
  const data = await fetchRecord<{ collateralTypeList?: CollateralType[] } | undefined>("data", {
    url: "v1/credit-facility/collateralTypes",
    version: "ext",
  });
  // If the data or its list is missing, there are no options, but no error either.
  return (data?.collateralTypeList ?? []).map(({ collateralTypeCode, collateralTypeDescription }) => ({
    value: collateralTypeCode,
    label: collateralTypeDescription,
  }));
}
