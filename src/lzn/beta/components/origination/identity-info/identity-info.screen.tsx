import product from "@/components/origination/identity-info/identity-info.screen";
import { extendedStep, step } from "@/components/origination/step";

/** The social security number is optional, as applicants who aren't citizens may not have one. */
export default step(extendedStep(product, { settings: { country: "US", ssnNeeded: false, issued: false } }));
