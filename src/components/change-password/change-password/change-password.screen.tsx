/*
 * Joins the view model to the password form, which receives it whole.
 */
import { screen } from "@/framework/screen";
import { PasswordForm } from "./password-form";
import { changePasswordScreen } from "./view-model";

export default screen(changePasswordScreen, (vm) => <PasswordForm vm={vm} />);
