import { fetchList } from "@/base-models/service-base";
import type { Collateral } from "@/records/collaterals";
import { type Facility, type Liability, ofLiability } from "@/records/facilities";

const samples = "design-dashboard/data/credit-facility";

async function fetchOwnLiability(): Promise<Liability | undefined> {
  const [liability]: Liability[] = await fetchList("liabilitydtos", { url: "liability", mockedUrl: `${samples}/liability` });
  return liability;
}

/** The company's main lines. What is below them counts with them. */
export async function fetchFacilityList(): Promise<readonly Facility[]> {
  const liability = await fetchOwnLiability();
  if (!liability) return [];
  const facilitydtos: Facility[] = await fetchList(
    "facilitydtos",
    { url: "liability/{liability}/facility", query: ofLiability(liability), mockedUrl: `${samples}/facility` },
    { liability: liability.id },
  );
  return facilitydtos;
}

export async function fetchCollateralList(): Promise<readonly Collateral[]> {
  const liability = await fetchOwnLiability();
  if (!liability) return [];
  const collateraldtos: Collateral[] = await fetchList(
    "collateraldtos",
    { url: "liability/{liability}/collateral", query: ofLiability(liability), mockedUrl: `${samples}/collateral` },
    { liability: liability.id },
  );
  return collateraldtos;
}
