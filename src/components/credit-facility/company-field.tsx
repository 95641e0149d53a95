/*
 * Waits for the customers and then offers them as options, unless there is no choice to make. The
 * binding in the props is passed on unchanged, so the caller holds the chosen value.
 */
import { observer } from "mobx-react-lite";
import type { PartialResult, Reading } from "@/base-models/calls/reading";
import { LoadingMark } from "@/framework/elements/api/calls/loading-mark";
import { optionsFrom } from "@/framework/elements/api/display/options";
import type { Binding } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { fetchTradeCustomers } from "@/records/trade-parties";

interface Props extends Binding<string> {
  label: string;
  customers: Reading<Exclude<Awaited<ReturnType<typeof fetchTradeCustomers>>, PartialResult<unknown>>>;
}

/** Selects the company whose credit is shown. Hidden if there is only one. */
export const CompanyField = observer(({ customers, ...props }: Props) => {
  const { value, failed } = customers;
  // Beyond this line, a missing value implies a failure, which `value!` relies on. After a
  // failure, the field is shown anyway.
  if (!value && !failed) return <LoadingMark />;
  return (
    (failed || value!.length > 1) && (
      <SelectField required options={optionsFrom(customers, (all) => all.map(({ value, name }) => ({ value, label: name })))} {...props} />
    )
  );
});
