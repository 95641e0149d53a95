/*
 * Renders the view model's two states: the form while `enterPassword` is true, and a success
 * message afterwards. The fields write to the view model, whose `changePassword` runs on submit
 * and switches the state. As an observer, the component then renders again by itself. What
 * surrounds the form and follows the success depends on whether a first login is in progress.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { Component, useDashboard } from "@/framework/component";
import { NewPassword } from "@/framework/elements/api/access/new-password";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { signOut } from "@/framework/session/sign-out";
import { nls } from "@/resources/nls/change-password";
import { nls as generic } from "@/resources/nls/generic";
import { nls as header } from "@/resources/nls/header";
import { nls as loginSteps } from "@/resources/nls/user-login-configuration";
import type { PasswordChange } from "./view-model";

const { messages } = nls.changePassword;

/** Asks for the current password and a new one, then confirms the change. */
export const PasswordForm = observer(({ vm }: { vm: PasswordChange }) => {
  // Hooks must run in the same order on each render, so this stays above the early returns.
  const dashboard = useDashboard();
  const { flow } = vm;
  // During a first login, the form offers "Logout", and also "Skip" unless the step is mandatory.
  // A flow without a current step counts as not mandatory.
  if (vm.enterPassword)
    return (
      <FormPage
        tracker={vm.fields}
        onSubmit={vm.changePassword}
        onCancel={flow ? null : undefined}
        more={
          flow && (
            <>
              {!flow.step?.mandatory && (
                <CallButton variant="default" size="md" onClick={flow.loadNextComponent}>
                  {loginSteps.buttons.skip}
                </CallButton>
              )}
              <CallButton variant="default" size="md" onClick={signOut}>
                {header.topProfile.labels.logout}
              </CallButton>
            </>
          )
        }
      >
        {flow && <p>{messages.changeYourPassword}</p>}
        <PasswordField label={messages.oldPasswordLabel} required {...field(vm, "oldPassword")} />
        <NewPassword policy={vm.fetchPasswordPolicy} rule={vm.differs} {...field(vm, "newPassword")} />
      </FormPage>
    );
  // Outside the first login nothing follows the change, so the user goes on to the dashboard.
  if (!flow)
    return (
      <>
        <OutcomeBanner title={messages.successMessage}>{messages.confirmationMessage}</OutcomeBanner>
        <Button onClick={() => dashboard.switchModule()}>{messages.gotoDashboard}</Button>
      </>
    );
  // With login options, the view model hasn't moved the flow on, and the `login-options` component
  // receives the flow instead. Without them it has already tried to, so "Next" is there for when
  // that attempt failed.
  return (
    <>
      <OutcomeBanner title={messages.successMessage}>{messages.successLoginFlow}</OutcomeBanner>
      {vm.showLoginOptions ? (
        <Component name="login-options" rootModel={flow} />
      ) : (
        <CallButton onClick={flow.loadNextComponent}>{generic.common.next}</CallButton>
      )}
    </>
  );
});
