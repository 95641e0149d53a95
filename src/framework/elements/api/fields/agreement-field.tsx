import { observer } from "mobx-react-lite";
import { CheckboxField } from "./checkbox-field";
import { type BindingProps, type FieldProps, fieldValue } from "./field-state";

export interface AgreementProps extends BindingProps<string>, Pick<FieldProps<boolean>, "required" | "disabled" | "help"> {
  label: string;
  /**
   * What is agreed to, where that can change while the form is open: the document, or the account or card that the words are about. They are shown
   * first, and the box only once they could be read.
   */
  to?: string;
}

/** A box by which somebody agrees. Its record keeps to what, and not only that: for another text, account or card the box is empty. */
export const AgreementField = observer(({ to, value, onChange, ...props }: AgreementProps) => {
  const text = to || props.label;
  return (
    <CheckboxField required {...props} value={() => fieldValue({ value }) === text} onChange={(agreed) => onChange(agreed ? text : "")} />
  );
});
