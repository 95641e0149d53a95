import { observer } from "mobx-react-lite";
import { CheckField } from "./check-field";
import { type Bound, currentOf, type FieldProps } from "./field-state";

export interface AgreementProps extends Bound<string>, Pick<FieldProps<boolean>, "required" | "disabled" | "help"> {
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
  return <CheckField required {...props} value={() => currentOf({ value }) === text} onChange={(agreed) => onChange(agreed ? text : "")} />;
});
