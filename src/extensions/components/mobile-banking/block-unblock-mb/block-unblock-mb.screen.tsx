/*
 * Lets a customer block or unblock mobile banking for the registered number. The reading
 * `vm.registration` decides what appears: the form, or a notice with a way to register. The chosen
 * action and the user name are kept in `vm.request`. Submitting the form goes to `vm.submit`; the
 * question appears while `vm.asking` is set, and only a "yes" goes on to `vm.review`.
 */
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmDialog } from "@/framework/elements/api/display/confirm-dialog";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { ToRegistration } from "../mobile-banking-registration/to-registration";
import { nls } from "./texts";
import { blockUnblock } from "./view-model";

const { label: labels } = nls;

/**
 * `as const` keeps the values as the exact types "BLOCK" and "UNBLOCK" instead of plain strings.
 * The list is exported, so other modules can use the same values and labels.
 */
export const actions = [
  { value: "BLOCK", label: labels.block },
  { value: "UNBLOCK", label: labels.unblock },
] as const;

/**
 * The form needs both a mobile number and a status other than "NOT_REGISTERED"; a number alone
 * isn't enough.
 */
export default screen(
  blockUnblock,
  (vm) => (
    <Loaded reading={vm.registration}>
      {({ mobileNumber, status }) =>
        mobileNumber && status !== "NOT_REGISTERED" ? (
          <>
            <FormPage sendsNothing submit={labels.submit} onSubmit={vm.submit}>
              <FormSection>
                <ReadOnly label={labels.mobile} value={mobileNumber} />
                <RadioField label={labels.action} required={labels.error.err1} options={actions} {...field(vm.request, "action")} />
                <TextField
                  label={labels.revokelblsel}
                  required={labels.error.err2}
                  autoCapitalize="none"
                  spellCheck={false}
                  {...field(vm.request, "userName")}
                />
              </FormSection>
            </FormPage>
            {vm.asking && <ConfirmDialog title={labels.cardHeading} text={labels.popupMsg} onYes={vm.review} onClose={vm.closeQuestion} />}
          </>
        ) : (
          <EmptyState title={labels.error.noMobileError}>
            <ToRegistration />
          </EmptyState>
        )
      }
    </Loaded>
  ),
  { heading: labels.cardHeading, reads: "registration" },
);
