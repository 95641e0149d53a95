import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { states } from "./enable-financial-transaction.screen";
import { nls } from "./texts";
import type { FinancialTransaction } from "./view-model";

const { addOnServices: labels } = nls;

export default reviewScreen<{ enabled: boolean }, FinancialTransaction>(({ enabled }, flow) => (
  <Review
    transactionName={labels.cardHeading}
    submit={labels.confirm}
    rows={[{ label: labels.message1, value: states.find(({ value }) => value === enabled)?.label }]}
    onConfirm={flow?.confirm}
  />
));
