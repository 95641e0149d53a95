/*
 * Shows the payout details that are saved for a goal and, below them, a form for changing these.
 * The form edits a separate draft, which is turned into the request's format on saving and sent
 * through `run`, so the rows change only when the goal has been read again.
 */
import { Stack } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Component } from "@/framework/component";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as generic } from "@/resources/nls/generic";
import { updateGoal } from "../model";
import { newPayout, payoutOf } from "../payout";
import { payoutRows } from "../payout-rows";
import type { PartProps } from "./manage-goal.screen";
import { nls } from "./texts";

/** The account to which the goal's money will be paid, and a form to change it. */
export const GoalPayout = observer(({ goal, run }: PartProps) => {
  // The draft is made once per mount. A goal that is read again doesn't overwrite it; the screen
  // creates the part anew after a successful change.
  const [payout] = useState(() => newPayout(goal.payoutDetails));
  return (
    <Stack>
      <RowSections rows={payoutRows(goal.payoutDetails)} />
      <FormPage
        submit={generic.common.save}
        onSubmit={() => run(updateGoal(goal.id, { payoutDetails: payoutOf(payout) }), nls.manageGoal.updated)}
        onCancel={null}
      >
        <FormSection>
          <Component name="maturity-details" rootModel={payout} />
        </FormSection>
      </FormPage>
    </Stack>
  );
});
