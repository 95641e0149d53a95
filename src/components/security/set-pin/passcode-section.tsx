/*
 * Shows the field for a new passcode above its written rules. The remaining props, among them
 * length and incomplete, go straight to CodeField.
 */
import { CodeField } from "@/framework/elements/2fa/code-field";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { isWeak } from "./passcode";
import { nls } from "./texts";

interface Props extends FieldProps<string> {
  length: number;
  incomplete: string;
  /**
   * variety has two uses: it is listed as a rule, and it is the error for a weak code such as
   * 12345.
   */
  policy: { length: string; variety: string };
  /** The field for the second entry. */
  children?: React.ReactNode;
}

/** The field for a new passcode, with the rules for it. */
export const PasscodeSection = ({ policy, children, ...field }: Props) => (
  <FormSection>
    <CodeField secret autoFocus rule={(code) => isWeak(code) && policy.variety} {...field} />
    {children}
    <section aria-label={nls.passcodePolicy}>
      <strong>{nls.passcodePolicy}</strong>
      <ul>
        <li>{policy.length}</li>
        <li>{policy.variety}</li>
      </ul>
    </section>
  </FormSection>
);
