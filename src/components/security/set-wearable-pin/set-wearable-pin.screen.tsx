/*
 * Asks for the first entry of the watch PIN, whether it is being set or reset; on this screen,
 * `type` only selects the heading. Nothing is sent yet, as `proceed` opens the confirmation screen
 * on the same model.
 */
import { CodeField } from "@/framework/elements/2fa/code-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls as confirmation } from "./confirm-wearable-pin.texts";
import { nls } from "./texts";
import { length, setWearablePin } from "./view-model";

export default screen(
  setWearablePin,
  (vm) => (
    <FormPage sendsNothing submit={confirmation.proceed} onSubmit={vm.proceed}>
      <FormSection>
        <CodeField label={nls.common.setPin} length={length} secret autoFocus incomplete={nls.common.numberMsg} {...field(vm, "setPin")} />
      </FormSection>
    </FormPage>
  ),
  { heading: ({ type }) => nls[type].header },
);
