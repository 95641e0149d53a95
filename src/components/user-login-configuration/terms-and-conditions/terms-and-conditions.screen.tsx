/*
 * Shows the terms at login through a partial, with a view model built from the login
 * configuration's shared texts.
 */
import { Partial } from "@/framework/plugins/partial";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/user-login-configuration";
import { termsAndConditions } from "./view-model";

export default screen(termsAndConditions(nls), (vm) => <Partial name="terms-and-conditions/terms-and-conditions-overview" vm={vm} />);
