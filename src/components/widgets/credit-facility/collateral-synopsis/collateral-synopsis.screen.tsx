/*
 * Shows the company's collateral through the shared Synopsis, with one share for each collateral.
 * The used amount isn't read but derived from the value and the available amount.
 */
import { reading } from "@/base-models/calls/reading";
import { sumOf } from "@/base-models/money";
import { fetchCollaterals } from "@/components/credit-facility/collaterals";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../credit-facility.texts";
import { type Share, Synopsis } from "../synopsis";

async function fetchShares(): Promise<readonly Share[]> {
  const collaterals = await fetchCollaterals();
  // A value of 1000 with 700 available gives 300 used. The result takes the currency of the value,
  // so the available amount has to be in that currency too.
  return collaterals.map(({ collateralValue: whole, availableAmount: available }) => ({
    whole,
    used: { ...whole, amount: sumOf([whole.amount, -available.amount], whole.currency) },
    available,
  }));
}

/** The value of the company's collateral, and how much of it is free. */
export default screen(
  () => viewModel({ shares: reading(fetchShares) }),
  ({ shares }) => <Synopsis heading={nls.collateralHeading} label={nls.collateralAmount} shares={shares} opens="collateral-overview" />,
  { reads: "shares" },
);
