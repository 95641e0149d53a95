import { shellDevice } from "@/base-models/device";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { fromAddress, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/login-options";
import { nls as login } from "../login-form-mobile/texts";
import { loginOptions } from "./view-model";

const { pin, pattern, touchID, faceID } = nls;

/** Only the one system knows its owner's face. */
const options = Object.entries({ pin, pattern, touchID, ...(shellDevice === "IOS" && { faceID }) }).map(([value, label]) => ({
  value,
  label,
}));

const opened = screen(
  loginOptions,
  (vm) => (
    <FormPage goesOn submit={nls.proceed} onSubmit={vm.proceed} onCancel={vm.cancel}>
      <p>{nls.doYouWishTosetupAltenateLogin}</p>
      <RadioField label={nls.selectLoginMethod} options={options} {...field(vm, "type")} />
    </FormPage>
  ),
  { heading: login.enableAlternateLogin },
);

export default fromAddress({}, opened);
