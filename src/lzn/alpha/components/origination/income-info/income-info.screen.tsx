/*
 * Extends the shared income step by settings alone; the spelling of `finacialParameterDescription`
 * must match the bank's requests.
 */
import product from "@/components/origination/income-info/income-info.screen";
import { extendedStep, step } from "@/components/origination/step";

export default step(
  extendedStep(product, { settings: { second: true, foreign: false, shared: false, describedAs: "finacialParameterDescription" } }),
);
