import { nls } from "@/extensions/resources/nls/login-form";
import { screen } from "@/framework/screen";
import { SignInForm } from "../sign-in/sign-in-form";
import { signInForm } from "../sign-in/view-model";

export default screen(signInForm, (vm) => <SignInForm vm={vm} heading={nls.userLogin} />);
