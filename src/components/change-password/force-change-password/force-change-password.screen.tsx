import { Button } from "@mantine/core";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { screen } from "@/framework/screen";
import { signOut } from "@/framework/session/sign-out";
import { nls as generic } from "@/resources/nls/generic";
import { PasswordForm } from "../change-password/password-form";
import { changePasswordScreen } from "../change-password/view-model";
import { nls } from "./texts";

/** For users who have to change their password at once, e.g. because it has expired. After changing it, they log in again. */
export default screen(changePasswordScreen, (vm, dashboard) =>
  vm.enterPassword ? (
    <>
      <PageSection>
        <p>{nls.changeYourPassword}</p>
        <Rows rows={[{ label: nls.userName, value: dashboard.userData.userProfile?.userName }]} />
      </PageSection>
      <PasswordForm vm={vm} />
    </>
  ) : (
    <>
      <OutcomeBanner title={nls.successMessage}>{nls.confirmationMessage}</OutcomeBanner>
      <Button mt="md" onClick={signOut}>
        {generic.common.login}
      </Button>
    </>
  ),
);
