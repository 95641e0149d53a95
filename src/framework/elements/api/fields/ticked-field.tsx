import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { nls } from "@/resources/nls/form";
import { FieldGroup } from "./field-group";
import type { FieldProps } from "./field-state";
import { useField } from "./use-field";

interface Props<Row> extends FieldProps<Row[]> {
  /** Renders the table. It has to call `change` with the rows that are ticked. */
  children: (change: (rows: Row[]) => void) => ReactNode;
}

/** A table whose ticked rows are a value of the form. If the field is required and none is ticked, it shows an error. */
export const TickedField = observer(<Row,>({ children, ...props }: Props<Row>) => {
  const { change, control } = useField<Row[]>(props, { missing: nls.missingChoice });
  return (
    <FieldGroup control={control}>
      <div>{children(change)}</div>
    </FieldGroup>
  );
}) as <Row>(props: Props<Row>) => React.JSX.Element;
