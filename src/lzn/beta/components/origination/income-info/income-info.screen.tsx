/*
 * Builds on alpha's income step, not the shared one, with second turned off.
 */
import { extendedStep, step } from "@/components/origination/step";
import alpha from "@/lzn/alpha/components/origination/income-info/income-info.screen";

export default step(extendedStep(alpha, { settings: { second: false } }));
