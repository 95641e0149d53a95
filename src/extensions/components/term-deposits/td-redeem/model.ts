import { baseService } from "@/base-models/service-base";
import { type DepositRedemption, wholeRedemption } from "@/records/deposits";

/** Asks the bank whether the deposit may be redeemed in this way, before the customer reviews the request. */
export const redeemPolicyCheck = (redemption: DepositRedemption): Promise<unknown> =>
  baseService.update(
    { url: "tdredeempolicy/{accountId}/redeem", version: "cz/v1", body: wholeRedemption(redemption), repeatable: true },
    { accountId: redemption.accountId.value },
  );
