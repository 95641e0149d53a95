import { Anchor, Button, Checkbox } from "@mantine/core";
import { NamedComponent } from "@/framework/component";
import { screen } from "@/framework/screen";
import { nls as login } from "@/resources/nls/login-form";
import { SignInForm } from "../sign-in/sign-in-form";
import { PushQuestion } from "./push-question";
import { nls } from "./texts";
import { loginFormMobile } from "./view-model";
import { WayToSetUp } from "./way-to-set-up";

/** The login form of the phone app. A PIN, a pattern, a fingerprint or a face can replace user ID and password. */
export default screen(loginFormMobile, (vm, dashboard) => (
  <>
    {vm.screen ? (
      <NamedComponent name={vm.screen} family="login" rootModel={vm} />
    ) : (
      <SignInForm vm={vm.form} heading={login.userLogin}>
        {vm.alternateLogin && (
          <Button variant="default" size="md" onClick={vm.startAlternateLogin}>
            {vm.way}
          </Button>
        )}
        <Checkbox label={nls.enableAlternateLogin} onChange={(event) => vm.optForAlternateLogin(event.currentTarget.checked)} />
        <Anchor component="button" type="button" onClick={() => dashboard.loadComponent("account-snapshot-registration")}>
          {nls.quicksnapshot}
        </Anchor>
        <WayToSetUp />
      </SignInForm>
    )}
    <PushQuestion />
  </>
));
