import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { nls } from "../mobilebankingregistration.texts";

/** Leads to the registration, for users who want to change something about mobile banking but aren't registered yet. */
export function ToRegistration() {
  return (
    <ScreenButton size="md" mt="lg" to="mobile-banking-registration">
      {nls.mobreg.mobile}
    </ScreenButton>
  );
}
