/*
 * Offers the repayment frequencies for a loan and reloads them when its amount or term settles on
 * a new value. Without both, nothing is rendered and no request starts.
 */
import { useDebouncedValue } from "@mantine/hooks";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { loanMonths } from "@/records/loan-term";
import { fetchFrequencies } from "./model";
import { nls } from "./texts";
import type { AskingWishes, Wishes } from "./wishes";

/** The repayment frequency. The options depend on the loan's amount and term. */
export const FrequencyField = observer(({ wishes, about }: { wishes: Wishes; about: AskingWishes }) => {
  const { amount, tenure } = wishes;
  const [offered] = useState(() => reading(fetchFrequencies));
  // Packing both inputs into one string lets the debounce and the effect compare them by value. An
  // amount of 5000 over 2 years becomes [5000,{"years":2,"months":null}].
  const [wanted] = useDebouncedValue(amount && loanMonths(tenure) ? JSON.stringify([amount, tenure]) : "", 300);
  useEffect(() => {
    if (wanted) offered.read(about.submissionId, ...(JSON.parse(wanted) as [number, Wishes["tenure"]]));
  }, [wanted, offered, about]);
  return amount && loanMonths(tenure) ? (
    <SelectField label={nls.frequency} options={offered} required {...field(wishes, "frequency")} />
  ) : null;
});
