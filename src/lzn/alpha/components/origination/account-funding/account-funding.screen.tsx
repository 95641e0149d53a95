/*
 * The shared funding step, without the choice "Later" but with the deposit's terms.
 */
import product from "@/components/origination/account-funding/account-funding.screen";
import { extendedStep, step } from "@/components/origination/step";

export default step(extendedStep(product, { settings: { later: false, terms: true } }));
