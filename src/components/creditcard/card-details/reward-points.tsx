import { pageAddress } from "@/base-models/portal";
import type { Identifier } from "@/base-models/values";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import { signOut } from "@/framework/session/sign-out";
import { nls as generic } from "@/resources/nls/generic";
import { fetchLoyaltyPortal, redeemRewardPoints } from "./model";
import { nls } from "./texts";

const { creditCardDetails: labels } = nls;

/** Opens the loyalty portal. The customer is signed out here once the bank has handed over the points. */
export const RewardPoints = ({ id }: { id: Identifier }) => (
  <div>
    <HandOver
      label={labels.redeem}
      property={async () => pageAddress(await fetchLoyaltyPortal(id.value))}
      then={async () => {
        await redeemRewardPoints();
        await signOut();
      }}
      texts={{ heading: labels.redeem, question: labels.redeemQuestion, confirm: generic.common.proceed, cancel: generic.common.cancel }}
    />
  </div>
);
