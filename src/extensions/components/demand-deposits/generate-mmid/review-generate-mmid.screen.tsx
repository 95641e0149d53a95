import type { Answer } from "@/framework/base-models/request";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import type { Identifier } from "@/records/values";
import { nls } from "./texts";
import type { GenerateMmid } from "./view-model";

export default reviewScreen<{ accountId: Identifier }, GenerateMmid>(({ accountId }, flow) => {
  const account = { label: nls.sourceAccount, value: accountId };
  return (
    <Review
      transactionName={nls.cardHeading}
      banner={nls.reviewHeader}
      submit={nls.confirm}
      rows={[account]}
      confirmation={({ mmid }: Answer<{ mmid?: string }>) => ({ confirmScreenDetails: [account, { label: nls.mmid, value: mmid }] })}
      onConfirm={flow?.confirm}
    />
  );
});
