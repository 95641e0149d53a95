/*
 * Reads the collateral of a liability in two steps, as the second address needs the id from the
 * first.
 */
import { fetchList } from "@/base-models/service-base";
import type { Collateral } from "@/records/collaterals";
import { fetchLiability, ofLiability } from "@/records/facilities";

const samples = "design-dashboard/data/credit-facility";

export async function fetchCollateralList(): Promise<readonly Collateral[]> {
  const liability = await fetchLiability();
  // Without a liability there is no id to ask with, so the list is empty and no second call is
  // made.
  if (!liability) return [];
  const collateraldtos: Collateral[] = await fetchList(
    "collateraldtos",
    { url: "liability/{liability}/collateral", query: ofLiability(liability), mockedUrl: `${samples}/collateral` },
    { liability: liability.id },
  );
  return collateraldtos;
}
