import product from "@/components/origination/requirements/requirements.screen";
import { extendedStep, step } from "@/components/origination/step";

/** What a car or a home costs is asked with its other particulars. */
export default step(
  extendedStep(product, { settings: { asks: ["term", "purpose", "frequency", "coApplicant"], customers: true, ownCurrency: true } }),
);
