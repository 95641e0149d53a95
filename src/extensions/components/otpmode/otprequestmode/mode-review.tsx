import type { Answer } from "@/base-models/request";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import type { Screen } from "@/framework/screen";
import { nls } from "./texts";
import { type ModeChange, modes } from "./view-model";

const { otpmode: labels } = nls;

interface Confirmed {
  message?: { detail?: string };
}

/** Creates the review of a change, with the current and the new mode. The bank's response says when the new one takes effect. */
export const modeReview = (heading: string): Screen<{ data: ModeChange; send?: () => Promise<Answer<Confirmed>> }> =>
  reviewScreen<ModeChange, Answer<Confirmed>>(({ oldotp, newotp }, send) => (
    <Review
      transactionName={heading}
      submit={labels.confirm}
      onConfirm={send}
      confirmation={({ message }) => ({
        transactionName: labels.otp,
        heading: nls.otpconfirm,
        successMessage: message?.detail,
        home: labels.main,
      })}
      rows={[
        { label: labels.old, value: oldotp, options: modes },
        { label: labels.selected, value: newotp, options: modes },
      ]}
    />
  ));
