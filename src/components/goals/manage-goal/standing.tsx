/*
 * Shows one of two views, depending on whether the goal has `payinDetails`: the running
 * instruction with a confirmed way to stop it, or a form to start a new one. Both requests go
 * through `run`, which reads the goal again, and this switches the view.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { startStandingInstruction, stopStandingInstruction } from "../model";
import { newStanding, standingOf, standingRows } from "../standing";
import { StandingFields } from "../standing-fields";
import type { PartProps } from "./manage-goal.screen";
import { nls } from "./texts";

const texts = nls.manageGoal;

/** The standing instruction of a goal, which can be stopped, or a form to start one. */
export const Standing = observer(({ goal: { id, payinDetails, targetAmount, tenure }, before, run }: PartProps) => {
  // After an instruction has been stopped, `before` still holds the goal with its old
  // `payinDetails`, so the new form is given the former frequency. This hook must stay above the
  // early return below, since React needs the same hooks in each render.
  const [standing] = useState(() => newStanding(before?.payinDetails?.frequency));
  if (payinDetails)
    return (
      <>
        <RowSections rows={standingRows(payinDetails)} />
        <PageSection>
          <ConfirmAction
            label={texts.stop}
            final
            question={texts.stopWarning}
            onClick={() => run(stopStandingInstruction(id), texts.SIStopped)}
          />
        </PageSection>
      </>
    );
  // Without an instruction there is no pay-in amount to take a currency from, so the target amount
  // supplies it.
  const { currency } = targetAmount;
  return (
    <FormPage
      submit={texts.start}
      onSubmit={() => run(startStandingInstruction(id, standingOf(standing, currency)), texts.SIConfirmation)}
      onCancel={null}
    >
      <FormSection>
        <StandingFields standing={standing} currency={currency} goalEnd={tenure.date} />
      </FormSection>
    </FormPage>
  );
});
