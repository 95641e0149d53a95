import { baseService } from "@/base-models/service-base";
import { type DepositRedemption, fetchDepositRedemption } from "@/records/deposits";

type Told = Partial<DepositRedemption> & { redemptionDetailDTO?: Partial<DepositRedemption> };

/** Returns the amounts of a redemption. For a partial one, some banks return the remaining principal only in a simulation. */
export async function redemptionFigures(redemption: DepositRedemption): Promise<DepositRedemption> {
  const { charges: _, ...asked } = redemption; // in requests to some banks, this member contains the interest
  const priced: DepositRedemption = { ...asked, ...(await fetchDepositRedemption(redemption)) };
  if (priced.typeRedemption === "F" || priced.revisedPrincipalAmount) return priced;
  const tried: Told = await baseService.add(
    { url: "accounts/deposit/{accountId}/redemptions?simulation=true", body: redemption, readOnly: true },
    { accountId: redemption.accountId.value },
  );
  const { revisedPrincipalAmount, revisedMaturityAmount } = tried.redemptionDetailDTO ?? tried;
  return { ...priced, revisedPrincipalAmount, revisedMaturityAmount };
}
