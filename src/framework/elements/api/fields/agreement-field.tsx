import { observer } from "mobx-react-lite";
import { CheckboxField } from "./checkbox-field";
import { type BindingProps, type FieldProps, fieldValue } from "./field-state";

export interface AgreementProps extends BindingProps<string>, Pick<FieldProps<boolean>, "required" | "disabled" | "help"> {
  label: string;
  /**
   * The subject of the agreement, if it can change while the form is open: the document, or the account or card that the text is about.
   * Show that text above the field, and the field only once the text has loaded.
   */
  to?: string;
}

/**
 * A checkbox by which the user agrees to something. The record stores what they agreed to, so the box is empty again for another text,
 * account or card.
 */
export const AgreementField = observer(({ to, value, onChange, ...props }: AgreementProps) => {
  const text = to || props.label;
  return (
    <CheckboxField required {...props} value={() => fieldValue({ value }) === text} onChange={(agreed) => onChange(agreed ? text : "")} />
  );
});
