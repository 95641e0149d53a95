import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { Component, useDashboard } from "@/framework/component";
import { NewPassword } from "@/framework/elements/api/access/new-password";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { nls } from "@/resources/nls/change-password";
import { nls as generic } from "@/resources/nls/generic";
import type { PasswordChange } from "./view-model";

const { messages } = nls.changePassword;

interface Props {
  vm: PasswordChange;
  /** Further buttons of the form. */
  more?: ReactNode;
}

/** Asks for the current password and a new one, then says that it was changed. */
export const PasswordForm = observer(({ vm, more }: Props) => {
  const dashboard = useDashboard();
  if (vm.enterPassword)
    return (
      <FormPage tracker={vm.fields} onSubmit={vm.changePassword} onCancel={vm.flow ? null : undefined} more={more}>
        {vm.flow && <p>{messages.changeYourPassword}</p>}
        <PasswordField label={messages.oldPasswordLabel} required {...field(vm, "oldPassword")} />
        <NewPassword policy={vm.fetchPasswordPolicy} rule={vm.differs} {...field(vm, "newPassword")} />
      </FormPage>
    );
  if (!vm.flow)
    return (
      <>
        <OutcomeBanner title={messages.successMessage}>{messages.confirmationMessage}</OutcomeBanner>
        <Button onClick={() => dashboard.switchModule()}>{messages.gotoDashboard}</Button>
      </>
    );
  return (
    <>
      <OutcomeBanner title={messages.successMessage}>{messages.successLoginFlow}</OutcomeBanner>
      {vm.showLoginOptions ? (
        <Component name="login-options" rootModel={vm.flow} />
      ) : (
        <CallButton onClick={vm.flow.loadNextComponent}>{generic.common.next}</CallButton>
      )}
    </>
  );
});
