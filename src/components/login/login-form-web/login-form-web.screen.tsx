/*
 * Binds the shared sign-in form to its view model, under the user-login heading.
 */
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/login-form";
import { SignInForm } from "../sign-in/sign-in-form";
import { signInForm } from "../sign-in/view-model";

export default screen(signInForm, (vm) => <SignInForm vm={vm} heading={nls.userLogin} />);
