import { baseService } from "@/base-models/service-base";
import type { DepositRedemption, RedeemedDeposit } from "@/records/deposits";

export const redeemRecurring = (redemption: DepositRedemption): Promise<RedeemedDeposit> =>
  baseService.add({ url: "accounts/deposit/{accountId}/redemptions", body: redemption }, { accountId: redemption.accountId.value });
