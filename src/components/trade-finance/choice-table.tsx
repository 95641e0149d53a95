import { Box } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { Table, type TableProps } from "@/framework/elements/api/display/table";
import { FieldGroup } from "@/framework/elements/api/fields/field-group";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { useField } from "@/framework/elements/api/fields/use-field";

interface Props<Row extends object> extends FieldProps<Row[]>, Pick<TableProps<Row>, "columns" | "empty"> {
  /** What can be chosen. */
  options: readonly Row[];
  keyOf: (row: Row) => string;
  /** Said where one is needed and none is chosen. */
  missing?: string;
}

/** Any number of rows, or all of them at once, which keep their order. What was chosen before and isn't offered any more is dropped. */
export const ChoiceTable = observer(<Row extends object>({ options, keyOf, missing, columns, empty, ...props }: Props<Row>) => {
  const { value, change, control } = useField<Row[]>(props, { missing });
  const keys = (value ?? []).map(keyOf);
  return (
    <Box mb="lg">
      <FieldGroup control={control}>
        <Box mb="xs">
          <Table
            label={String(props.label)}
            rows={options}
            columns={columns}
            empty={empty}
            selected={options.filter((row) => keys.includes(keyOf(row)))}
            onSelect={(chosen) => change(options.filter((row) => chosen.includes(row)))}
          />
        </Box>
      </FieldGroup>
    </Box>
  );
}) as <Row extends object>(props: Props<Row>) => React.JSX.Element;
