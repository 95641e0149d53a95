/*
 * Closes a deposit at the bank: wholeRedemption builds the body, and the redemption's own account
 * number fills {accountId} in the address.
 */
import { baseService } from "@/base-models/service-base";
import { type DepositRedemption, type RedeemedDeposit, wholeRedemption } from "@/records/deposits";

export const redeemRecurring = (redemption: DepositRedemption): Promise<RedeemedDeposit> =>
  baseService.add(
    { url: "accounts/deposit/{accountId}/redemptions", body: wholeRedemption(redemption) },
    { accountId: redemption.accountId.value },
  );
