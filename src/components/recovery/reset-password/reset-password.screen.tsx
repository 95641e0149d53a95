import { Component } from "@/framework/component";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { NewPassword } from "@/framework/elements/api/new-password";
import { ReadyToLogin } from "@/framework/elements/api/ready-to-login";
import { toLogin } from "@/framework/elements/api/visitor";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/forgot-password";
import { resetPassword } from "./view-model";

const { buttons, details, messages } = nls;

/** The code that shows who has forgotten the password, then a new one. */
export default screen(resetPassword, (vm) => {
  if (vm.step === "code") {
    const params = { baseUrl: `registration/${vm.registrationId}`, templateDefault: true, callback: vm.confirmed, cancelCallback: toLogin };
    return <Component name="otp-verification" family="base-components" params={params} />;
  }
  return vm.step === "password" ? (
    <FormPage onSubmit={vm.submit} onCancel={toLogin}>
      <p>{messages.enterPassword}</p>
      <NewPassword
        label={details.newPasswordLabel}
        repeat={details.reEnterPasswordLabel}
        mismatch={messages.passwordMatch}
        {...field(vm, "newPassword")}
      />
    </FormPage>
  ) : (
    <ReadyToLogin title={messages.passwordChangeSuccess} login={buttons.logInButton}>
      {messages.confirmationMessage}. {messages.login}
    </ReadyToLogin>
  );
});
