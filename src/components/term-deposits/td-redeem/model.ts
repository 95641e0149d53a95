import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { PayoutInstruction } from "@/records/deposits";
import type { Amount, Identifier } from "@/records/values";

export interface Redemption {
  accountId: Identifier;
  module?: string;
  /** In full or in part. */
  typeRedemption: "F" | "P";
  redemptionAmount: Amount;
  charges?: Amount;
  netCreditAmt?: Amount;
  revisedPrincipalAmount?: Amount;
  revisedMaturityAmount?: Amount;
  payoutInstructions: PayoutInstruction[];
}

export interface Redeemed extends Answer {
  redemptionDetail?: { redeemReferenceNo: string }[];
}

/** What the bank makes of it, before anything is redeemed. */
export async function redeemDetails(redemption: Redemption): Promise<Redemption> {
  const { redemptionDetailDTO }: { redemptionDetailDTO: Omit<Redemption, "payoutInstructions"> } = await baseService.add(
    { url: "accounts/deposit/{accountId}/penalities", data: JSON.stringify(redemption), onlyAsks: true },
    { accountId: redemption.accountId.value },
  );
  return { ...redemptionDetailDTO, payoutInstructions: redemption.payoutInstructions };
}

export const redeem = (redemption: Redemption): Promise<Redeemed> =>
  baseService.add(
    { url: "accounts/deposit/{accountId}/redemptions?simulation=false", data: JSON.stringify(redemption) },
    { accountId: redemption.accountId.value },
  );
