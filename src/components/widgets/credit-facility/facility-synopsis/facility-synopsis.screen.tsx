import { reading } from "@/base-models/calls/reading";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../credit-facility.texts";
import { fetchFacilityList } from "../model";
import { type Share, Synopsis } from "../synopsis";

async function fetchShares(): Promise<readonly Share[]> {
  const facilities = await fetchFacilityList();
  return facilities.map((facility) => ({
    whole: facility.effectiveAmountInBaseCurr,
    used: facility.utilizedAmountInBaseCurr,
    available: facility.availableAmountInBaseCurr,
  }));
}

/** What the bank has granted the company, and how much of it is used. */
export default screen(
  () => viewModel({ shares: reading(fetchShares) }),
  ({ shares }, dashboard) => (
    <Synopsis
      heading={nls.creditFacilityHeading}
      label={nls.sanctionedAmount}
      shares={shares}
      onOpen={() => dashboard.loadComponent("facility-overview")}
    />
  ),
  { reads: "shares" },
);
