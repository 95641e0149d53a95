/*
 * Reuses the beta vehicle step with a shorter setup of its own.
 */
import { extendedStep, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/vehicle-info/vehicle-info.screen";

export default step(extendedStep(beta, { settings: { asks: ["type", "value"], limited: true } }));
