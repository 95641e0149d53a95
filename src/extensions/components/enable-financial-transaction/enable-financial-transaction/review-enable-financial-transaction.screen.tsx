/*
 * Shows the chosen setting under the same label as the form, and runs the `send` that the form's
 * view model supplied once the user confirms.
 */
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { states } from "./enable-financial-transaction.screen";
import { nls } from "./texts";

const { addOnServices: labels } = nls;

export default reviewScreen<{ enabled: boolean }>(({ enabled }, send) => (
  <Review
    transactionName={labels.cardHeading}
    submit={labels.confirm}
    rows={[{ label: labels.message1, value: states.find(({ value }) => value === enabled)?.label }]}
    onConfirm={send}
  />
));
