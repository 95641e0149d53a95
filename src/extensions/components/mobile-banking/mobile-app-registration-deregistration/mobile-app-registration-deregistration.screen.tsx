/*
 * Shows the start of the app registration with what fits the current stage. A prop whose stage
 * doesn't match gets `false`, so at most one of the code and the two handlers is passed at a time.
 */
import { RegistrationStart } from "@/components/mobile-banking/mobile-app-registration-deregistration/registration-start";
import { nls } from "@/components/mobile-banking/mobile-app-registration-deregistration/texts";
import { screen } from "@/framework/screen";
import { mobileAppRegistration } from "./view-model";

export default screen(
  mobileAppRegistration,
  ({ stage, registration, register, deregister }) => (
    <RegistrationStart
      activationCode={stage === "activate" && registration!.activationCode}
      onRegister={stage === "register" && register}
      onDeregister={stage === "deregister" && deregister}
    />
  ),
  { heading: nls.header, reads: "status" },
);
