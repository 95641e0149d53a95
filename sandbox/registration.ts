/*
 * Lets a visitor confirm a registration with the code from the TOKEN_ID header, or ask for the
 * code again.
 */
import { passwordPolicies } from "./data/password-policies";
import { registrationOf } from "./data/registrations";
import { checkCode, resendCode } from "./server/factor";
import { by, patch, put } from "./server/resource";

export default by("visitor", [
  put("registration/{registrationId}/authentication", ({ registrationId, headers }) => {
    const registration = registrationOf(registrationId);
    // Checked before the flag is set, so that a code refused here leaves the registration
    // unconfirmed.
    checkCode(registrationId, headers.get("TOKEN_ID"));
    registration.confirmed = true;
    return { passwordPolicyDTO: passwordPolicies.login };
  }),
  patch("registration/{registrationId}", ({ registrationId }) => resendCode(registrationId)),
]);
