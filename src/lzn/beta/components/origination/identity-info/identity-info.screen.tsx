import product from "@/components/origination/identity-info/identity-info.screen";
import { extendedStep, step } from "@/components/origination/step";

/** Whoever isn't a citizen may have no social security number. */
export default step(extendedStep(product, { settings: { country: "US", ssnNeeded: false, issued: false } }));
