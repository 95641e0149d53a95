import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { nls } from "@/resources/nls/form";
import { FieldGroup } from "./field-group";
import type { FieldProps } from "./field-state";
import { useField } from "./use-field";

interface Props<Row> extends FieldProps<Row[]> {
  /** The table, which reports to `change` what is ticked in it. */
  children: (change: (rows: Row[]) => void) => ReactNode;
}

/** A table whose ticked rows are what a form is about: it says so where none is. */
export const TickedField = observer(<Row,>({ children, ...props }: Props<Row>) => {
  const { change, control } = useField<Row[]>(props, { missing: nls.missingChoice });
  return (
    <FieldGroup control={control}>
      <div>{children(change)}</div>
    </FieldGroup>
  );
}) as <Row>(props: Props<Row>) => React.JSX.Element;
