import type { Redeemed, Redemption } from "@/components/term-deposits/td-redeem/model";
import { baseService } from "@/framework/base-models/service-base";

export const redeemRecurring = (redemption: Redemption): Promise<Redeemed> =>
  baseService.add(
    { url: "accounts/deposit/{accountId}/redemptions", data: JSON.stringify(redemption) },
    { accountId: redemption.accountId.value },
  );
