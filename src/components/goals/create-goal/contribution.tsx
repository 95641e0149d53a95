import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { Rows } from "@/framework/elements/api/display/rows";
import { useArriving } from "@/framework/elements/api/fields/validation-group";
import { contributionOf, outside, type PlannedGoal } from "../goal";
import { calculate } from "../model";
import type { Standing } from "../standing";
import { type EnteredTenure, wholeTenure } from "../tenure";
import { nls } from "./texts";

const texts = nls.goal.account;

interface Entered {
  target: number | null;
  saved: number | null;
  tenure: EnteredTenure;
  currency: string;
  wantsStanding: boolean;
  standing: Standing;
}

/** While somebody is typing, nothing is asked. */
const pause = 400;

/** What to set aside in each period, reckoned anew as the goal changes. The standing instruction takes it over until the user says otherwise. */
export const Contribution = observer(({ planned: { category, subCategory, product }, goal }: { planned: PlannedGoal; goal: Entered }) => {
  const [calculated] = useState(() => reading(calculate));
  const suggested = useRef<number | null>(null);
  const [isDue, setDue] = useState(false);
  useArriving(isDue && goal.wantsStanding);
  const { target, currency, standing } = goal;
  const { year, month } = goal.tenure;
  const saved = goal.saved ?? 0;
  const { frequency } = standing;
  const isWhole = !!target && !outside(product, target) && saved <= target && (year ?? 0) + (month ?? 0) > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: where a goal comes from stays
  useEffect(() => {
    setDue(isWhole);
    if (!isWhole) return calculated.clear();
    let isLatest = true;
    const wait = setTimeout(async () => {
      await calculated.read({
        categoryId: category.categoryId,
        subCategoryId: subCategory?.categoryId,
        targetAmount: { amount: target, currency },
        initialDepositAmount: { amount: saved, currency },
        tenure: wholeTenure({ year, month }),
        frequency,
      });
      if (isLatest) setDue(false);
      const amount = calculated.value && contributionOf(calculated.value).amount;
      if (!amount) return;
      if (standing.contribution === null || standing.contribution === suggested.current) standing.contribution = amount;
      suggested.current = amount;
    }, pause);
    return () => {
      isLatest = false;
      clearTimeout(wait);
    };
  }, [isWhole, target, saved, year, month, frequency]);
  return (
    calculated.value && (
      <Rows rows={[{ label: texts.contributions[calculated.value.frequency], value: contributionOf(calculated.value) }]} />
    )
  );
});
