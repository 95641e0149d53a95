/*
 * Extends the shared card-addon step with US settings: a preset country, the social security
 * number and three further questions.
 */
import product from "@/components/origination/card-addon/card-addon.screen";
import { extendedStep, step } from "@/components/origination/step";

export default step(
  extendedStep(product, {
    settings: { country: "US", countryPreset: true, ssn: true, asks: ["suffix", "permanentResidence", "residentCountry"] },
  }),
);
