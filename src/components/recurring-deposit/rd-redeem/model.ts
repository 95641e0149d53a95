import { baseService } from "@/framework/base-models/service-base";
import type { DepositRedemption, RedeemedDeposit } from "@/records/deposits";

export const redeemRecurring = (redemption: DepositRedemption): Promise<RedeemedDeposit> =>
  baseService.add(
    { url: "accounts/deposit/{accountId}/redemptions", data: JSON.stringify(redemption) },
    { accountId: redemption.accountId.value },
  );
