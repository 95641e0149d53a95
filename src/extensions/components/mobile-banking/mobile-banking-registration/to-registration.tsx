import { Way } from "@/framework/elements/api/links/way";
import { nls } from "../mobilebankingregistration.texts";

/** The way on for whoever comes to change something about mobile banking, and hasn't got it. */
export function ToRegistration() {
  return (
    <Way size="md" mt="lg" to="mobile-banking-registration">
      {nls.mobreg.mobile}
    </Way>
  );
}
