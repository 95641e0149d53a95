/*
 * Builds on alpha's vehicle step and sets its country to the United States.
 */
import { extendedStep, step } from "@/components/origination/step";
import alpha from "@/lzn/alpha/components/origination/vehicle-info/vehicle-info.screen";

export default step(extendedStep(alpha, { settings: { country: "US" } }));
