/*
 * Extends the shared vehicle step so that it asks for type, value and owners.
 */
import { extendedStep, step } from "@/components/origination/step";
import product from "@/components/origination/vehicle-info/vehicle-info.screen";

export default step(extendedStep(product, { settings: { asks: ["type", "value", "owners"] } }));
