import { observer } from "mobx-react-lite";
import { useState } from "react";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import type { FormButtonsProps } from "@/framework/elements/api/forms/form-buttons";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { nls as origination } from "@/resources/nls/origination-generic";
import { type OpenStep, StepFields } from "./step";

interface Props extends Pick<FormButtonsProps, "submit" | "sendsNothing" | "onBack" | "onCancel"> {
  step: OpenStep;
  heading?: string;
  /** Saves the step by its `save`, and continues. */
  onSubmit: () => unknown;
  /** Called when the user wants to continue later. If the step is valid, it's saved first. */
  onLater?: () => void;
}

/** One step as a form. It can be a stage, a section of a stage, or a step after the submission. */
export const StepForm = observer(({ step, onLater, submit = step.rules.submit ?? origination.common.continue, ...props }: Props) => {
  const [tracker] = useState(() => new ValidationTracker());
  const later = async () => {
    if (await tracker.check()) await step.save();
    onLater!();
  };
  const { rules, about } = step;
  const more = (
    <>
      {rules.skips && about.skip && (
        <CallButton variant="default" size="md" onClick={about.skip}>
          {origination.common.skip}
        </CallButton>
      )}
      {onLater && <LaterButton onClick={later} />}
    </>
  );
  return (
    <FormPage {...props} submit={submit} submitTitle={rules.submitTitle || undefined} tracker={tracker} more={more} sealed={!!step.saving}>
      <StepFields step={step} />
    </FormPage>
  );
});

export const LaterButton = ({ onClick }: { onClick: () => unknown }) => (
  <CallButton variant="default" size="md" onClick={onClick}>
    {origination.common.saveLater}
  </CallButton>
);
