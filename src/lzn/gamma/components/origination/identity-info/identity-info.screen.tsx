/*
 * Reuses beta's identity step with `issued` on and `numbered` off.
 */
import { extendedStep, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/identity-info/identity-info.screen";

export default step(extendedStep(beta, { settings: { issued: true, numbered: false } }));
