import { observer } from "mobx-react-lite";
import type { Partly, Reading } from "@/base-models/calls/reading";
import { Coming } from "@/framework/elements/api/calls/coming";
import { optionsIn } from "@/framework/elements/api/display/options";
import type { Binding } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { fetchTradeCustomers } from "@/records/trade-parties";

interface Props extends Binding<string> {
  label: string;
  customers: Reading<Exclude<Awaited<ReturnType<typeof fetchTradeCustomers>>, Partly<unknown>>>;
}

/** Whose credit is shown. Whoever has no linked companies needs no choice. */
export const CompanyField = observer(({ customers, ...props }: Props) => {
  const { value, failed } = customers;
  if (!value && !failed) return <Coming />;
  return (
    (failed || value!.length > 1) && (
      <SelectField required options={optionsIn(customers, (all) => all.map(({ value, name }) => ({ value, label: name })))} {...props} />
    )
  );
});
