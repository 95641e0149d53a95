import product from "@/components/origination/requirements/requirements.screen";
import { extendedStep, step } from "@/components/origination/step";

/** The price of a car or home isn't requested here, but with its other details. */
export default step(
  extendedStep(product, { settings: { asks: ["term", "purpose", "frequency", "coApplicant"], customers: true, ownCurrency: true } }),
);
