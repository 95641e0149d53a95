/*
 * Combines the shared terms and conditions view model with this folder's texts and renders it
 * through a named partial.
 */
import { termsAndConditions } from "@/components/user-login-configuration/terms-and-conditions/view-model";
import { Partial } from "@/framework/plugins/partial";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

export default screen(termsAndConditions(nls), (vm) => <Partial name="terms-and-conditions/terms-and-conditions-overview" vm={vm} />);
