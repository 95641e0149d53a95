/*
 * Shows the user ID and the identity document for a last check before the new password is set.
 * Confirming runs the view model's "verify", and once that sets "isDone", a success message with a
 * login button replaces the form. Going back returns to the previous step. The label's asterisk,
 * which marks a mandatory field, is removed, as nothing is entered here.
 */
import { ReadyToLogin } from "@/framework/elements/api/access/ready-to-login";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { Rows } from "@/framework/elements/api/display/rows";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "../forgot-password.texts";
import { nls as identification } from "../identification.texts";
import { forgotPasswordVerify } from "./view-model";

const { buttons, header, messages } = nls;

/** Shows whose password is about to change. */
export default screen(
  forgotPasswordVerify,
  (vm, dashboard) =>
    vm.isDone ? (
      <ReadyToLogin title={header.success} login={buttons.logInButton}>
        {messages.passwordresetSuccess}
      </ReadyToLogin>
    ) : (
      <FormPage submit={buttons.confirmButton} onSubmit={vm.verify} onCancel={toLogin} onBack={dashboard.hideDetails}>
        <Rows rows={[{ label: identification.details.userId.replace("*", ""), value: vm.userId }, vm.document]} />
      </FormPage>
    ),
  { heading: nls.headerNameVerify },
);
