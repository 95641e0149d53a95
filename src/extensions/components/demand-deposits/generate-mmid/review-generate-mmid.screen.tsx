/*
 * Reviews a request for an MMID and sends it when the user confirms, using the send function it
 * was given. The new MMID comes from the answer.
 */
import type { Answer } from "@/base-models/request";
import type { Identifier } from "@/base-models/values";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { nls } from "./texts";

export default reviewScreen<{ accountId: Identifier }, Answer<{ mmid?: string }>>(({ accountId }, send) => {
  // Shared by the review and the confirmation, so both show the same account.
  const account = { label: nls.sourceAccount, value: accountId };
  return (
    <Review
      transactionName={nls.cardHeading}
      banner={nls.reviewHeader}
      submit={nls.confirm}
      rows={[account]}
      confirmation={({ mmid }) => ({ confirmScreenDetails: [account, { label: nls.mmid, value: mmid, result: true }] })}
      onConfirm={send}
    />
  );
});
