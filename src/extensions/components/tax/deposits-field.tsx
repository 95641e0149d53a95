/*
 * Offers deposits in a table as a form field whose value is a list of account IDs. The table deals
 * in whole rows, so the field translates both ways: IDs into rows for the selection, and the
 * chosen rows back into IDs on each change.
 */
import { observer } from "mobx-react-lite";
import { Table } from "@/framework/elements/api/display/table";
import { FieldGroup } from "@/framework/elements/api/fields/field-group";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { useField } from "@/framework/elements/api/fields/use-field";
import type { TaxFormDeposit } from "@/records/tax-forms";
import { nls } from "./form-15gh.texts";

const { columns } = nls;

/** The columns that describe a deposit, both in the form and in filed declarations. */
export const depositColumns = [
  { key: "displayValue", label: columns.account },
  { key: "startDate", label: columns.start },
  { key: "interestRate", label: columns.rate, percentage: true },
  { key: "principal", label: columns.principal },
  { key: "maturityDate", label: columns.maturity },
] as const;

interface Props extends FieldProps<string[]> {
  /**
   * The rows on offer. An ID in the value that isn't among them selects nothing.
   */
  deposits: readonly TaxFormDeposit[];
}

/** The choice of the deposits to which the declaration applies. */
export const DepositsField = observer(({ deposits, ...props }: Props) => {
  // The value may be missing, in which case no row is selected.
  const { value, change, control } = useField(props);
  return (
    <FieldGroup control={control}>
      <Table
        label={props.label}
        rows={deposits}
        columns={depositColumns}
        selected={deposits.filter(({ accountId }) => value?.includes(accountId))}
        onSelect={(chosen) => change(chosen.map(({ accountId }) => accountId))}
      />
    </FieldGroup>
  );
});
