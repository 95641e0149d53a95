/*
 * Asks for a new PIN a second time and enrols it if both entries are equal. Each change of the
 * field triggers the check, which waits for the full length. The enrolment itself belongs to the
 * page that opened this one, reached through rootModel.
 */
import { observable } from "mobx";
import { showMessages } from "@/base-models/messages";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

interface Params {
  /** The PIN from the first entry. */
  setPin: string;
  maxlength: number;
  JWTToken: string;
}

interface Opener {
  enrollUser(token: string, pin: string): Promise<void>;
}

const confirmPin = ({ params, rootModel }: ComponentParams<Params, Opener>) =>
  observable({
    length: params.maxlength,
    pin: "",
    opened() {
      this.pin = "";
    },
    closed() {
      this.pin = "";
    },
    /** Runs after each digit. The last one submits the PIN, without a button. */
    confirmPinProceed() {
      // With a maxlength of 5, the first four digits end here.
      if (this.pin.length < params.maxlength) return;
      if (this.pin === params.setPin) return rootModel.enrollUser(params.JWTToken, this.pin);
      showMessages(null, [nls.pinDidntMatch]);
      // Empties the field so that the next digit starts a new attempt.
      this.pin = "";
    },
  });

export default screen(
  confirmPin,
  (vm) => (
    <FormSection>
      <CodeField label={nls.confirmPin} length={vm.length} secret autoFocus {...field(vm, "pin", () => vm.confirmPinProceed())} />
    </FormSection>
  ),
  { heading: nls.confirmPin },
);
