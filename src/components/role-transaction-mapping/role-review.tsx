import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { type RolePolicy, saveRolePolicy } from "@/records/roles";
import { nls } from "./authorization.texts";
import { RoleDetails } from "./role-details";

/** A role as it will be once it is sent. */
export const roleReview = (transactionName: string, banner: string, success: string) =>
  reviewScreen((data: RolePolicy) => (
    <Review
      transactionName={transactionName}
      banner={banner}
      messages={{ AUTO_AUTH: success }}
      rows={[]}
      onConfirm={() => saveRolePolicy(data)}
    >
      <RoleDetails policy={data} />
    </Review>
  ));

export const creation = [nls.common.appRoleCreation, nls.common.addReviewHeaderMsg, nls.approle.createSuccess] as const;
export const update = [nls.common.roleTransactionMapping, nls.common.editReviewHeaderMsg, nls.approle.updateSuccess] as const;
