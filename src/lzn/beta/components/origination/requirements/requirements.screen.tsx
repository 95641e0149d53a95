/*
 * Reuses the shared requirements step and lists the questions it asks, from the term to the
 * service.
 */
import product from "@/components/origination/requirements/requirements.screen";
import { extendedStep, step } from "@/components/origination/step";

export default step(
  extendedStep(product, {
    settings: { asks: ["term", "purpose", "frequency", "price", "promoCode", "coApplicant", "relation", "service"], customers: true },
  }),
);
