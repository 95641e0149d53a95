import type { Answer } from "@/base-models/request";
import type { Identifier } from "@/base-models/values";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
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
