/*
 * Reuses the shared registration step, with further questions about citizenship and residence, and
 * with referral and service turned on.
 */
import product from "@/components/origination/primary-registration/primary-registration.screen";
import { extendedStep, step } from "@/components/origination/step";

export default step(
  extendedStep(product, {
    settings: {
      asks: ["suffix", "citizenshipStatus", "permanentResidence", "residentCountry"],
      resident: true,
      referral: true,
      service: true,
    },
  }),
);
