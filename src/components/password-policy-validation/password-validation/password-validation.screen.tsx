/*
 * Shows the password change form, with a view model that gets its policy through `fetchPolicyFor`
 * from the authentication records.
 */
import { PasswordForm } from "@/components/change-password/change-password/password-form";
import { passwordChange } from "@/components/change-password/change-password/view-model";
import { screen } from "@/framework/screen";
import { fetchPolicyFor } from "@/records/authentication";

export default screen(passwordChange({ fetchPolicy: fetchPolicyFor }), (vm) => <PasswordForm vm={vm} />);
