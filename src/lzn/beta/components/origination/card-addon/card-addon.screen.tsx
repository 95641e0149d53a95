import product from "@/components/origination/card-addon/card-addon.screen";
import { extendedStep, step } from "@/components/origination/step";
import { zipRule } from "@/lzn/beta/zip-code";

export default step(
  extendedStep(product, {
    settings: { country: "US", countryPreset: true, zipRule, ssn: true, asks: ["suffix", "permanentResidence", "residentCountry"] },
  }),
);
