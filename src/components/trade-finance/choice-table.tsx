import { Box } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type Column, cellValue } from "@/framework/elements/api/display/columns";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import { FieldGroup } from "@/framework/elements/api/fields/field-group";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { asWithdrawn } from "@/framework/elements/api/fields/kept";
import { useField } from "@/framework/elements/api/fields/use-field";

interface Props<Row extends object> extends FieldProps<Row[]>, Pick<TableProps<Row>, "empty"> {
  /** The first column contains the name of each row. */
  columns: readonly [Column<Row>, ...Column<Row>[]];
  /** The rows that can be selected. */
  options: readonly Row[];
  keyOf: (row: Row) => string;
  /** The message if a selection is required, but missing. */
  missing?: string;
}

/**
 * A table in which any number of rows can be selected. The selected ones keep the table's order. Rows that are no longer available stay as
 * long as they are selected.
 */
export const ChoiceTable = observer(<Row extends object>({ options, keyOf, missing, columns, empty, ...props }: Props<Row>) => {
  const { value, change, control } = useField<Row[]>(props, { missing });
  const keys = (value ?? []).map(keyOf);
  const withdrawn = (value ?? []).filter((row) => !options.some((option) => keyOf(option) === keyOf(row)));
  const all = [...options, ...withdrawn];
  const [name, ...others] = columns;
  const nameOf = (row: Row) => (withdrawn.includes(row) ? asWithdrawn(String(cellValue(row, name))) : cellValue(row, name));
  return (
    <Box mb="lg">
      <FieldGroup control={control}>
        <Box mb="xs">
          <Table
            label={String(props.label)}
            rows={all}
            columns={[{ label: name.label, key: name.key, value: nameOf }, ...others]}
            empty={empty}
            selected={all.filter((row) => keys.includes(keyOf(row)))}
            onSelect={(chosen) => change(all.filter((row) => chosen.includes(row)))}
          />
        </Box>
      </FieldGroup>
    </Box>
  );
}) as <Row extends object>(props: Props<Row>) => React.JSX.Element;
