/*
 * Offers the login methods that the phone supports as radio buttons, and draws nothing until they
 * have been read. Proceed either starts the setup at once or makes the view model set asking; the
 * dialog then appears, and only its Yes goes on to setUp.
 */
import { ConfirmDialog } from "@/framework/elements/api/display/confirm-dialog";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { fromAddress, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/login-options";
import { nls as login } from "../login-form-mobile/texts";
import { loginOptions } from "./view-model";

const opened = screen(
  loginOptions,
  (vm) =>
    vm.methods && (
      <>
        <FormPage sendsNothing submit={nls.proceed} onSubmit={vm.proceed} onCancel={vm.cancel}>
          <p>{nls.doYouWishTosetupAltenateLogin}</p>
          <RadioField
            label={nls.selectLoginMethod}
            options={vm.methods.map((value) => ({ value, label: nls[value] }))}
            {...field(vm, "type")}
          />
        </FormPage>
        {vm.asking && (
          <ConfirmDialog title={login.enableAlternateLogin} text={nls.takeOver} sendsNothing onYes={vm.setUp} onClose={vm.close} />
        )}
      </>
    ),
  { heading: login.enableAlternateLogin },
);

export default fromAddress({}, opened);
