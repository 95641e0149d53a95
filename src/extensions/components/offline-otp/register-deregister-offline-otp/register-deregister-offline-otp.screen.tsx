import { nls } from "@/extensions/resources/nls/register-deregister";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { RadioField } from "@/framework/elements/api/radio-field";
import { screen } from "@/framework/screen";
import { choices, offlineOtp } from "./view-model";

/** The app that shows one-time passwords without a network. */
export default screen(offlineOtp, (vm) => (
  <FormPage submit={nls.submit} onSubmit={vm.review}>
    <FormSection heading={nls.labelreg} help={nls.confirmMsg}>
      <RadioField label={nls.select} options={choices} {...field(vm, "regderegvalue")} />
    </FormSection>
  </FormPage>
));
