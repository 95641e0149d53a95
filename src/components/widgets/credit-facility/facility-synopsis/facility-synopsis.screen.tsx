/*
 * Shows the company's credit facilities through the shared Synopsis, with one share for each
 * facility that is read.
 */
import { reading } from "@/base-models/calls/reading";
import { screen, viewModel } from "@/framework/screen";
import { fetchFacilities } from "@/records/facilities";
import { nls } from "../credit-facility.texts";
import { type Share, Synopsis } from "../synopsis";

async function fetchShares(): Promise<readonly Share[]> {
  const facilities = await fetchFacilities();
  // Uses the amounts in base currency, so that facilities in different currencies add up to one
  // total. Child facilities are not added to those of their parent.
  return facilities.map((facility) => ({
    whole: facility.effectiveAmountInBaseCurr,
    used: facility.utilizedAmountInBaseCurr,
    available: facility.availableAmountInBaseCurr,
  }));
}

/** The total of the company's credit facilities, and how much of it is used. */
export default screen(
  () => viewModel({ shares: reading(fetchShares) }),
  ({ shares }) => <Synopsis heading={nls.creditFacilityHeading} label={nls.sanctionedAmount} shares={shares} opens="facility-overview" />,
  { reads: "shares" },
);
