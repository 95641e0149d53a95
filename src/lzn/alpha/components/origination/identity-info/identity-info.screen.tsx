/*
 * Reuses the shared identity step, passing only the country setting.
 */
import product from "@/components/origination/identity-info/identity-info.screen";
import { extendedStep, step } from "@/components/origination/step";

export default step(extendedStep(product, { settings: { country: "US" } }));
