import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { nls } from "../mobilebankingregistration.texts";

/** The way on for whoever comes to change something about mobile banking, and hasn't got it. */
export function ToRegistration() {
  return (
    <ScreenButton size="md" mt="lg" to="mobile-banking-registration">
      {nls.mobreg.mobile}
    </ScreenButton>
  );
}
