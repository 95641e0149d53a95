/*
 * Reuses the shared occupation step with this market's settings and wraps it as a step again.
 */
import product from "@/components/origination/occupation-info/occupation-info.screen";
import { extendedStep, step } from "@/components/origination/step";

export default step(extendedStep(product, { settings: { withStatus: null, listed: false, details: false, noEmployer: "Not_Applicable" } }));
