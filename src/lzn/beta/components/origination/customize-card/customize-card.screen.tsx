/*
 * Takes its settings from the card-addon step, so a change there applies here too.
 */
import product from "@/components/origination/customize-card/customize-card.screen";
import { extendedStep, step } from "@/components/origination/step";
import holders from "../card-addon/card-addon.screen";

export default step(extendedStep(product, { settings: holders.rules.settings }));
