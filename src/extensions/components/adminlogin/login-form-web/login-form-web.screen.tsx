/*
 * Shows the login form for staff with a captcha, in a version for desktops and one for small
 * screens and the phone app. The login itself is left to the shared sign-in form and its view
 * model.
 */
import { device, shellDevice } from "@/base-models/device";
import { SignInForm } from "@/components/login/sign-in/sign-in-form";
import { type LoginQuery, type LoginWidget, signInForm } from "@/components/login/sign-in/view-model";
import { captcha } from "@/framework/elements/api/access/captcha";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as login } from "@/resources/nls/login-form";
import { Manuals } from "./manuals";
import { nls } from "./texts";

/**
 * The general login labels serve as placeholders wherever the desktop version isn't shown.
 */
const { username, password } = login.loginForm.labels;

/** The login form for the bank's staff, who use their core banking credentials. */
export default screen(
  (params: ComponentParams<LoginQuery, LoginWidget>) => signInForm(params, { staff: { captcha: captcha() } }),
  (vm) => {
    // Size alone isn't enough: a large tablet that runs the phone app doesn't count as a desktop,
    // so it gets neither the manuals nor the staff placeholders.
    const isDesktop = device.large && !shellDevice;
    return (
      <SignInForm
        vm={vm}
        heading={nls.adminUserLogin}
        guarded
        placeholders={isDesktop ? { username: nls.username1, password: nls.password1 } : { username, password }}
      >
        {isDesktop && <Manuals />}
      </SignInForm>
    );
  },
);
