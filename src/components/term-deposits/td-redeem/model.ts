import { baseService } from "@/base-models/service-base";
import { type DepositRedemption, fetchDepositRedemption } from "@/records/deposits";

type Told = Partial<DepositRedemption> & { redemptionDetailDTO?: Partial<DepositRedemption> };

/** What a redemption comes to. What a deposit becomes by it, some banks tell only where it is tried out. */
export async function redemptionFigures(redemption: DepositRedemption): Promise<DepositRedemption> {
  const { charges: _, ...asked } = redemption; // some banks take the interest by this name
  const priced: DepositRedemption = { ...asked, ...(await fetchDepositRedemption(redemption)) };
  if (priced.typeRedemption === "F" || priced.revisedPrincipalAmount) return priced;
  const tried: Told = await baseService.add(
    { url: "accounts/deposit/{accountId}/redemptions?simulation=true", body: redemption, readOnly: true },
    { accountId: redemption.accountId.value },
  );
  const { revisedPrincipalAmount, revisedMaturityAmount } = tried.redemptionDetailDTO ?? tried;
  return { ...priced, revisedPrincipalAmount, revisedMaturityAmount };
}
