/*
 * Draws the second step of the login, bound to the form's `code`. The same form also serves
 * `Resend` as its source for another code.
 */
import { observer } from "mobx-react-lite";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { Resend } from "@/framework/elements/2fa/resend";
import { field } from "@/framework/elements/api/fields/field";
import { nls } from "@/resources/nls/otp-screen";
import type { SignInForm } from "./view-model";

interface Props {
  vm: SignInForm;
  /**
   * `SignInForm` passes its own submit function, so a full code is sent without a click.
   */
  onComplete: () => void;
}

/** The field for the code that the bank has sent. */
export default observer(({ vm, onComplete }: Props) => (
  <>
    <p>{nls.sentEitherWay}</p>
    <CodeField label={nls.verificationcode} length={6} autoFocus onComplete={onComplete} {...field(vm, "code")} />
    <Resend delivery={vm} />
  </>
));
