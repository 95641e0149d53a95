/*
 * Reuses the shared property step with the named setting turned on.
 */
import product from "@/components/origination/property-info/property-info.screen";
import { extendedStep, step } from "@/components/origination/step";

export default step(extendedStep(product, { settings: { named: true } }));
