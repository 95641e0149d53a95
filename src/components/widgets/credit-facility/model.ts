import type { Facility } from "@/components/credit-facility/facilities";
import { asked, heldUnder, type Liability } from "@/components/credit-facility/liability";
import { baseService } from "@/framework/base-models/service-base";
import type { Collateral } from "@/records/collaterals";

const samples = "design-dashboard/data/credit-facility";

async function fetchLiability(): Promise<Liability | undefined> {
  const answer: { liabilitydtos?: Liability[] } = await baseService.fetchWidget({ url: "liability", mockedUrl: `${samples}/liability` });
  return answer.liabilitydtos?.[0];
}

/** The company's main lines. What is below them counts with them. */
export async function fetchFacilityList(): Promise<readonly Facility[]> {
  const liability = await fetchLiability();
  if (!liability) return [];
  const answer: { facilitydtos?: Facility[] } = await baseService.fetchWidget(
    { url: heldUnder("facility"), mockedUrl: `${samples}/facility` },
    asked(liability),
  );
  return answer.facilitydtos ?? [];
}

export async function fetchCollateralList(): Promise<readonly Collateral[]> {
  const liability = await fetchLiability();
  if (!liability) return [];
  const answer: { collateraldtos?: Collateral[] } = await baseService.fetchWidget(
    { url: heldUnder("collateral"), mockedUrl: `${samples}/collateral` },
    asked(liability),
  );
  return answer.collateraldtos ?? [];
}
