/*
 * Shows the current, pending and default modes once the delivery reading has loaded, and hands a
 * chosen mode to the view model for review. Nothing is sent from here; the review does that.
 * Delete appears only if the default is neither the current nor the pending mode: with default SMS
 * and current EMAIL it shows, but not once SMS is pending. A new choice is compared with the
 * pending mode, or with the current one if nothing is pending. With current SMS and pending EMAIL,
 * EMAIL is refused and SMS accepted.
 */
import { format, formatDate } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { type CodeMode, modes, otpRequestMode } from "./view-model";

const { otpmode: labels } = nls;
/**
 * Each text also serves as the React key of its paragraph, so no two may be the same.
 */
const instructions = [labels.instruction1, labels.instruction2, labels.instruction3, labels.instruction4];

/**
 * Turns a pending change into one line: EMAIL becomes "Email, from", then the formatted date and
 * time, then "on". The lookup assumes that the mode is listed in modes; an unlisted one would
 * throw here.
 */
const describe = ({ mode, from }: { mode: CodeMode; from: string }) =>
  format(labels.pendingFrom, { mode: modes.find(({ value }) => value === mode)!.label, from: formatDate(from, "dateTimeFormat") });

/** Shows how one-time passwords reach the user, and lets them change this. */
export default screen(
  otpRequestMode,
  (vm) => (
    <Loaded reading={vm.delivery}>
      {({ currentMode, defaultMode, pending }) => (
        <FormPage sendsNothing submit={labels.submit} onSubmit={vm.review}>
          <PageSection>
            <Rows
              rows={[
                {
                  label: labels.current,
                  value: (
                    <>
                      <FormattedValue value={currentMode} options={modes} />{" "}
                      {![currentMode, pending?.mode].includes(defaultMode) && (
                        <ConfirmAction
                          own
                          label={labels.delete}
                          heading={nls.dialogHeader}
                          question={nls.dialogMsg}
                          onClick={vm.reviewDeletion}
                          variant="subtle"
                          size="compact-sm"
                        />
                      )}
                    </>
                  ),
                },
                { label: labels.pending, value: pending && describe(pending) },
                { label: labels.default, value: defaultMode, options: modes },
              ]}
            />
          </PageSection>
          <FormSection>
            <RadioField
              label={labels.newmode}
              required
              options={modes}
              rule={(mode) => mode === (pending?.mode ?? currentMode) && labels.sameError}
              {...field(vm, "OTP")}
            />
          </FormSection>
          <PageSection heading={labels.instructionhead}>
            {instructions.map((instruction) => (
              <p key={instruction}>{instruction}</p>
            ))}
          </PageSection>
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: labels.otp, reads: "delivery" },
);
