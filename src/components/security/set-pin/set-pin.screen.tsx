/*
 * Asks for the login PIN, `length` digits of it, and hands the entry to the view model's
 * `proceed`, which passes it to the confirmation screen instead of sending it to the bank.
 */
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { PasscodeSection } from "./passcode-section";
import { nls } from "./texts";
import { length, setPin } from "./view-model";

export default screen(
  setPin,
  (vm) => (
    <FormPage sendsNothing submit={nls.proceed} onSubmit={vm.proceed}>
      <PasscodeSection
        label={nls.setMpin}
        length={length}
        incomplete={nls.ivalidMPinlen}
        policy={nls.mpinPolicy}
        {...field(vm, "setPin")}
      />
    </FormPage>
  ),
  { heading: nls.setPin },
);
