/*
 * Works out the regular contribution to a goal while the user is still entering it. Each change to
 * the goal yields either the arguments for a new calculation or nothing, if the entries don't
 * allow one yet. A result is shown as a row and also offered to the standing instruction as its
 * amount.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { readOnChange } from "@/base-models/calls/read-on-change";
import { reading } from "@/base-models/calls/reading";
import { Rows } from "@/framework/elements/api/display/rows";
import { useReportLoading } from "@/framework/elements/api/fields/validation-group";
import { contributionOf, goalAmountError, type PlannedGoal } from "../goal";
import { calculate } from "../model";
import type { Standing } from "../standing";
import { allowedTenure, type EnteredTenure } from "../tenure";
import { nls } from "./texts";

const texts = nls.goal.account;

/**
 * The part of the form's state that's needed here. Everything is only read, except the
 * contribution of the standing instruction, which is filled in.
 */
interface Entered {
  target: number | null;
  saved: number | null;
  tenure: EnteredTenure;
  currency: string;
  wantsStanding: boolean;
  standing: Standing;
}

/**
 * The contribution for each period. It's calculated again whenever the goal changes, and filled into the standing instruction unless the
 * user has entered another amount there.
 */
export const Contribution = observer(({ planned: { category, subCategory, product }, goal }: { planned: PlannedGoal; goal: Entered }) => {
  // Created once, so that the last suggestion is remembered between renderings. If 500 was
  // suggested and is still there, a new result of 550 replaces it; if the user has changed it to
  // 600, it stays.
  const [calculated] = useState(() => {
    let suggested: number | null = null;
    return reading(calculate, (found) => {
      const { amount } = contributionOf(found);
      const { standing } = goal;
      if (!amount) return;
      if (standing.contribution === null || standing.contribution === suggested) standing.contribution = amount;
      suggested = amount;
    });
  });
  // The result matters to the form only if it goes into a standing instruction, so otherwise a
  // calculation in progress isn't reported.
  useReportLoading(calculated.busy && goal.wantsStanding);
  useEffect(
    () =>
      readOnChange(calculated, () => {
        const { target, currency, standing } = goal;
        // An empty deposit counts as 0, so the calculation doesn't wait for it.
        const saved = goal.saved ?? 0;
        const tenure = allowedTenure(goal.tenure, product);
        // There is no calculation without a target within the product's limits and an allowed
        // tenure, or if more is deposited than the target. A deposit equal to the target is
        // accepted.
        if (!target || goalAmountError(product, target) || saved > target || !tenure) return undefined;
        // The array is the list of arguments for calculate, which takes a single object.
        return [
          {
            categoryId: category.categoryId,
            subCategoryId: subCategory?.categoryId,
            targetAmount: { amount: target, currency },
            initialDepositAmount: { amount: saved, currency },
            tenure,
            frequency: standing.frequency,
          },
        ];
      }),
    [calculated, goal, category, subCategory, product],
  );
  return (
    calculated.value && (
      <Rows rows={[{ label: texts.contributions[calculated.value.frequency], value: contributionOf(calculated.value) }]} />
    )
  );
});
