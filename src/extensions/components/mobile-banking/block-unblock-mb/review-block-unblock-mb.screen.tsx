/*
 * Shows the mobile number and the chosen action for a last check, then runs the `send` that came
 * with the screen. Nothing goes to the bank from here unless the user confirms.
 */
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { actions } from "./block-unblock-mb.screen";
import { nls } from "./texts";
import type { BlockReview } from "./view-model";

const { label: labels } = nls;

/**
 * `action` holds a code such as "BLOCK", so its row also gets `actions` as the options to look it
 * up in.
 */
export default reviewScreen<BlockReview>(({ mobileNumber, action }, send) => (
  <Review
    transactionName={labels.cardHeading}
    banner={labels.reviewHeader}
    submit={labels.confirm}
    rows={[
      { label: labels.mobile, value: mobileNumber },
      { label: labels.action, value: action, options: actions },
    ]}
    confirmation={{ home: labels.okay }}
    onConfirm={send}
  />
));
