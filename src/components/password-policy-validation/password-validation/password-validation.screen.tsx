import { PasswordForm } from "@/components/change-password/change-password/password-form";
import { passwordChange } from "@/components/change-password/change-password/view-model";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { screen } from "@/framework/screen";
import { signOut } from "@/framework/view-model/sign-out";
import { fetchPolicyFor } from "@/records/authentication";
import { nls } from "@/resources/nls/header";
import { nls as steps } from "@/resources/nls/user-login-configuration";

export default screen(passwordChange({ fetchPolicy: fetchPolicyFor }), (vm) => (
  <PasswordForm
    vm={vm}
    more={
      <>
        {vm.flow && !vm.flow.step?.mandatory && (
          <CallButton variant="default" size="md" onClick={vm.flow.loadNextComponent}>
            {steps.buttons.skip}
          </CallButton>
        )}
        <CallButton variant="default" size="md" onClick={signOut}>
          {nls.topProfile.labels.logout}
        </CallButton>
      </>
    }
  />
));
